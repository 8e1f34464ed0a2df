/** Example texts of the developer documentation without one field: the first in JSON, a second in XML. */
export function filterCode([json = '', xml]: string[], field: string, isUnquoted = false) {
  const name = isUnquoted ? field : `"${field}"`
  const inJson = new RegExp(String.raw`${name}:\s*".*"\s*,\s*`, 'g')
  const inXml = new RegExp(String.raw`<${field}>.*</${field}>\s*`, 'g')
  const changed = json.replace(inJson, '')
  return xml === undefined ? [changed] : [changed, xml.replace(inXml, '')]
}

export const filterInf = <T extends { key: string }>(list: T[], key: string) =>
  list.filter((entry) => entry.key !== key)
