/**
 * Everything that belongs to one deployment: set as build variables (`VITE_API_HOST=… npm run build`), never in code.
 * Without any of them the application talks to the host it is served from, which is all that a local run needs.
 * Origins stand without a trailing "/".
 */
const build = import.meta.env as Record<string, string | undefined>
/** An empty one counts as not set, which is what pipelines make of a variable that they lack. */
const setting = (name: string, otherwise = '') => build[`VITE_${name}`] || otherwise
const numbers = (name: string) => setting(name).split(',').filter(Boolean).map(Number)

const { origin = '', hostname = '' } = globalThis.location ?? {}

/** The product's registered domain under "com", such as "example.com"; the platform's own hosts lie below it. */
export const PRODUCT_DOMAIN = setting('PRODUCT_DOMAIN', 'quillanderix.com')
export const productLabel = PRODUCT_DOMAIN.split('.')[0]!

/** A page served from the app host under another top-level label talks to the hosts under that same label. */
function swapTopLevelLabel(value: string, pageHost = hostname) {
  const appHost = `app(?:\\.?(?:test|pre))?\\.${productLabel}\\.`
  const label = new RegExp(`^${appHost}([a-z]+)$`, 'i').exec(pageHost)?.[1]?.toLowerCase()
  return label && label !== 'com'
    ? value.replace(new RegExp(`(${appHost})com\\b`, 'gi'), `$1${label}`)
    : value
}

/** Origin of the application's own pages and of every call to the back end. */
const API_HOST = swapTopLevelLabel(setting('API_HOST', origin))
/** Base of the content network for images and files, with a trailing "/". */
const OSS_HOST = setting('OSS_HOST', `${API_HOST}/`)

export const APP_CONFIG = {
  API_HOST,
  /** Origin written into the tracking links that partners copy. */
  AFF_HOST: swapTopLevelLabel(setting('AFF_HOST', API_HOST)),
  /** The product's public site. */
  WWW_HOST: setting('WWW_HOST', API_HOST),
  OSS_HOST,
  /** Base of documents and templates. */
  DOC_HOST: OSS_HOST,
  /** App host and public site of the sibling platform. */
  SECOND_LEVEL_HOST: setting('SECOND_LEVEL_HOST'),
  SECOND_LEVEL_WWW_HOST: setting('SECOND_LEVEL_WWW_HOST'),
  /** Amazon data service: product feeds and the networks' portals. */
  AMAZON_API_HOST: setting('AMAZON_API_HOST', API_HOST),
  /** Websocket of the product-search agent. */
  AGENT_WS: swapTopLevelLabel(setting('AGENT_WS', `${API_HOST.replace(/^http/, 'ws')}/agent/ws`)),
  /** API base handed to the assistant's script. */
  COPILOT_API_URL: swapTopLevelLabel(setting('COPILOT_API_URL', API_HOST)),
}

/** The one page host from which the stand-in for an unreachable `API_HOST` may be used, and that stand-in's origin. */
export const API_FALLBACK_HOST = setting('API_FALLBACK_HOST')
export const API_HOST_FALLBACK = setting('API_HOST_FALLBACK')

/** Public site of the developers' documentation; without it menus lead to the application's own pages. */
export const DEVELOPER_DOCS_HOST = setting('DEVELOPER_DOCS_HOST')

/** Picture of the code that leads to the WeChat service account; without it brands see no service card. */
export const WECHAT_SERVICE_CODE = setting('WECHAT_SERVICE_CODE')

/** Addresses of a film about what Amazon sellers can do here, and of the folder that holds them all. */
export const GUIDE_VIDEOS = { features: setting('GUIDE_VIDEO'), folder: setting('GUIDE_VIDEO_FOLDER') }

/** The spreadsheet that associate-extra accounts fill with their ASINs. */
export const ASSOCIATE_TEMPLATE = setting(
  'ASSOCIATE_TEMPLATE',
  `${APP_CONFIG.DOC_HOST}static/template/Associates_ASIN_Upload_Template.xlsx`,
)

/** The spreadsheet from which Amazon promotions are added in bulk. */
export const PROMOTION_TEMPLATE = setting(
  'PROMOTION_TEMPLATE',
  `${APP_CONFIG.DOC_HOST}static/template/Bulk_Add_Promotion_V1.0.0.xlsx`,
)

