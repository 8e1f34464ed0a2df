/*
 * Carries a recruitment page into its form and back. toValues fills every gap so that the fields
 * have a value to start from, toContent undoes what only the form needs, and rules gives each
 * checked field a message or something falsy.
 */
import { isEmail } from '@/shared/account/accountRules'
import { required } from '@/shared/forms/problems'
import { isSoundFlag } from './address'
import type { PageContent, RecruitmentPageRecord } from './recruitment.api'
import { t } from './texts'

/**
 * {Company_Name} is left as it stands here; toValues uses this text when the page has none.
 */
const PPC =
  'Please note {Company_Name} will not pay commission to affiliates carrying out any unauthorised brand bidding and brand + product bidding for the duration the bidding takes place. Publishers are not permitted to bid on the brand or brand + product terms.'

/**
 * The form keeps one empty line to write in; toContent filters it out again, so [''] is sent as
 * [].
 */
const atLeastOne = (lines?: string[]) => (lines?.length ? lines : [''])

/**
 * A page without an id is new: its unit starts as "%" whatever the record says, and its flag is
 * the current time in milliseconds.
 */
export const toValues = (page: RecruitmentPageRecord) => ({
  program_name: page.program_name ?? '',
  company_name: page.company_name ?? '',
  logo: page.company_logo ? [page.company_logo] : [],
  brief: page.brief ?? '',
  pics: page.pics ?? [],
  aff_ba: String(page.aff_ba ?? ''),
  aff_ba_unit: (page.id && page.aff_ba_unit) || '%',
  highlights: atLeastOne(page.highlights),
  offers: atLeastOne(page.offers),
  ppc: page.ppc || PPC,
  email: page.email ?? '',
  invitation_link_switch: String(page.invitation_link_switch ?? '0'),
  url_flag: page.id ? (page.url_flag ?? '') : String(Date.now()),
})
type Values = ReturnType<typeof toValues>

export const toContent = ({ logo, aff_ba, highlights, offers, ...plain }: Values): PageContent => ({
  ...plain,
  company_logo: logo[0] ?? '',
  aff_ba: Number(aff_ba),
  highlights: highlights.filter(Boolean),
  offers: offers.filter(Boolean),
})

/**
 * Two messages for one check: a text that has characters but is still refused gets the first, and
 * a missing value gets the second with the field's label.
 */
const needs = (value: unknown, label: string) =>
  required(
    value,
    typeof value === 'string' && value
      ? t('TOOLS_CREATE_NEW_PAGE_KEY2')
      : `${t('TOOLS_CREATE_NEW_PAGE_KEY3')} ${label}`,
  )

function amountProblem({ aff_ba, aff_ba_unit }: Values) {
  // Any unit but "%" is an amount of money with at most two decimals: "12.5" passes, "12.345" and
  // "12." don't.
  if (aff_ba_unit !== '%') return !/^\d+(\.\d\d?)?$/.test(aff_ba) && t('RECRUITMENT_BAD_MONEY')
  // A percentage is whole and at most 100: "10" and "10.0" pass, "10.5" and "101" don't.
  return !(/^\d+(\.0+)?$/.test(aff_ba) && Number(aff_ba) <= 100) && t('RECRUITMENT_BAD_AMOUNT')
}

/**
 * `||` lets the check of the form run only when the field is filled in, so a field shows one
 * message at a time.
 */
export const rules = (values: Values) => ({
  program_name: needs(values.program_name, t('TOOLS_CREATE_NEW_PAGE_KEY1')),
  company_name: needs(values.company_name, t('TOOLS_CREATE_NEW_PAGE_KEY5')),
  logo: needs(values.logo, t('TOOLS_CREATE_NEW_PAGE_KEY6')),
  brief: needs(values.brief, t('TOOLS_CREATE_NEW_PAGE_KEY9')),
  aff_ba: needs(values.aff_ba, t('TOOLS_CREATE_NEW_PAGE_KEY12')) || amountProblem(values),
  highlights: required(values.highlights[0], t('TOOLS_CREATE_NEW_PAGE_KEY44')),
  ppc: required(values.ppc, t('TOOLS_CREATE_NEW_PAGE_KEY3')),
  email:
    needs(values.email, t('TOOLS_CREATE_NEW_PAGE_KEY35')) ||
    (!isEmail(values.email) && t('TOOLS_CREATE_NEW_PAGE_KEY36')),
  url_flag: !isSoundFlag(values.url_flag) && t('RECRUITMENT_BAD_FLAG'),
})
