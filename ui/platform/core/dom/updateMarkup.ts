/** What the page and its user change: whether the keyboard reaches something, and whether it is open. */
const STATE = ['tabindex', 'open'];

/**
 * Gives an element new content, and leaves alone what is the same in both: selected words stay
 * selected, and what was scrolled stays where it is. An element with an id keeps what its owner has
 * drawn in it.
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

/** Whether the node could take over what the other one has. */
function updateNode(current: Node, next: Node) {
  if (current.isEqualNode(next)) return true;
  if (current instanceof Text && next instanceof Text) {
    // Replacing the whole would end a selection in it.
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
