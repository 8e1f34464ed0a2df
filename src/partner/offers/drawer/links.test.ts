/*
 * Checks which fields a proposal adds to a link request and which links the drawer lists.
 */
import { expect, test } from 'vitest'
import { linkRows, proposalFields } from './links'

// Without a proposal nothing is sent. With one, `plugs_id` goes before `plug_id`, and 13 stands in
// where both are missing.
test.each([
  [{ plugs_id: 5 }, undefined, {}],
  [{ plugs_id: 5, plug_id: 6 }, 77, { plug_id: 5, banner_id: 77 }],
  [{ plug_id: 6 }, 77, { plug_id: 6, banner_id: 77 }],
  [{}, 77, { plug_id: 13, banner_id: 77 }],
])('%j in the proposal %s sends %j', (product, proposal, fields) => {
  expect(proposalFields(product, proposal)).toEqual(fields)
})

test("links are listed in the server's order, unknown kinds under their own name", () => {
  // With a short link present, `track_url` gets no row here.
  const links = { app_link: 'a', track_url: 'b', short_link: 'c', allow_sml: 'Y', copy_text: 'd' }
  expect(linkRows(links)).toEqual([
    { name: 'app_link', value: 'a' },
    { name: 'Short Link', value: 'c' },
  ])
})
