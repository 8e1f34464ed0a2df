/*
 * Turns code into highlighted HTML. The core build of highlight.js starts without languages, so
 * each one has to be registered before its first use.
 */
import highlighter from 'highlight.js/lib/core'
import json from 'highlight.js/lib/languages/json'
import xml from 'highlight.js/lib/languages/xml'
import 'highlight.js/styles/vs2015.css'

highlighter.registerLanguage('json', json)
highlighter.registerLanguage('xml', xml)

export const highlight = (code: string, language: string) => highlighter.highlight(code, { language }).value
