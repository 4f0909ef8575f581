/*
 * Checks how the focus moves through a list of buttons, and that focusing an element doesn't
 * scroll the container around it. Both need a real document, whose active element is the result to
 * look at.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { focusWithoutScroll } from '../scrolling/focusWithoutScroll';
import { Device } from '../shell/Device';
import { focusNextInList, focusPrevInList } from './focusInList';

beforeEach(() => {
  document.body.innerHTML = '';
});

test('the focus goes round a list; from outside it enters forwards only', () => {
  document.body.innerHTML = '<button>a</button><button>b</button><button>c</button>';
  const items = [...document.querySelectorAll('button')];
  // Returns the text of the focused element and notes when the key event wasn't prevented, so that
  // one string shows both outcomes.
  const press = (move: typeof focusNextInList) => {
    const event = { preventDefault: vi.fn(), stopPropagation: vi.fn() };
    move(event, items);
    const isTaken = event.preventDefault.mock.calls.length > 0;
    return `${document.activeElement?.textContent}${isTaken ? '' : ' (left alone)'}`;
  };
  // Nothing in the list has the focus yet, so the active element is the body, whose text is that
  // of all three buttons.
  expect(press(focusPrevInList)).toBe('abc (left alone)');
  // Forwards from outside, the index -1 becomes 0, which is "a". Backwards from there, `at(-1)`
  // gives "c", and forwards again 3 % 3 leads back to "a".
  const steps = [focusNextInList, focusPrevInList, focusNextInList, focusNextInList];
  expect(steps.map(press)).toEqual(['a', 'c', 'a', 'b']);
});

test.each([false, true])(
  'focusing leaves the scroll positions alone (Safari: %s)',
  async (safari) => {
    vi.spyOn(Device, 'safari', 'get').mockReturnValue(safari);
    document.body.innerHTML = `
    <div style="height: 100px; overflow: auto"><p style="height: 1000px"></p><input></div>`;
    const [scroller, input] = document.querySelectorAll<HTMLElement>('div, input');
    if (!scroller) throw new Error('No scroller');
    scroller.scrollTop = 40;
    focusWithoutScroll(input);
    // With Safari the focus comes only after the call has returned, hence the wait that follows.
    expect(document.activeElement === input).toBe(!safari);
    await vi.waitFor(() => expect(document.activeElement).toBe(input));
    // Leaves time for a late scroll, which would otherwise go unnoticed.
    await new Promise((resolve) => setTimeout(resolve, 50));
    expect(scroller.scrollTop).toBe(40);
  },
);
