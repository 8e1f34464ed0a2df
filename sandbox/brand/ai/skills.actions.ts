/*
 * Serves the skill hub: its detail page, the agreement, and the making, listing, renaming and
 * archiving of API keys. Each request reaches the shared record through hubOf, which checks the
 * scope and finds the account behind the brand shown. Changes go through asMainUser, while reading
 * the page and fetching one's own active key are open to sub-accounts. A key can be made only
 * while the agreement is signed.
 */
import { randomBytes } from 'node:crypto'
import type { KeyRow } from '@/brand/ai/tools/skills/records'
import type { fetchKeyList, fetchSkillDetail, generateKey } from '@/brand/ai/tools/skills/skills.api'
import {
  type BrandCall,
  actions,
  brand,
  brandUsers,
  brands,
  checkScope,
  day,
  now,
  records,
  refuse,
  wholeAddress,
} from '~sandbox/core'

/**
 * Both the offer in the key list and the check on creation use this list, so a new scope needs
 * adding only here.
 */
const SCOPES = ['mcp:read', 'mcp:write']

/** The agreement and the keys belong to the account, whichever of its brands is shown. */
function hubOf(call: BrandCall) {
  checkScope(call, 'view_skill_hub')
  const everybody = call.world.get(brandUsers)
  // The main user holding this brand stands for the account; if there is none, the caller does.
  const owner = everybody.find((user) => user.is_main && user.brands.includes(call.brand.id)) ?? call.me
  // Sharing a single brand with the owner is enough to be listed as a user of the account.
  const users = everybody.filter((user) => user.brands.some((id) => owner.brands.includes(id)))
  // Filed under the owner's uid and not the brand's id, so switching brands leads to the same
  // keys.
  const hub = call.world.get(
    records(`skill-hub ${owner.uid}`, () => ({ isSigned: false, keys: [] as KeyRow[] })),
  )
  // Keys are appended, so the last match is the caller's newest active one. Keys are tied to users
  // by uname, not uid.
  const own = hub.keys.findLast(({ uname, status }) => uname === call.me.uname && status === 1)
  return { hub, users, own }
}

/**
 * The role is tested first; hubOf then adds the scope check, so callers need neither.
 */
function asMainUser(call: BrandCall) {
  if (!call.me.is_main) refuse(1003, 'Only the main user may do this')
  return hubOf(call)
}

/**
 * Looks among active keys only, so an archived key can be neither renamed nor archived a second
 * time.
 */
const activeKey = (call: BrandCall) =>
  asMainUser(call).hub.keys.find(({ id, status }) => id === call.input.number('id') && status === 1) ??
  refuse(1, 'There is no such active key')

export default actions({
  'tools/skill_detail': brand<typeof fetchSkillDetail>((call) => {
    const { hub, own } = hubOf(call)
    // Cancelling the agreement hides the key here but leaves it in the hub, and signing again
    // brings it back.
    const key = hub.isSigned ? own : undefined
    return {
      name: 'QX Brand Skill',
      summary: 'Teaches your AI assistant to answer questions about your affiliate programme.',
      status: 'Published',
      api_key: key?.api_key ?? '',
      has_api_key: Boolean(key),
      api_key_info: key ? { id: key.id, name: key.name } : null,
      is_sub_account: !call.me.is_main,
      use_cases: [
        "Sum up last week's sales",
        'Find partners who have gone quiet',
        'Explain why an order was voided',
      ],
      endpoint_url: wholeAddress(call, '/skill/v1'),
      published_date: day(40),
      download_url: wholeAddress(call, '/sandbox/files/SKILL.md'),
      docs_url: wholeAddress(call, '/sandbox/files/skill-guide.md'),
      agreement_status: hub.isSigned ? 'Signed' : 'Unsigned',
      mcp: {
        name: 'QX Brand MCP Server',
        summary: 'Lets assistants that speak MCP read your programme as it is right now.',
        status: 'Not Connected',
        capabilities_label: 'What you can do with MCP',
        capabilities: [
          'Read performance by day, partner and product',
          'List orders and their commissions',
          'Look up partners and applications',
          'Read bills and the balance',
        ],
        highlight: 'One key serves the skill and the MCP server.',
        guide_url: wholeAddress(call, '/sandbox/files/skill-guide.md'),
        guide_label: 'View MCP Installation Guide',
      },
    }
  }),

  'tools/sign_agreement': brand((call) => void (asMainUser(call).hub.isSigned = true)),
  'tools/cancel_agreement': brand((call) => void (asMainUser(call).hub.isSigned = false)),

  'tools/api_key_create': brand<typeof generateKey>((call) => {
    const { input } = call
    const { hub, users, own } = hubOf(call)
    if (!hub.isSigned) refuse(1, 'The main user has to sign the agreement first')
    // Comes before the demand for a main user, so a sub-account can fetch the key it has. Naming a
    // user_id skips this and makes a further key, even if that user has one.
    if (own && !input.has('user_id')) return { api_key: own.api_key }
    asMainUser(call)
    // Without a user_id the key is for the caller. Others are looked up among the account's users
    // only, so no key can be made for a stranger.
    const user =
      users.find(({ uid }) => uid === input.number('user_id', call.me.uid)) ??
      refuse(1, 'This user is not of your account')
    const scopes = input.has('scopes') ? input.list('scopes') : ['mcp:read']
    // One unknown scope refuses the whole request; nothing is dropped silently.
    if (scopes.some((scope) => !SCOPES.includes(scope))) refuse(1, 'There is no such scope')
    // 20 random bytes make 40 hex digits, 44 characters with the prefix.
    const api_key = `qxk_${randomBytes(20).toString('hex')}`
    // The length gives a fresh id only because keys are archived and never taken out of the list.
    hub.keys.push({
      id: hub.keys.length + 1,
      brand_id: call.brand.id,
      merchant_name: call.brand.sitename,
      uname: user.uname,
      name: input.text('name', `${user.uname}'s key`),
      scopes,
      status: 1,
      api_key,
      created_time: now(),
      last_used_time: 0,
      archived_time: 0,
    })
    return { api_key }
  }),

  'tools/ai_key_list': brand<typeof fetchKeyList>((call) => {
    const { hub, users } = asMainUser(call)
    return {
      keys: hub.keys,
      users: users.map(({ uid, uname, name }) => ({ uid, uname, nickname: name })),
      merchants: call.world
        .get(brands)
        .filter(({ id }) => call.me.brands.includes(id))
        .map(({ id, sitename }) => ({ brand_id: id, merchant_name: sitename })),
      allowed_scopes: SCOPES,
      default_scopes: ['mcp:read'],
      main_agreement_signed: hub.isSigned,
    }
  }),

  'tools/api_key_update': brand((call) => {
    // The key is looked up before the name is read, so a wrong id is reported ahead of an empty
    // name.
    activeKey(call).name = call.input.text('name') || refuse(1, 'A key needs a name')
  }),

  'tools/api_key_status': brand((call) => {
    const key = activeKey(call)
    // Archiving is final: no other status is accepted, and activeKey no longer finds the key
    // afterwards.
    if (call.input.text('status') !== '0') refuse(1, 'A key can only be archived')
    Object.assign(key, { status: 0, archived_time: now() })
  }),
})