/** Origin of the Amazon ads console, into which brands are handed signed in. */
export const ADS_CONSOLE_HOST = setting('ADS_CONSOLE_HOST', API_HOST)

/** Domain of the platform's own files: contracts that lie there, or below it, are shown in the page. */
export const CONTRACT_FILE_DOMAIN = setting(
  'CONTRACT_FILE_DOMAIN',
  /\/\/([^/:]+)/.exec(OSS_HOST)?.[1] ?? hostname,
)

/** An online viewer that shows the office document named by `src`; without it such contracts are only downloaded. */
export const OFFICE_VIEWER_EMBED_URL = setting('OFFICE_VIEWER_EMBED_URL')

/** The picture that explains the dashboard's quick links; without it they have no guide. */
export const QUICK_LINKS_GUIDE = setting('QUICK_LINKS_GUIDE')

/** Hosts of the media-campaign service (with any port), separated by ","; only their pages are shown in a frame. */
export const MEDIA_CAMPAIGN_HOSTS = setting('MEDIA_CAMPAIGN_HOSTS').split(',')

/** Script of the assistant that answers brands' questions and leads them to pages. */
export const COPILOT_SCRIPT = setting('COPILOT_SCRIPT')

/** Text mixed into the proof-of-work digest; must equal the back end's. */
export const POW_SALT = setting('POW_SALT', 'quill_and_ink_salt__')

/** What partners put on their website to prove that it is theirs; must equal the back end's. */
export const SITE_VERIFICATION_CODE = setting('SITE_VERIFICATION_CODE', '0'.repeat(32))

/** Sub-users of partners who don't see commission and payout figures. */
export const FIXED_SUB_USER_IDS = numbers('FIXED_SUB_USER_IDS')

/** Brands whose reports have a column for performance bonuses, by programme id. */
export const PERFORMANCE_BONUS_BRAND_IDS = numbers('PERFORMANCE_BONUS_BRAND_IDS')

/** Programmes that partners can't open, by id; "0" blocks none. */
export const blockedBrandIds = setting('BLOCKED_BRAND_IDS', '86417').split(',')

/** The union whose programmes number their commissions and tell all about them at once. */
export const NUMBERING_UNION_ID = setting('NUMBERING_UNION_ID', '71')

/** Hosts (with any port) of the co-branded editions. */
export const PORTAL_HOSTS = {
  zelto: setting('ZELTO_HOST'),
  morvique: setting('MORVIQUE_HOST'),
  tessaly: setting('TESSALY_HOST'),
  brindleway: setting('BRINDLEWAY_HOST'),
  ulmora: setting('ULMORA_HOST'),
  nerevant: setting('NEREVANT_HOST'),
}

/** The one publisher (`aid`) of each network whose portal has the featured row. */
export const ZELTO_FEATURED_AID = setting('ZELTO_FEATURED_AID')
export const TESSALY_FEATURED_AID = setting('TESSALY_FEATURED_AID')
export const MORVIQUE_FEATURED_AID = setting('MORVIQUE_FEATURED_AID')

/** The one programme (`progrid`) whose publishers choose countries and brands, and see commissions on cards. */
export const BRINDLEWAY_FULL_VIEW_PROGRID = setting('BRINDLEWAY_FULL_VIEW_PROGRID')

/** Ulmora's ids (`aid`) of its country sites, and the origin of its publisher interface. */
export const ULMORA_AIDS = { UK: setting('ULMORA_UK_AID'), DE: setting('ULMORA_DE_AID') }
export const ULMORA_PUBLISHER_HOST = setting('ULMORA_PUBLISHER_HOST')

/** The API documentation of Zelto's portal. */
export const ZELTO_API_DOCS = setting('ZELTO_API_DOCS', '/api/documentation')

/** The page tracker's script: on the content network, and its file name at the root of the page's own origin. */
export const TRACKER_SCRIPT = { cdn: setting('TRACKER_CDN'), file: setting('TRACKER_FILE') }

/** Script of the web analytics that count visits in browsers, and the platform's id there; without both none are counted. */
export const WEB_ANALYTICS = { script: setting('ANALYTICS_SCRIPT'), id: setting('ANALYTICS_ID') }

