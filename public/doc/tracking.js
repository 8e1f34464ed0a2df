/* global mermaid, document */
// The two classes are those of an editor's preview.
const isDark = document.body.matches('.vscode-dark, .vscode-high-contrast')
mermaid.initialize({ startOnLoad: true, theme: isDark ? 'dark' : 'default' })
