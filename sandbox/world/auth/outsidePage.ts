/*
 * Builds a plain page with a question and its possible answers and returns it as a finished
 * response.
 */
import { html } from 'hono/html'

/** Stands in for another company's page on which people choose or allow something. */
export function outsidePage(company: string, question: string, answers: unknown) {
  // The html tag escapes plain strings, so the name and question appear as text. Answers must
  // themselves be made with html, as allowing does, to work as links or buttons.
  const page = html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${company}</title>
      <style>
        body {
          font: 16px/24px system-ui;
          max-width: 360px;
          margin: 15vh auto;
          padding: 0 16px;
        }
        button {
          font: inherit;
          width: 100%;
          margin-top: 8px;
          padding: 10px;
        }
      </style>
      <h1>${question}</h1>
      <p>This page stands in for ${company}.</p>
      ${answers}
    </html>`
  return new Response(String(page), { headers: { 'content-type': 'text/html; charset=utf-8' } })
}

export const allowing = (address: string) => html`<a href="${address}">Allow</a>`
