/** Normalizes the spaces in the styles of all spans, which differ between browsers and editors. */
export function normalizeEditorHtml(html: string) {
  // Parses the markup in a template, where no script runs, and no picture loads.
  const template = document.createElement('template');
  template.innerHTML = html;
  for (const span of template.content.querySelectorAll('span[style]')) {
    const style = span.getAttribute('style');
    if (style) span.setAttribute('style', spaceOut(style));
  }
  return template.innerHTML;
}

const spaceOut = (style: string) => style.replace(/([:;])(?=\S)/g, '$1 ').replace(/;?$/, ';');
