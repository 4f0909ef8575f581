/** The markup with the styles of its spans written one way, as browsers and editors space them differently. */
export function normalizeEditorHtml(html: string) {
  // The content of a template is inert: no script runs, and no picture loads.
  const template = document.createElement('template');
  template.innerHTML = html;
  for (const span of template.content.querySelectorAll('span[style]')) {
    const style = span.getAttribute('style');
    if (style) span.setAttribute('style', spaceOut(style));
  }
  return template.innerHTML;
}

const spaceOut = (style: string) => style.replace(/([:;])(?=\S)/g, '$1 ').replace(/;?$/, ';');
