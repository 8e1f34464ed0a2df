/*
 * Locators the partner account tests share, and one click helper for switches. Only button names
 * must match exactly; dialogs, rows and toasts are found by part of their text.
 */
import type { Page } from '@playwright/test'

export { choose, field } from '../../auth/signup/support'

export const PICTURE = 'sandbox/files/banner-audio.png'

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
export const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })
export const row = (page: Page, text: string) => page.getByRole('row').filter({ hasText: text })
/**
 * Several messages can be open at once, so the text picks one.
 */
export const toast = (page: Page, text: string) => page.locator('.el-message').filter({ hasText: text })
export const settingsMenu = (page: Page) => page.getByRole('navigation', { name: 'Settings' })

/** The kit's switch lies over its own input. */
export const turn = (page: Page, name: string) => page.getByRole('switch', { name }).locator('..').click()
