import { html } from 'hono/html'
import { brands } from './brands.records'
import { entrances } from './entrances'
import { partners } from './partners.records'
import { brandUsers, partnerUsers } from './users.records'
import type { Letter, World } from './world'

const style = html`<style>
  body {
    font:
      14px/20px 'Hanken Grotesk',
      system-ui,
      sans-serif;
    color: #152022;
    background: #f4f7f7;
    margin: 0;
  }
  main {
    max-width: 920px;
    margin: 0 auto;
    padding: 32px 16px 64px;
  }
  h1 {
    font-size: 22px;
    line-height: 28px;
    margin: 0 0 4px;
  }
  h2 {
    font-size: 15px;
    margin: 32px 0 8px;
  }
  p,
  small {
    color: #465255;
    margin: 0;
    font-size: 13px;
  }
  ul {
    list-style: none;
    margin: 0;
    padding: 0;
    background: #fff;
    border: 1px solid #e3e8e9;
    border-radius: 8px;
  }
  li {
    display: flex;
    gap: 16px;
    align-items: center;
    padding: 10px 16px;
    border-top: 1px solid #e3e8e9;
  }
  li:first-child {
    border-top: 0;
  }
  li > div {
    flex: 1;
    min-width: 0;
    overflow-wrap: anywhere;
  }
  a {
    color: #006a81;
  }
  code {
    background: #ebf0f1;
    border-radius: 4px;
    padding: 1px 5px;
  }
  button {
    font: inherit;
    font-weight: 500;
    padding: 5px 14px;
    background: #fff;
    border: 1px solid #c3cbcc;
    border-radius: 6px;
    cursor: pointer;
  }
  button:hover {
    border-color: #006a81;
    color: #006a81;
  }
  button:focus-visible,
  a:focus-visible {
    outline: 2px solid #006a81;
    outline-offset: 2px;
  }
</style>`

const person = (uname: string, name: string, of: string, about: string, code = '') =>
  html`<li>
    <div><strong>${name}</strong>, ${of}<br /><small>${about}</small></div>
    <code>${uname}</code>
    ${code && html`<small>code</small> <code>${code}</code>`}
    <form method="post" action="/sandbox/session">
      <input type="hidden" name="user" value="${uname}" />
      <button aria-label="Sign in as ${uname}">Sign in</button>
    </form>
  </li>`

const letter = ({ kind, to, subject, body, link, code, at }: Letter) =>
  html`<li>
    <div>
      <strong>${subject || 'Text message'}</strong> to ${to}, ${new Date(at).toLocaleTimeString('en-GB')}<br />
      <small>${body}</small>
      ${link && html`<a href="${link}">${kind === 'mail' ? 'Open the link' : link}</a>`}
    </div>
    ${code && html`<code>${code}</code>`}
  </li>`

/** Who can sign in, what was sent, and addresses worth opening. */
export function startPage(world: World) {
  const brandOf = (id: number) => world.get(brands).find((brand) => brand.id === id)!.sitename
  const partnerOf = (id: number) => world.get(partners).find(({ uid }) => uid === id)!
  const password = world.get(brandUsers)[0]!.password
  return html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>Quillanderix with sample data</title>
      ${style}
      <main>
        <h1>Quillanderix with sample data</h1>
        <p>Everyone's password is <code>${password}</code>. What you change stays until the server stops.</p>

        <h2>Brands</h2>
        <ul>
          ${world.get(brandUsers).map((u) => person(u.uname, u.name, brandOf(u.brands[0]!), u.about))}
        </ul>
        <h2>Partners</h2>
        <ul>
          ${world.get(partnerUsers).map((user) => {
            const { first_name, last_name, name } = partnerOf(user.uid)
            const who = user.sub ? user.uname : `${first_name} ${last_name}`
            return person(user.uname, who, name, user.about, user.tfaCode)
          })}
        </ul>

        <h2>Mails and text messages</h2>
        <ul>
          ${world.letters.length ? world.letters.map(letter) : html`<li><small>Nothing was sent yet.</small></li>`}
        </ul>

        <h2>Ways in from outside</h2>
        <ul>
          ${entrances.map(
            ({ title, href }) =>
              html`<li>
                <div><a href="${href}">${title}</a></div>
              </li>`,
          )}
        </ul>

        <h2>Start over</h2>
        <form method="post" action="/sandbox/reset"><button>Forget all changes</button></form>
      </main>
    </html>`
}
