/**
 * Safari on a Mac doesn't focus a button that is clicked, but what lies around it. What the button opens
 * would then have nothing to give the focus back to.
 */
export function focusClickedButtons() {
  let isFocusKept = false;
  window.addEventListener('mousedown', ({ defaultPrevented }) => {
    isFocusKept = defaultPrevented;
  });
  // Before the button acts.
  window.addEventListener('click', focusClicked, { capture: true });

  function focusClicked({ target, detail }: MouseEvent) {
    // A click by keys or by a script counts none.
    if (isFocusKept || !detail || !(target instanceof Element)) return;
    const button = target.closest<HTMLElement>('button, [role=button]');
    const focused = document.activeElement;
    if (button !== focused && focused?.contains(button)) button?.focus({ preventScroll: true });
  }
}
