/*
 * Lets partners keep their rate cards and brands search them. All cards live in the world's
 * `rateCards`; a partner reaches only their own through `ownCards`, and a brand's list leaves out
 * the hidden ones. Creating and updating both go through `sentTerms`, which checks the whole input
 * and returns a complete set of terms. For brands, cards are first turned into their offered form,
 * then tested by `isFound`, then cut into pages.
 */
import type { RateCardOptions } from '@/partner/collaboration/rateCards/rateCards.api'
import type { OfferedCard, PostalAddress, RateCard } from '@/shared/collab/records'
import type { RowsPage } from '@/shared/collab/requests'
import { actions, brand, checkScope, page, partner, refuse, type Call, type PartnerCall } from '~sandbox/core'
import { categories } from '~sandbox/core/lists'
import {
  cardRow,
  isAmount,
  offeredCard,
  sentModels,
  sentRights,
  siteOf,
  visibleCard,
} from '~sandbox/world/proposals/cards'
import {
  channelsOf,
  deliverablesOn,
  models,
  rateCards,
  rightsChannels,
  type Card,
  type Offer,
} from '~sandbox/world/proposals/cards.records'

const ownCards = ({ world, partner }: PartnerCall) =>
  world.get(rateCards).filter(({ uid }) => uid === partner.uid)
/**
 * The search covers the partner's own cards only, so the id of somebody else's card is refused
 * just like one that doesn't exist.
 */
const ownCard = (call: PartnerCall) =>
  ownCards(call).find(({ id }) => id === call.input.number('id')) ??
  refuse(1, 'This rate card does not exist')

/**
 * Callers run this before they write, so refused input leaves the records as they were. The id,
 * the owner and `is_hidden` are not part of the result, which is why an update can't change them.
 */
function sentTerms({ world, partner, input }: PartnerCall): Omit<Card, 'id' | 'uid' | 'is_hidden'> {
  const chosen = sentModels(input)
  const deliverables = (input.raw<Offer[]>('deliverables') ?? []).map(
    ({ channel_id, deliverable, price }) => {
      // The id goes through `Number`, so one sent as text still matches.
      if (!channelsOf(world, partner.uid).some(({ id }) => id === Number(channel_id)))
        refuse(1, 'This channel is not yours')
      // A price of 0 is fine for other models but not once "Flat Fee" is among those chosen.
      if (!deliverable || !isAmount(price) || (chosen.includes('Flat Fee') && !Number(price)))
        refuse(1, 'A deliverable needs a name and a price')
      return { channel_id: Number(channel_id), deliverable, price: Number(price) }
    },
  )
  if (!deliverables.length) refuse(1, 'Add a deliverable')
  if (!input.list('category_ids').length) refuse(1, 'Choose a category')

  // A missing rate becomes -1, which the check below refuses. Without "CPAi" both stay undefined
  // and pass as 0 and 0; an update then overwrites older rates with undefined.
  const rate = (field: string) => (chosen.includes('CPAi') ? input.number(field, -1) : undefined)
  const [cps_rate_min, cps_rate_max] = [rate('cps_rate_min'), rate('cps_rate_max')]
  const [low = 0, high = 0] = [cps_rate_min, cps_rate_max]
  // The bounds may be equal and may reach 100: 5 to 100 passes, 8 to 5 doesn't.
  if (low < 0 || low > high || high > 100) refuse(1, 'These commission rates are not possible')
  return {
    collaboration_models: chosen,
    deliverables,
    category_ids: input.list('category_ids').map(Number),
    case_text: input.text('case_text'),
    shipping_address: chosen.includes('Free Sample')
      ? (input.raw<PostalAddress>('shipping_address') ?? refuse(1, 'Free samples need an address'))
      : undefined,
    cps_rate_min,
    cps_rate_max,
    content_rights: sentRights(input),
  }
}

function isFound({ world, input }: Call, card: ReturnType<typeof offeredCard>) {
  // One single value must lie between both bounds. Deliverables at 50 and 500 don't match a range
  // of 100 to 400, though they lie on either side of it. With neither bound sent, the card passes
  // even without values.
  const within = (low: string, high: string, values: number[]) =>
    (!input.has(low) && !input.has(high)) ||
    values.some((value) => value >= input.number(low) && value <= input.number(high, Infinity))
  // An empty filter lets every card through; otherwise one shared value is enough.
  const allowsAny = (field: string, values: (string | number)[]) =>
    !input.list(field).length || values.some((value) => input.allows(field, value))
  // A partner without a site has no visits to compare, so any visits filter leaves the card out.
  const site = siteOf(world, card.uid)
  return (
    input.finds('search_word', card.partner_name, card.channel_name, card.uid) &&
    input.allows('partner_type', card.partner_type) &&
    allowsAny('collaboration_models', card.collaboration_models) &&
    allowsAny(
      'platforms',
      card.platforms.map(({ platform }) => platform),
    ) &&
    allowsAny('category_ids', card.category_ids) &&
    within(
      'price_min',
      'price_max',
      card.deliverables.map(({ price }) => price),
    ) &&
    within(
      'followers_min',
      'followers_max',
      card.platforms.map(({ fans }) => fans),
    ) &&
    // A site's followers are its monthly visits.
    within('min_monthly_visits', 'max_monthly_visits', site ? [site.followers] : [])
  )
}

export default actions({
  'rate_card/options': partner<RateCardOptions>(() => ({
    collaboration_models: models,
    content_rights_channels: rightsChannels,
    deliverables: { publisher: [...deliverablesOn['']!, 'Custom'] },
    categories: categories.map(({ id, name }) => ({ id, name })),
  })),

  'rate_card/list': partner<{ list: RateCard[] }>((call) => ({
    list: ownCards(call).map((card) => cardRow(call.world, card)),
  })),

  'rate_card/create': partner((call) => {
    // New cards go to the front of the list and start visible.
    call.world
      .get(rateCards)
      .unshift({ ...sentTerms(call), id: call.world.newId(), uid: call.partner.uid, is_hidden: 0 })
  }),

  'rate_card/update': partner((call) => void Object.assign(ownCard(call), sentTerms(call))),

  'rate_card/hidden': partner(
    (call) => void (ownCard(call).is_hidden = call.input.flag('is_hidden') ? 1 : 0),
  ),

  'rate_card/discovery_list': brand<RowsPage<OfferedCard>>((call) => {
    checkScope(call, 'view_influencer_campaign')
    // Hidden cards are dropped before the offered form is built for them.
    const offered = call.world
      .get(rateCards)
      .flatMap((card) => (card.is_hidden ? [] : offeredCard(call, card)))
    return page(
      offered.filter((card) => isFound(call, card)),
      call.input,
    )
  }),

  'rate_card/detail': brand<OfferedCard>((call) => {
    checkScope(call, 'view_influencer_campaign')
    return offeredCard(call, visibleCard(call, 'id'))
  }),
})
