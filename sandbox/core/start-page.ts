/*
 * Builds the sandbox's start page as one HTML text from the state of a world. startPage reads
 * users, brands, partners and letters on each call, so the page shows what was changed and sent
 * since. Its rows come from person and letter, and its links from the entrances files, which are
 * collected once at load and called with the world on each draw. The buttons belong to plain forms
 * that post to /sandbox addresses. Texts put into an html template are escaped, while nested html
 * pieces go in as markup.
 */
import { html } from 'hono/html'
import { brands } from './brands.records'
import { partners } from './partners.records'
import { currentCode } from './twoFactor'
import { brandUsers, partnerUsers } from './users.records'
import type { Letter, World } from './world'

/**
 * The order here is the order on the page, and a group without entries still gets its heading. The
 * titles are also the keys of Entrances, so a new group must be added here before an area can name
 * it.
 */
const groups = [
  'Signing in',
  'Links that people were sent',
  'SHOPLINE and Shopify',
  'WeChat',
  "Nora's proposals",
  'Brand pages without a menu entry, once signed in',
  "The networks' portals",
  'Let something happen',
] as const

/** Addresses worth opening, by group and title; each area names its own. */
export type Entrances = (world: World) => Partial<Record<(typeof groups)[number], Record<string, string>>>
/**
 * Loading eagerly gives the modules themselves instead of functions that import them, so startPage
 * can call them directly. A folder under sandbox takes part as soon as it has an entrances.ts with
 * a default export.
 */
const entrances = Object.values(
  import.meta.glob<{ default: Entrances }>('../**/entrances.ts', { eager: true }),
)

/**
 * This must be an html piece: as a plain string its tags and quotes would be escaped and appear as
 * text.
 */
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
    max-width: 1200px;
    margin: 0 auto;
    padding: 32px 16px 64px;
  }
  .people {
    display: grid;
    grid-template-columns: repeat(auto-fit, minmax(min(420px, 100%), 1fr));
    gap: 0 24px;
  }
  .ways {
    columns: 340px;
    column-gap: 24px;
  }
  .ways section {
    break-inside: avoid;
    padding-bottom: 16px;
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
  h3 {
    font-size: 13px;
    margin: 0 0 6px;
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
    flex-wrap: wrap;
    gap: 12px;
    align-items: center;
    padding: 8px 12px;
    border-top: 1px solid #e3e8e9;
  }
  li:first-child {
    border-top: 0;
  }
  li > div {
    flex: 1 1 220px;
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
  input {
    font: inherit;
    width: 120px;
    padding: 5px 10px;
    border: 1px solid #828d8f;
    border-radius: 6px;
  }
  button:hover {
    border-color: #006a81;
    color: #006a81;
  }
  input:focus-visible,
  button:focus-visible,
  a:focus-visible {
    outline: 2px solid #006a81;
    outline-offset: 2px;
  }
</style>`

/**
 * What a row of either list of people needs; startPage brings brand users and partner users into
 * this shape.
 */
interface Person {
  uname: string
  name: string
  account: string
  about: string
  code?: string
  unfinished?: boolean
}

/**
 * Parts that are false or undefined print nothing, which drops the code or, for an unfinished
 * user, the whole form. The form sends only the username, so the session address gets no password
 * from here.
 */
const person = ({ uname, name, account, about, code, unfinished }: Person) =>
  html`<li>
    <div>
      <strong>${name}</strong>, ${account} <code>${uname}</code><br />
      <small>${about}${code && html`; code now <code>${code}</code>`}</small>
    </div>
    ${
      !unfinished &&
      html`<form method="post" action="/sandbox/session">
        <input type="hidden" name="user" value="${uname}" />
        <button aria-label="Sign in as ${uname}">Sign in</button>
      </form>`
    }
  </li>`

/**
 * A text message has an empty subject, hence the other heading. Where the kind isn't mail, a link
 * shows its own address.
 */
const letter = ({ kind, to, subject, body, link, code, at }: Letter) =>
  html`<li>
    <div>
      <strong>${subject || 'Text message'}</strong> to ${to}, ${new Date(at).toLocaleTimeString('en-GB')}<br />
      <small>${body}</small>
      ${link && html`<a href="${link}">${kind === 'mail' ? 'Open the link' : link}</a>`}
    </div>
    ${code && html`<code>${code}</code>`}
  </li>`

/** Who can sign in, what was sent, and ways in. */
export function startPage(world: World) {
  // The first brand of each brand user must exist in the records: a missing one makes the whole
  // page fail, not just its row.
  const brandOf = (id: number) => world.get(brands).find((brand) => brand.id === id)!.sitename
  // The same holds for the uid of a partner user. A sub-user has its account's uid and so is shown
  // with the account's name.
  const partnerOf = (id: number) => world.get(partners).find(({ uid }) => uid === id)!
  // Called once here and not per group, since an area returns its links for all groups together.
  const ways = entrances.map((area) => area.default(world))
  // Stands for everybody, which relies on the user records giving one password to all.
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

        <div class="people">
          <section>
            <h2>Brands</h2>
            <ul>
              ${world.get(brandUsers).map((user) => person({ ...user, account: brandOf(user.brands[0]!) }))}
            </ul>
          </section>
          <section>
            <h2>Partners</h2>
            <ul>
              ${world.get(partnerUsers).map((user) => {
                const { first_name, last_name, name } = partnerOf(user.uid)
                const who = user.sub ? user.uname : `${first_name} ${last_name}`
                return person({ ...user, name: who, account: name, code: user.tfa && currentCode(user.tfa) })
              })}
            </ul>
            <h2>Mails and text messages</h2>
            <ul>
              ${world.letters.length ? world.letters.map(letter) : html`<li><small>Nothing was sent yet.</small></li>`}
            </ul>
          </section>
        </div>

        <h2>Ways in</h2>
        <div class="ways">
          ${groups.map(
            (group) =>
              html`<section>
                <h3>${group}</h3>
                <ul>
                  ${ways
                    .flatMap((area) => Object.entries(area[group] ?? {}))
                    .map(([title, href]) => html`<li><a href="${href}">${title}</a></li>`)}
                </ul>
              </section>`,
          )}
        </div>

        <h2>This sample data</h2>
        <ul>
          <li>
            <div>Forget all that was changed and start over</div>
            <form method="post" action="/sandbox/reset"><button>Start over</button></form>
          </li>
          <li>
            <div>Use another copy of the data in this browser; without a name, the one that all share</div>
            <form method="post" action="/sandbox/world">
              <input
                name="name"
                aria-label="Name of the copy"
                value="${world.name === 'default' ? '' : world.name}"
              />
              <button>Change</button>
            </form>
          </li>
        </ul>
      </main>
    </html>`
}
