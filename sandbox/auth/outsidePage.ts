/*
 * Builds a whole page with one link, `Allow`, through which the flow goes on: the caller passes
 * the address to return to as `allowed`. Hono's `html` escapes all three values.
 */
import { html } from 'hono/html'

/** Stands in for another company's page on which people allow something. */
export function outsidePage(company: string, question: string, allowed: string) {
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
      </style>
      <h1>${question}</h1>
      <p>This page stands in for ${company}.</p>
      <a href="${allowed}">Allow</a>
    </html>`
  // The template's result is turned into a plain string, which Response takes as its body.
  return new Response(String(page), { headers: { 'content-type': 'text/html; charset=utf-8' } })
}
