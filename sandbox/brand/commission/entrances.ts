export default () => [
  {
    title: "The private rates of a commission rule, to which no page leads (nora's)",
    href: '/brand/program/commission-rules/private-rates/118421',
  },
]
