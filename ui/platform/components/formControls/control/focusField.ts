/*
 * Brings a field into view inside its scrolling container, then focuses it, skipping the scroll
 * when the whole field is already visible.
 */
import { isShown, reveal } from '../../../core/dom/reveal';
import { getScrollParent } from '../../../core/scrolling/getScrollParent';
import { Scroll } from '../../../core/scrolling/Scroll';

/** Scrolls to a field and its label, and focuses it. Does nothing if the field can't be made visible. */
export async function focusField(input: unknown) {
  if (!(input instanceof HTMLElement)) return;
  if (!isShown(input) && !(await reveal(input))) return;
  const field = input.closest<HTMLElement>('.c-form-control') ?? input;
  const container = getScrollParent(input);
  try {
    if (!isInView(field, container)) {
      await new Scroll(container).toElement(field, { easing: 'easeInCubic', duration: 500 });
    }
    // Focusing before the scroll has ended would make the browser jump to the input at once.
    input.focus();
  } catch (error) {
    console.error(error);
  }
}

function isInView(field: HTMLElement, container: HTMLElement) {
  const { top, bottom } = field.getBoundingClientRect();
  // In a container from 100 to 400, a field from 380 to 420 is out of view, even if the window is
  // taller.
  const view = container === document.body ? undefined : container.getBoundingClientRect();
  return (
    top >= Math.max(0, view?.top ?? 0) &&
    bottom <= Math.min(window.innerHeight, view?.bottom ?? window.innerHeight)
  );
}
