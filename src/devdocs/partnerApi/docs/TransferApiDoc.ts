/*
 * Describes the click report, although its route is named transfer_api. Rows for the brand and
 * channel are shared with the order pages.
 */
import { docPage } from '../docPage'
import {
  brandIdRow,
  brandRows,
  commonCodes,
  listExample,
  methods,
  pageRows,
  periodRows,
  sampleBrand,
  typeRow,
} from './common'
import { channelRows, sampleChannel } from './orders'

/**
 * The sample click has the same brand and channel as the sample order and comes 390 seconds before
 * it (1657873410 against 1657873800), so keep their times in step.
 */
export default docPage(() => ({
  summary: 'Lists the clicks on your tracking links.',
  path: '/api.php?mod=medium&op=click_report',
  methods,
  isWithAllChannels: true,
  required: periodRows('clicks'),
  optional: { ...typeRow(), ...brandIdRow(), uid: channelRows.uid, ...pageRows('Clicks per page') },
  returned: {
    click_id: 'ID of the click',
    click_time: 'Time of the click, in Unix seconds',
    ...brandRows(),
    ...channelRows,
    referer: 'The page that held the link',
    country: "The visitor's country",
  },
  codes: commonCodes,
  example: listExample([
    {
      click_id: '720107',
      click_time: '1657873410',
      ...sampleBrand,
      ...sampleChannel,
      referer: 'https://blog.example/warm-homes',
      country: 'US',
    },
  ]),
}))
