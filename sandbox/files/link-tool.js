// Stands for the link tool: it shows what the bookmark handed over.
{
  const box = document.createElement('output')
  box.style.cssText =
    'position:fixed;top:16px;right:16px;z-index:99999;padding:16px;background:#fff;border:1px solid;white-space:pre'
  box.textContent = ['_HOST', '_TRACK', '_ISVT'].map((name) => `${name}: ${window[name]}`).join('\n')
  document.body.append(box)
}
