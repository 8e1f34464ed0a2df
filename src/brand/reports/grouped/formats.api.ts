/*
 * Lists, creates and deletes the saved formats of a performance report. The server gives a format
 * its id, so creating sends everything but that.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export interface PerformanceReportFormat {
  format_id: Id
  title: string
  arranged_by: string
  /** Keys joined by ",". */
  columns: string
}

/** Sets the formats of the other networks' report apart. */
export type FromType = 'mp.pm' | undefined

export const listFormats = (from_type: FromType) =>
  ApiClient.get<{ list: PerformanceReportFormat[] }>('/a/performance/report_format_list', {
    params: { from_type },
  })

/**
 * Answers the new format's id, which `useReportView` takes as the chosen one before it loads the
 * list again.
 */
export const createFormat = (format: Omit<PerformanceReportFormat, 'format_id'> & { from_type: FromType }) =>
  ApiClient.post<Id>('/a/performance/create_report_format', format)

export const deleteFormat = (format_id: Id) =>
  ApiClient.post('/a/performance/delete_report_format', { format_id })
