/*
 * Turns the categories and statuses of tickets into labels. Both lists are functions, so the texts
 * are looked up at each call and not fixed when the module loads.
 */
import { sameId } from '@/core/session/records'
import { t } from './texts'
import type { Ticket } from './tickets.api'

export const categories = () =>
  ([1, 2, 3, 4] as const).map((value) => ({
    value: value as number,
    label: t(`SUBMIT_SELECT_OPTION${value}`),
  }))

/**
 * Gives an empty text for a type outside 1 to 4.
 */
export const categoryOf = ({ type }: Ticket) =>
  categories().find(({ value }) => sameId(value, type))?.label ?? ''

export const statuses = () =>
  [
    { value: 'CLOSED', label: t('TICKET_DETAIL_SELECT_OPTION1'), tone: 'info' },
    { value: 'PROCESS', label: t('TICKET_DETAIL_SELECT_OPTION2'), tone: 'primary' },
    { value: 'OPEN', label: t('TICKET_DETAIL_SELECT_OPTION3'), tone: 'success' },
  ] as const
