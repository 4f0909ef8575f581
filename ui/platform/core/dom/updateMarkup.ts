/** Attributes that stay when new markup lacks them, since the page and the user change them. */
const STATE = ['tabindex', 'open'];

/**
 * Replaces an element's content, but leaves alone what stays the same, so that selected text stays selected,
 * and scroll positions are kept. Elements with an id keep their content, which components have rendered.
 */
export function updateMarkup(element: Element, markup: string) {
  const template = document.createElement('template');
  template.innerHTML = markup;
  updateChildren(element, template.content);
}

function updateChildren(parent: Element, wanted: Node) {
  const present = [...parent.childNodes];
  const next = [...wanted.childNodes];
  next.forEach((node, index) => {
    const current = present[index];
    if (!current) parent.append(node);
    else if (!updateNode(current, node)) current.replaceWith(node);
  });
  for (const surplus of present.slice(next.length)) surplus.remove();
}

/** Updates the node in place. Returns false when it has to be replaced. */
function updateNode(current: Node, next: Node) {
  if (current.isEqualNode(next)) return true;
  if (current instanceof Text && next instanceof Text) {
    // Appends only the new text, since replacing the whole text would end a selection in it.
    if (next.data.startsWith(current.data)) current.appendData(next.data.slice(current.length));
    else current.data = next.data;
    return true;
  }
  if (!(current instanceof Element && next instanceof Element) || !isAlike(current, next)) {
    return false;
  }
  if (!current.id) updateChildren(current, next);
  return true;
}

function isAlike(current: Element, next: Element) {
  const names = new Set([...current.getAttributeNames(), ...next.getAttributeNames()]);
  const isSame = (name: string) => current.getAttribute(name) === next.getAttribute(name);
  return (
    current.localName === next.localName &&
    [...names].every((name) => isSame(name) || (STATE.includes(name) && !next.hasAttribute(name)))
  );
}
