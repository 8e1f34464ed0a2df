import { type Answer, type ApiResponse, done, failed } from '../answer'
import { t } from '../texts'

export interface ServerFile {
  blob: Blob
  name: string
}

export type Read = (response: Response) => Promise<Answer<unknown>>

const answerOf = ({ code, message = '', data }: ApiResponse): Answer<unknown> =>
  code === 0 ? done(data, message) : failed('refused', message, code, data)

export const readEnvelope: Read = async (response) => answerOf(await response.json())

/** For answers without the envelope. */
export const readBare: Read = async (response) => done(await response.json())

/** A file that turns out to be JSON is a refusal, whatever type the server gives it. */
export const readFile: Read = async (response) => {
  const blob = await response.blob()
  if ((await blob.slice(0, 1).text()) === '{') {
    const { message, code, data } = answerOf(JSON.parse(await blob.text()))
    return failed('refused', message, code, data)
  }
  const disposition = response.headers.get('content-disposition') ?? ''
  const name =
    /filename\*=UTF-8''([^;]+)/i.exec(disposition)?.[1] ?? /filename="?([^";]+)/i.exec(disposition)?.[1]
  return done<ServerFile>({ blob, name: decodeURIComponent(name ?? 'download') })
}

/** The answer by its HTTP status; only 200 carries what was asked for. */
export async function interpret(response: Response, read: Read): Promise<Answer<unknown>> {
  const { status } = response
  if (status === 200) return read(response)
  if (status === 429) return failed('refused', t('ALL_HTTP_TOO_MANY_REQUESTS'), status)
  if (status === 499) return failed('refused', t('ALL_HTTP_REQUEST_CANCELLED'), status)
  if (status < 500) return failed('unanswered', '', status)
  return failed('unanswered', t('ALL_HTTP_SERVER_ERROR'), status)
}
