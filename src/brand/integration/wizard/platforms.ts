/*
 * Builds the platform cards with their look, translated names and document links. Each call of
 * `trackPlatformList` makes the list anew, so the names come from `t` at that moment and the
 * addresses passed in can replace built-in ones. A card's `value` is a `Platform`, a key of the
 * table of roads, which ties the choice to the steps that follow it.
 */
import { Braces, CodeXml, ShoppingCart, Smartphone, Sparkle } from '@lucide/vue'
import aliexpress from 'simple-icons/icons/aliexpress.svg?raw'
import shopify from 'simple-icons/icons/shopify.svg?raw'
import woo from 'simple-icons/icons/woo.svg?raw'
import type { Component } from 'vue'
import { docAddress, normalizeDocUrl } from '../documents'
import { t } from '../texts'
import type { Platform } from './roads'

/** Without icon or mark it shows its first letter. */
export interface CardOption<Value> {
  value: Value
  name: string
  icon?: Component
  /**
   * The SVG's source text, as the `?raw` imports give it, whereas `icon` is a Vue component.
   */
  mark?: string
  color?: string
  bg?: string
}

interface TrackDoc {
  pdfName: string
  apiUrl: string
}
/**
 * `pdfList` is absent for platforms without documents in this list, such as amazon, so readers
 * must allow for undefined.
 */
export type TrackPlatform = CardOption<Platform> & { pdfList?: TrackDoc[] }

/**
 * Taken once when the module loads, so `?v=` stays the same however often the list is rebuilt, and
 * changes with the next page load.
 */
const LOADED_AT = Date.now()

/** What can be connected. `newer` holds the addresses that the server has for some documents. */
export function trackPlatformList(newer: Record<string, string> = {}): TrackPlatform[] {
  // An address from `newer` wins if `normalizeDocUrl` leaves something of it; `||` also sends an
  // empty result to the built-in file under `/doc/`. The keys are not the platforms' values:
  // 'woocommerce' belongs to `woo_commerce`, 'website-en' to `publicdoc`.
  const doc = (pdfName: string, file: string, docKey = '') => ({
    pdfName,
    apiUrl: normalizeDocUrl(newer[docKey] ?? '') || docAddress(`/doc/${file}`),
  })

  // prettier-ignore
  return [
    { value: 'amazon', name: 'Amazon', icon: ShoppingCart, color: '#fab13c', bg: '#FFF2DD' },
    { value: 'walmart', name: 'Walmart', icon: Sparkle, color: '#0043F9', bg: '#E3F2FD' },
    { value: 'shopify', name: t('MODAL_ACCOUNT_DETAIL_SETTING_KEY46'), mark: shopify, color: '#5E8E3E', bg: '#F2FCEC', pdfList: [
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY53'), 'shopify-en.pdf'),
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY54'), 'shopify-cn.pdf'),
    ] },
    { value: 'shoplazza', name: 'Shoplazza', color: '#F52A2A', bg: '#FFEFEF', pdfList: [
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY55'), `shoplazza-en.html?v=${LOADED_AT}`, 'shoplazza-en'),
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY56'), `shoplazza-cn.html?v=${LOADED_AT}`, 'shoplazza-cn'),
    ] },
    { value: 'woo_commerce', name: 'Woo Commerce', mark: woo, color: '#925bd8', bg: '#EADFF8', pdfList: [
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY62'), 'Quillanderix X WooCommerce Tracking Docs.html', 'woocommerce'),
    ] },
    { value: 'shopline', name: 'SHOPLINE', color: '#00142D', bg: '#E7ECFF', pdfList: [
      doc('Quillanderix X SHOPLINE Tracking Docs (en)', 'Quillanderix-X-SHOPLINE-Tracking-en.html'),
      doc('Quillanderix X SHOPLINE Tracking 文档（中文）', 'Quillanderix-X-SHOPLINE-Tracking-cn.html'),
    ] },
    { value: 'ueeshop', name: 'Ueeshop', color: '#1A8F5C', bg: '#E6FFF2', pdfList: [
      doc('Quillanderix X Ueeshop Tracking Docs', 'Quillanderix X Ueeshop Tracking Docs.html', 'ueeshop'),
    ] },
    { value: 'api', name: t('MODAL_ACCOUNT_DETAIL_SETTING_KEY47'), icon: Braces, color: '#2998FF', bg: '#F2F9FF', pdfList: [{ pdfName: t('SETUP_API_DOCS'), apiUrl: '/brand/tools/api' }] },
    { value: 'publicdoc', name: t('MODAL_ACCOUNT_DETAIL_SETTING_KEY45'), icon: CodeXml, color: '#2898FF', bg: '#FFF9EF', pdfList: [
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY57'), 'tracking-en.html', 'website-en'),
      doc(t('MODAL_ACCOUNT_DETAIL_SETTING_KEY58'), 'tracking-cn.html', 'website-cn'),
    ] },
    { value: 'aliexpress', name: 'AliExpress', mark: aliexpress, color: '#FC2651', bg: '#FEF3ED' },
    { value: 'app', name: t('SETUP_MOBILE_APP'), icon: Smartphone, color: '#FFB635', bg: '#FFF9EF' },
  ]
}