/** Where people write for help, on this platform and on its sibling. */
export const SUPPORT_EMAIL = setting('SUPPORT_EMAIL', `support@${PRODUCT_DOMAIN}`)
export const SECOND_LEVEL_SUPPORT_EMAIL = setting('SECOND_LEVEL_SUPPORT_EMAIL', 'support@vostramelite.com')

/** The sibling platform's privacy policy; the product's own is below `WWW_HOST`. */
export const SECOND_LEVEL_PRIVACY_PAGE = setting(
  'SECOND_LEVEL_PRIVACY_PAGE',
  `${APP_CONFIG.SECOND_LEVEL_WWW_HOST}/privacy-policy`,
)

/** Address of Apple's web sign-in script; without it there is no Apple button. */
export const APPLE_SCRIPT = setting('APPLE_SCRIPT')

/** What Apple knows each platform by, and the fixed state that its sign-in and its sign-up pages hand to Apple. */
export const APPLE_ACCOUNT = {
  clientId: setting('APPLE_CLIENT_ID'),
  loginState: setting('APPLE_LOGIN_STATE'),
  signUpState: setting('APPLE_SIGN_UP_STATE'),
}
export const SECOND_LEVEL_APPLE_ACCOUNT = {
  clientId: setting('SECOND_LEVEL_APPLE_CLIENT_ID'),
  loginState: setting('SECOND_LEVEL_APPLE_LOGIN_STATE'),
  signUpState: setting('SECOND_LEVEL_APPLE_SIGN_UP_STATE'),
}

/**
 * What WeChat knows the platform by, the origin of WeChat's page that asks for authorisation, and the origin of
 * our API for pages inside WeChat.
 */
export const WECHAT_APP_ID = setting('WECHAT_APP_ID')
export const WECHAT_AUTHORISE_HOST = setting('WECHAT_AUTHORISE_HOST')
export const WECHAT_HOST = setting('WECHAT_HOST', API_HOST)

/** Address of Stripe's script, which takes card numbers; without it no new card can be entered. */
export const STRIPE_SCRIPT = setting('STRIPE_SCRIPT')

/** The document that tells brands how payments work. */
export const PAYMENT_GUIDELINES = setting(
  'PAYMENT_GUIDELINES',
  `${OSS_HOST}static/docs/payment-guidelines.pdf`,
)

/** The document that tells brands how a programme goes live. */
export const GO_LIVE_GUIDE = setting('GO_LIVE_GUIDE', `${OSS_HOST}static/docs/go-live-guide.pdf`)

/** The skill's file and guides, where the back end names none. A link without an address isn't shown. */
export const SKILL_HUB_ADDRESSES = {
  skillFile: setting('SKILL_FILE'),
  usageGuide: setting('SKILL_USAGE_GUIDE'),
  mcpGuide: setting('MCP_GUIDE'),
  apiDocs: setting('SKILL_API_DOCS'),
}

/** Adjust's two documents: paths on the document host, or whole addresses. */
export const ADJUST_DOCUMENTS = {
  integration: setting('ADJUST_INTEGRATION_GUIDE', '/doc/adjust-integration.pdf'),
  sdk: setting('ADJUST_SDK_GUIDE', '/doc/adjust-sdk-guide.pdf'),
}

/** The platform's app in Shopify's App Store; without it the store is only named. */
export const SHOPIFY_APP_LISTING = setting('SHOPIFY_APP_LISTING')

/** The one brand whose bills for performance bonuses lead to the orders that earned them. */
export const BONUS_ORDERS_BRAND_ID = setting('BONUS_ORDERS_BRAND_ID')

/** Mixed into the digest that goes with a partner's prepared sign-up; must equal the back end's. */
export const SIGN_UP_SALT = setting('SIGN_UP_SALT')

/** Script of the check that a person signs up, and the key by which it knows the platform; without both there is no check. */
export const BOT_CHECK = { script: setting('BOT_CHECK_SCRIPT'), siteKey: setting('BOT_CHECK_SITE_KEY') }

/** One picture with the logos of well-known brands, for the sign-up pages. */
export const SIGN_UP_BRANDS_PICTURE = setting('SIGN_UP_BRANDS_PICTURE')

/** The back end's operation that confirms a new e-mail address, as its mails name it. */
export const EMAIL_CHANGE_OPERATION = {
  mod: setting('EMAIL_CHANGE_MOD', 'user'),
  op: setting('EMAIL_CHANGE_OP', 'confirm_email'),
}
