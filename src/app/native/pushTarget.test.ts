/*
 * Runs `targetOf` over a table of payloads, each beside the target that it must give, with
 * undefined for those that lead nowhere.
 */
import { expect, it } from 'vitest'
import { type PushPayload, targetOf } from './pushTarget'

const toPage = { type: 'route', route_name: 'publisher_detail', params: { id: 9 } }
/**
 * The id is expected twice because `named` copies the parameters into the query as well.
 */
const page = { page: { name: 'publisher_detail', params: { id: 9 }, query: { id: 9 } } }

// The same action opens a page with `v` 1 only: 2 is above `NEWEST_FORM`, and without `v` the
// action is passed over.
it.each<[PushPayload, unknown]>([
  [{ v: 1, action: toPage }, page],
  [{ v: 2, action: toPage, route_name: 'dashboard' }, undefined],
  [{ action: toPage }, undefined],
  [{ v: 1, route_name: 'publisher_detail', entity_id: 9 }, page],
  [{ route: '/brand/dashboard' }, { page: '/brand/dashboard' }],
  [{ v: 1, action: { type: 'refresh' }, route_name: 'dashboard' }, undefined],
  [{ v: 1, action: { type: 'url', url: 'https://shop.example/a' } }, { url: 'https://shop.example/a' }],
  [{ v: 1, action: { type: 'url', url: ' JavaScript:alert(1)' } }, undefined],
  [{ v: 1, action: { type: 'url', url: 'data:text/html,<script>' } }, undefined],
])('%j leads to %j', (payload, target) => expect(targetOf(payload)).toEqual(target))
