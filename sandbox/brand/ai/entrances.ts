export default () => [
  { title: 'GEO analysis, once signed in as a brand', href: '/brand/ai-center/geo-analysis' },
  {
    title: 'Media insights, once signed in as a brand (dana has no access)',
    href: '/brand/ai-center/ai-publisher-insight',
  },
  { title: 'AI writing tools, once signed in as a brand', href: '/brand/tools/ai-content' },
]
