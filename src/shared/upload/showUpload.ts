/*
 * Shows uploads on one mask shared by the whole page: the first call mounts it, and each upload is
 * an entry in `uploads` that the returned functions change and finally remove.
 */
import { createVNode, render } from 'vue'
import UploadMask from './UploadMask.vue'
import { uploads } from './uploads'

const DONE_MS = 800
const FAILED_MS = 2000
let lastId = 0

function ensureMask() {
  if (document.getElementById('js-upload-mask')) return
  const place = document.body.appendChild(document.createElement('div'))
  place.id = 'js-upload-mask'
  render(createVNode(UploadMask), place)
}

/** Puts an upload on the mask, and gives back what tells of its progress and its end. */
export function showUpload(name: string, cancel: () => void) {
  ensureMask()
  uploads.push({ id: ++lastId, name, cancel, percent: 0, isStored: false, failure: '' })
  // Read back from the reactive list, because changes to the plain object that was pushed would
  // not redraw the mask.
  const upload = uploads.at(-1)!
  const hide = () => void uploads.splice(uploads.indexOf(upload), 1)
  return {
    set: (share: number) => void (upload.percent = Math.round(share * 100)),
    done() {
      Object.assign(upload, { percent: 100, isStored: true })
      setTimeout(hide, DONE_MS)
    },
    fail(reason: string) {
      upload.failure = reason
      setTimeout(hide, FAILED_MS)
    },
    hide,
  }
}
