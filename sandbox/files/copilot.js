/** Plays the assistant: shows the page tools that the application hands over, and calls them. */
let tools = []

/**
 * Looks in the tools of the latest `init`; a name that is not among them throws.
 */
const call = (name, given) => tools.find((tool) => tool.name === name).execute(given)

/**
 * Builds a new dialog each time, with the tools known at that moment, so `init` has to come first.
 */
function open(prompt = '') {
  const dialog = document.createElement('dialog')
  dialog.innerHTML = `
    <form>
      <h2>Assistant (played)</h2>
      <p></p>
      <select aria-label="Tool">${tools.map(({ name }) => `<option>${name}</option>`)}</select>
      <textarea aria-label="Arguments" rows="3" cols="50">{ "path": "/brand/dashboard" }</textarea>
      <p><button>Call</button> <button type="button" value="close">Close</button></p>
      <output style="white-space: pre-wrap"></output>
    </form>`
  // Set as text, so markup in a prompt is shown and not run.
  dialog.querySelector('p').textContent = prompt
  dialog.querySelector('[value=close]').onclick = () => dialog.close()
  // Closing by the Escape key ends here too, so no dialog stays behind in the page.
  dialog.onclose = () => dialog.remove()
  dialog.querySelector('form').onsubmit = async (event) => {
    event.preventDefault()
    const given = JSON.parse(dialog.querySelector('textarea').value || '{}')
    dialog.querySelector('output').textContent = await call(dialog.querySelector('select').value, given)
  }
  document.body.append(dialog)
  dialog.showModal()
}

window.__qxCopilot = {
  init: (given) => (tools = given.tools),
  // Drops whatever it is given, such as a click event, which would otherwise show up as the
  // prompt.
  open: () => open(),
  triggerWorkflow: open,
  call,
}
