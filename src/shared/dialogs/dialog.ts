/** By the cancel button, or by the close mark, Esc or the mask. */
export type CloseReason = 'cancel' | 'x'

/** Further attributes go to the kit unchecked, so the likely wrong names are refused one by one. */
type WrongNames = Partial<
  Record<
    | 'visible'
    | 'isVisible'
    | 'modelValue'
    | 'loading'
    | 'confirmLoading'
    | 'okText'
    | 'isDanger'
    | 'closeAble'
    | 'closeBtn'
    | 'showBtn'
    | 'isShowCancel'
    | 'isShowSubmit'
    | 'onOk'
    | 'onConfirm'
    | 'onCancel'
    | 'onClosePopup'
    | 'onActionConfirm'
    | 'onActionCancel',
    never
  >
>

/** What every dialog takes. None hides itself: its owner does, on `close` and when the work is done. */
export interface DialogProps extends /* @vue-ignore */ WrongNames {
  open: boolean
  title?: string
  /** Without it the title is only read out. */
  showTitle?: boolean
  width?: number | string
  /** Space above the content, in px. */
  marginTop?: number
  /** Without it neither the close mark, Esc nor the mask closes. */
  closable?: boolean
  /** Covers the content and the buttons; the close mark stays usable. */
  busy?: boolean
  /** From `useForm`. The content is then its `<form>`: Enter and the main button send it. */
  form?: { busy: boolean; changed?: boolean; submit(): unknown }
  /** Esc, the close mark and the mask ask first. By itself so with a changed `form`; false where closing loses nothing. */
  changed?: boolean
  /** Holds input that outlasts closing, but not the way to another page. By itself so with a changed `form`. */
  kept?: boolean

  showFooter?: boolean
  btnAlign?: 'right' | 'center'
  showSubmit?: boolean
  submitText?: string
  /** The main button is busy. */
  submitting?: boolean
  /** The main button is off. */
  disabled?: boolean
  /** The main button does what can't be undone. */
  danger?: boolean
  showCancel?: boolean
  cancelText?: string
  /** The cancel button is busy. */
  cancelling?: boolean
}

/** For a component that only presets `DialogBox`: all this is checked as props and falls through as attributes. */
export interface DialogAttrs extends DialogProps {
  onClose?: (reason: CloseReason) => void
  onSubmit?: () => void
}

export interface DialogSlots {
  default(): unknown
  /** In place of the two usual buttons. One that sends the `form` of a `DialogBox` names it by this id. */
  footer?(props: { formId?: string }): unknown
}
