/**
 * Gives the one link here, whose page has no menu entry.
 */
export default () => [
  { title: "Amazon Creator Connections, which has no menu entry (priya's)", href: '/brand/campaign/acc' },
]
