import type { BrandPage, PageName, PartnerPage } from './pageNames'

/** Brand pages open without a token. */
export const publicBrandRouteNames: BrandPage[] = [
  'login',
  'signup',
  'Recruitment',
  'Old_Recruitment',
  'shopify',
  'walmart',
  'shopline',
  'connect',
  'from-kestrom',
  'page404',
  'accept_invite',
  'change_email',
  'link_transfer',
  'mobile-oauth',
  'partner_result',
  'partner_payment',
]

/** Open to everybody, but whoever is signed in is known there. */
export const ticketRouteNames: PartnerPage[] = ['tickets', 'submit', 'ticketsDetail']

/** Partner pages open without a token; an ended session leaves them alone. */
export const noLoginRouteNames: PartnerPage[] = [
  'login',
  'reset',
  'resetindex',
  'update',
  'page404',
  '404',
  'accept_invite',
  'change_email',
  'signup',
  'affiliate',
  'campaign_invitation',
  'success',
  ...ticketRouteNames,
  'invalid_link',
  'link_transfer',
  'ai_share',
  'connect',
  'offers',
]

/** Pages on which somebody signs in or up: a refused token is that page's own affair. */
export const authPageRouteNames: PageName[] = [
  'login',
  'signup',
  'resetindex',
  'update',
  'Recruitment',
  'Old_Recruitment',
  'connect',
  'accept_invite',
  'change_email',
  'ai_share',
  'offers',
]
