/** The address that loads the link tool into any page. Browsers decode it before they run it. */
export function bookmarklet(host: string, track: string, isSibling: boolean) {
  const globals = Object.entries({ _HOST: host, _TRACK: track, _ISVT: String(isSibling) })
  const script = [
    ...globals.map(([name, value]) => `window.${name}=${JSON.stringify(value)}`),
    'var s=document.createElement("script")',
    's.charset="UTF-8"',
    's.src=window._HOST+"/static/linktools/index.js?nocache="+Math.random()*99999999',
    'document.body.appendChild(s)',
  ].join(';')
  return `javascript:${encodeURIComponent(`void function(){${script}}()`)}`
}
