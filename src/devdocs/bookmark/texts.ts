import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  GENERATOR_TITLE: 'Quillanderix Link Generator',
  GENERATOR_DES_TITLE:
    "Generate your unique product link with one click. Follow these steps to start using Quillanderix's Link Generator:",
  GENERATOR_DES_TXT1: "Show your browser's bookmark bar and choose a channel.",
  DRAG_THE_LINK_GENERATOR_BUTTON: 'Drag the Link Generator button to the bookmark bar.',
  GENERATOR_DES_TXT3: "On a brand's page, click the bookmark to get your tracking link.",
  SELECT_A_CHANNEL: 'Select a channel',
  YOU_CAN_NOW_LINK_PRODUCTS: "You can now link products without leaving the brand's site.",
})
