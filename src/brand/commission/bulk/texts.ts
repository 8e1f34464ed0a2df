/*
 * Holds the wording for uploading commission sheets and for their history. The English table is
 * part of this module; the other one sits behind a dynamic import, so it is loaded only once that
 * function is called. Code such as `sheetProblem` picks its texts by key.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * The 5 MB in KEY11 and KEY17 is plain text: when the limit in `sheetProblem` changes, both have
 * to change with it.
 */
export const t = defineTexts(
  {
    BULK_REMOVE: 'Remove the file',
    COMMISSION_BULK_KEY3: 'Before you upload',
    COMMISSION_BULK_KEY4: 'Use the template, and keep its first row as it is.',
    COMMISSION_BULK_KEY5: 'Each further row becomes one commission rule.',
    COMMISSION_BULK_KEY6: 'Working through a file takes a moment; the upload history says how it went.',
    COMMISSION_BULK_KEY7: 'If it fails, an error file names the rows and the reasons.',
    COMMISSION_BULK_KEY8: 'Download the template',
    COMMISSION_BULK_KEY9: 'Your file',
    COMMISSION_BULK_KEY10: 'Choose a file, or drop it here',
    COMMISSION_BULK_KEY11: 'An .xlsx file smaller than 5 MB',
    COMMISSION_BULK_KEY12: 'Chosen file',
    COMMISSION_BULK_KEY13: 'Error file',
    COMMISSION_BULK_KEY14: 'File',
    COMMISSION_BULK_KEY15: 'Uploaded',
    COMMISSION_BULK_KEY16: 'Only .xlsx files can be uploaded',
    COMMISSION_BULK_KEY17: 'The file must be smaller than 5 MB',
    COMMISSION_BULK_KEY18: 'Pending',
    COMMISSION_BULK_NONE: 'No uploads yet',
    COMMISSION_BULK_NONE_HINT:
      'Add or change many commission rules with one file. Here you see what became of each file.',
    CREATICE_PRO_FEED_KEY26: 'Upload a file first',
    FAILED: 'Failed',
    SUCCESS: 'Done',
    UPLOAD_HISTORY_KEY7: 'Status',
    UPLOAD_RECEIVED: 'File received. The result will be in the upload history.',
  },
  () => import('./texts.zh'),
)
