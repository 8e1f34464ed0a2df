/*
 * Turns the fields of a brand's request into the terms of a proposal. sentTerms gathers models,
 * products, creatives and the optional coupon and rights, and leaves the deliverables to
 * sentTasks, which matches them against the rate card. Entries that don't fit end in refuse, and
 * the code counts on refuse not returning, so the caller gets complete terms or none.
 */
import { creatives, refuse, type BrandCall } from '~sandbox/core'
import { ownProducts } from '~sandbox/world/campaigns/campaigns'
import { isAmount, sentModels, sentRights } from '~sandbox/world/proposals/cards'
import type { Card } from '~sandbox/world/proposals/cards.records'
import type { Task, Terms } from '~sandbox/world/proposals/proposal'

function sentTasks({ world, input }: BrandCall, card: Card) {
  const tasks = (input.raw<Task[]>('deliverables') ?? []).map((task): Task => {
    // Channel and name must both match. A custom name hides the plain deliverable, so an offer
    // that has one is found by the custom name; an empty one falls back to the deliverable.
    const offer =
      card.deliverables.find(
        (one) =>
          one.channel_id === Number(task.channel_id) &&
          (one.custom_name || one.deliverable) === task.deliverable,
      ) ?? refuse(1, 'The rate card does not offer this')
    const {
      deadline_for_review_start,
      deadline_for_review_end,
      deadline_to_post_start,
      deadline_to_post_end,
    } = task
    if (!isAmount(task.price)) refuse(1, 'A deliverable needs a price')
    // The comparison is negated on purpose: undefined <= 5 is false, so a missing deadline is
    // refused, while a test for start > end would let it through. Equal start and end pass.
    if (!(
      deadline_for_review_start <= deadline_for_review_end && deadline_to_post_start <= deadline_to_post_end
    ))
      refuse(1, 'A deliverable needs both deadlines')
    const deadlines = {
      deadline_for_review_start,
      deadline_for_review_end,
      deadline_to_post_start,
      deadline_to_post_end,
    }
    // Order matters: the fields after the spreads win over whatever the offer holds under the same
    // names, so the price is the one sent and the id is new.
    return {
      ...offer,
      ...deadlines,
      id: world.newId(),
      price: Number(task.price),
      status: 'unstarted',
      posts: [],
      returns: 0,
    }
  })
  return tasks.length ? tasks : refuse(1, 'Choose a deliverable')
}

/** The terms of a proposal on this card, as the request words them. */
export function sentTerms(call: BrandCall, card: Card): Terms {
  const { world, brand, input } = call
  const needed = (field: string) =>
    input.has(field) ? input.number(field) : refuse(1, `${field} is missing`)
  const models = sentModels(input)
  const products = ownProducts(call, input.list('product_ids'))
  // Without the 'Free Sample' model this stays empty, and a product marked as a free sample ends
  // up among other_products.
  const samples = products.filter(({ isFreeSample }) => isFreeSample && models.includes('Free Sample'))
  if (models.includes('Free Sample') && !samples.length) refuse(1, 'Choose a free sample')
  // The keys of the sent object are dropped: { a: [{ creative_id: 1 }], b: [{ creative_id: 2 }] }
  // becomes two entries in one list.
  const picked = Object.values(input.raw<Record<string, { creative_id: number }[]>>('creatives') ?? {}).flat()
  return {
    collaboration_models: models,
    tasks: sentTasks(call, card),
    free_products: samples.map(({ id }) => id),
    other_products: products.filter((one) => !samples.includes(one)).map(({ id }) => id),
    creatives: picked.map(
      ({ creative_id }) =>
        world.get(creatives).find((one) => one.id === Number(creative_id) && one.brand === brand.id)?.id ??
        refuse(1, 'This creative is not yours'),
    ),
    commission_rate: models.includes('CPAi') ? needed('commission_rate') : undefined,
    coupon: input.flag('coupon_enabled')
      ? {
          discount: needed('coupon_discount'),
          duration: needed('coupon_duration'),
          duration_start: needed('coupon_duration_start'),
          duration_end: needed('coupon_duration_end'),
        }
      : undefined,
    content_rights: input.flag('enable_content_rights') ? sentRights(input) : undefined,
  }
}
