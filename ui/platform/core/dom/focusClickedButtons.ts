/**
 * Focuses clicked buttons in Safari on a Mac, which focuses the element around them instead. A popup that the
 * button opens could otherwise not return the focus to it.
 */
export function focusClickedButtons() {
  let isFocusKept = false;
  window.addEventListener('mousedown', ({ defaultPrevented }) => {
    isFocusKept = defaultPrevented;
  });
  // Captures the click, so that the button has the focus before its own handlers run.
  window.addEventListener('click', focusClicked, { capture: true });

  function focusClicked({ target, detail }: MouseEvent) {
    // Ignores clicks by keyboard or script, whose `detail` is 0.
    if (isFocusKept || !detail || !(target instanceof Element)) return;
    const button = target.closest<HTMLElement>('button, [role=button]');
    const focused = document.activeElement;
    if (button !== focused && focused?.contains(button)) button?.focus({ preventScroll: true });
  }
}
