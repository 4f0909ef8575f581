/*
 * Checks popups from the outside, in a real browser page: their order, focus, keys, closing,
 * unsaved changes, failures and classic markup. The tests open popups through PopupService and
 * then look at the page, at the list of open popups or at callbacks. Most of them use the helper
 * that opens a popup and waits for its button to have the focus, so that the keys and clicks that
 * follow reach a popup that is ready.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../../core/events/RuntimeEvents';
import { DirtyStateService } from '../../../core/unsavedChanges/DirtyStateService';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { listPopups, setUpPopupPage } from '../fakePage';
import { PopupService } from '../PopupService';
import type { PopupFactory } from './GenericPopup';
import { isPopupVisible } from './openPopups';

setUpPopupPage();

/** Opens a popup with one button, whose label is the popup's id. */
async function open(id: string, configure?: PopupFactory) {
  PopupService.openPopup((popup) => {
    popup.setId(id);
    popup.setContent(<button type="button">{id}</button>);
    // Runs last, so that a test can replace the content. New content still needs a button named
    // after the id, or the wait below fails.
    configure?.(popup);
  });
  await expect.element(page.getByRole('button', { name: id })).toHaveFocus();
}

const getZIndex = (id: string) => document.getElementById(id)?.style.zIndex;

test('each popup lies above the one before, and moves up when it is shown again', async () => {
  const onAfterClose = vi.fn();
  await open('timesheet', (popup) => popup.setOnAfterClose(onAfterClose));
  await open('note');
  const element = document.getElementById('timesheet');
  // The second popup gets the next higher number. Opening the first one again swaps the two, and
  // closing the lower one moves the other back down to 10009.
  expect([getZIndex('timesheet'), getZIndex('note')]).toEqual(['10009', '10010']);

  await open('timesheet');
  expect([getZIndex('timesheet'), getZIndex('note')]).toEqual(['10010', '10009']);
  expect(document.getElementById('timesheet')).toBe(element);
  PopupService.closeById('note');
  expect(getZIndex('timesheet')).toBe('10009');
  PopupService.closeById('timesheet');
  // The second opening made a new popup without this callback, which took over the id and the
  // element. Neither the takeover nor the closing may call the callback of the replaced popup.
  expect(onAfterClose).not.toHaveBeenCalled();
});

test('popups without an id get one each', () => {
  const before = new Set(listPopups());
  PopupService.openPopup((popup) => popup.setContent('One'));
  PopupService.openPopup((popup) => popup.setContent('Two'));
  const ids = listPopups().filter((id) => !before.has(id));
  // Comparing with a list of two values checks the number of new ids as well as their form.
  expect(ids.map((id) => /^popup-\d+$/.test(id))).toEqual([true, true]);
});

test.each([
  ['nothing', undefined, true],
  ['false', false, false],
  ['a promise of nothing', Promise.resolve(), true],
  ['a promise of false', Promise.resolve(false), false],
  ['a promise that fails', () => Promise.reject('dirty_check'), false],
])('asked before it closes, %s is the answer', async (_name, answer, closes) => {
  const onAfterClose = vi.fn();
  await open('form', (popup) => {
    // The rejection stands in the table as a function, since a promise that is rejected while the
    // table is built would have no handler until its test runs.
    popup.setOnBeforeClose(typeof answer === 'function' ? answer : () => answer);
    popup.setOnAfterClose(onAfterClose);
  });
  await userEvent.keyboard('{Escape}');
  // Asks a second time. If Escape has closed the popup, this must not run the callback again or
  // change the reason, which stays BY_ESC.
  PopupService.closeById('form');
  // Gives an answer that is a promise time to settle before the popups are listed.
  await Promise.resolve();
  await Promise.resolve();
  expect(listPopups()).toEqual(closes ? [] : ['form']);
  expect(onAfterClose).toHaveBeenCalledTimes(closes ? 1 : 0);
  if (closes) expect(onAfterClose).toHaveBeenCalledWith({ closeReason: 'BY_ESC' });
});

test('a press outside closes the popup on top, and no other', async () => {
  const closeOutside: PopupFactory = (popup) => popup.setIsCloseOnOutsideClick(true);
  await open('below', closeOutside);
  await open('above', closeOutside);
  // Opened again, the popup "below" moves to the top, so that the click outside closes only this popup.
  await open('below', closeOutside);
  await userEvent.click(document.body, { position: { x: 5, y: 5 } });
  expect(listPopups()).toEqual(['above']);
  await expect.element(page.getByRole('button', { name: 'above' })).toHaveFocus();

  await open('question', (popup) => popup.setIsModal(true));
  // The dialog on top doesn't close on an outside click, and the popup below, which would, must
  // not react in its place.
  await userEvent.click(document.body, { position: { x: 5, y: 5 } });
  expect(listPopups()).toEqual(['above', 'question']);
  await expect.element(page.getByRole('button', { name: 'question' })).toHaveFocus();
});

test('the page knows what is open above it', async () => {
  const getClasses = () => [...document.body.classList].filter((name) => name.endsWith('-visible'));
  await open('form');
  await open('question', (popup) => popup.setIsModal(true));
  // The order counts in this comparison, and the class list keeps the order in which the classes
  // were added.
  expect(getClasses()).toEqual(['dialog-visible', 'popup-visible', 'modal-visible']);
  PopupService.hideById('form');
  // The hidden form no longer counts as a visible popup, but the modal dialog alone is enough to
  // keep dialog-visible.
  expect(getClasses()).toEqual(['dialog-visible', 'modal-visible']);
  expect(isPopupVisible()).toBe(false);
  PopupService.closeById('question');
  // The form is still open here but hidden, so it sets none of these classes.
  expect(getClasses()).toEqual([]);
});

test('popups of the global panel stay until the application ends', async () => {
  const refuse = () => false;
  await open('chat', (popup) => {
    popup.setIsInGlobalPanel(true);
    popup.setOnBeforeClose(refuse);
  });
  await open('form', (popup) => popup.setOnBeforeClose(refuse));
  // Closing all popups is forced, so the refusal of the form has no effect. The chat stays only
  // because it belongs to the global panel, and the end of the application closes it in spite of
  // its own refusal.
  PopupService.closeAll();
  expect(listPopups()).toEqual(['chat']);
  RuntimeEvents.publish(RUNTIME_EVENTS.APP_DESTROY);
  expect(listPopups()).toEqual([]);
});

test('the focus comes back to where it was, popup by popup', async () => {
  const screen = await render(
    <button type="button" onClick={() => open('form')}>
      Edit
    </button>,
  );
  const edit = screen.getByRole('button', { name: 'Edit' });
  await edit.click();
  await expect.element(page.getByRole('button', { name: 'form' })).toHaveFocus();
  await open('first', (popup) =>
    popup.setContent(
      <>
        <button type="button">first</button>
        <input aria-label="Reason" />
      </>,
    ),
  );
  // Moves the focus off the first button, so that the test can tell a real return from the
  // default, which is the first element that takes the focus.
  await page.getByRole('textbox', { name: 'Reason' }).click();
  await open('second');
  PopupService.closeById('second');
  await expect.element(page.getByRole('textbox', { name: 'Reason' })).toHaveFocus();
  // A popup that closes below the top one leaves the focus where the user is typing.
  PopupService.closeById('form');
  await expect.element(page.getByRole('textbox', { name: 'Reason' })).toHaveFocus();
  // The form that was opened from the page is gone by now, so the focus goes past it to the button
  // that opened it.
  PopupService.closeById('first');
  await expect.element(edit).toHaveFocus();
});

test('after a save, what follows its button has the focus, as the button is off', async () => {
  // Save has a neighbour on each side, which shows that the focus goes forward to More and not
  // back to Edit.
  const toolbar = (isSaved: boolean) => (
    <div>
      <button type="button">Edit</button>
      <button type="button" disabled={isSaved}>
        Save
      </button>
      <button type="button">More</button>
    </div>
  );
  const screen = await render(toolbar(false));
  // Save must have the focus before the popup opens, since the element focused at that moment is
  // the one that gets it back.
  (screen.getByRole('button', { name: 'Save' }).element() as HTMLElement).focus();
  await open('done');
  await screen.rerender(toolbar(true));
  PopupService.closeById('done');
  await expect.element(screen.getByRole('button', { name: 'More' })).toHaveFocus();
});

test('Tab stays in the dialog, both ways round', async () => {
  await open('period', (popup) =>
    popup.setContent(
      <div role="dialog" aria-label="Pay period">
        <button type="button">period</button>
        <input aria-label="Start" />
        <input aria-label="End" />
      </div>,
    ),
  );
  // The focus starts on the first stop, so going backwards wraps to End, and Tab from there wraps
  // to the first stop again.
  await userEvent.tab({ shift: true });
  await expect.element(page.getByRole('textbox', { name: 'End' })).toHaveFocus();
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'period' })).toHaveFocus();
});

test('Tab stays in a dialog that ends in a choice', async () => {
  await open('repeat', (popup) =>
    popup.setContent(
      <div role="dialog" aria-label="Repeat">
        <button type="button">repeat</button>
        <label>
          <input type="radio" name="days" defaultChecked /> Weekly
        </label>
        <label>
          <input type="radio" name="days" /> Monthly
        </label>
      </div>,
    ),
  );
  const weekly = page.getByRole('radio', { name: 'Weekly' });
  // Monthly is no stop while Weekly is selected, so the stops are the button and Weekly. If
  // Monthly counted as the last one, Tab on Weekly would not wrap and the focus could leave the
  // dialog.
  await userEvent.tab({ shift: true });
  await expect.element(weekly).toHaveFocus();
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'repeat' })).toHaveFocus();
});

test.each(['disabled', 'removed'])(
  'Tab goes on in the dialog when the pressed button is %s',
  async (fate) => {
    function Upload() {
      const [isDone, setIsDone] = useState(false);
      return (
        <div role="dialog" aria-label="Files">
          <button type="button">files</button>
          {(fate === 'disabled' || !isDone) && (
            <button type="button" disabled={isDone} onClick={() => setIsDone(true)}>
              Upload
            </button>
          )}
        </div>
      );
    }
    // Gives Tab a target outside the dialog, to which the focus could escape.
    await render(<button type="button">On the page</button>);
    await open('files', (popup) => popup.setContent(<Upload />));
    await page.getByRole('button', { name: 'Upload' }).click();
    // The browser moves the focus to the body once the button is off or gone, and the key has to
    // come after that.
    await vi.waitFor(() => expect(document.activeElement).toBe(document.body));
    // No stop follows the place of the lost button, so the search wraps to the first one.
    await userEvent.tab();
    await expect.element(page.getByRole('button', { name: 'files' })).toHaveFocus();
  },
);

function Form({ name }: { name: string }) {
  // The initializer registers one plugin when the form is mounted, and later renderings reuse it.
  const [plugin] = useState(() => DirtyStateService.registerPlugin());
  return (
    <button type="button" onClick={() => plugin.setDirty(true)}>
      {name}
    </button>
  );
}

test('each popup takes its own unsaved changes along', async () => {
  await open('below', (popup) => popup.setContent(<Form name="below" />));
  await open('above', (popup) => popup.setContent(<Form name="above" />));
  await page.getByRole('button', { name: 'above' }).click();
  PopupService.closeById('below');
  // Only the upper form was changed, so closing the clean one below must not take its changes
  // away. They go with their own popup.
  expect(DirtyStateService.isLatestDirty).toBe(true);
  PopupService.closeById('above');
  expect(DirtyStateService.isDirty).toBe(false);
});

test('a popup below another is asked about its own changes, also when it takes its time', async () => {
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
  // Answers at once, like a user who chooses to stay.
  ask.mockImplementation(({ onCancel }) => onCancel());
  await open('below', (popup) => {
    popup.setContent(<Form name="below" />);
    popup.setOnBeforeClose(async () => {
      // The question comes only after closeById has returned. By then the popup on top is still
      // the clean one, so the guard has to remember which popup is closing.
      await new Promise((resolve) => setTimeout(resolve));
      await LeaveGuard.leavePopup();
    });
  });
  await page.getByRole('button', { name: 'below' }).click();
  await open('above');
  PopupService.closeById('below');
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  expect(listPopups()).toEqual(['below', 'above']);
  ask.mockRestore();
});

test('content that cannot be drawn leaves a way out, and the id usable', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // Answers requests with an empty response, so that none leaves the page.
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  const Broken = () => {
    throw new Error('no entries');
  };
  PopupService.openPopup((popup) => {
    popup.setId('report');
    popup.setContent(<Broken />);
  });
  // The failure has to be on the page before the id is used again, as only then does the next
  // popup have an error to clear away.
  await expect.element(page.getByRole('alert')).toBeVisible();
  await open('report');
  PopupService.openPopup((popup) => {
    popup.setId('report');
    popup.setContent(<Broken />);
  });
  await page.getByRole('button', { name: 'Close' }).click();
  expect(listPopups()).toEqual([]);
  vi.restoreAllMocks();
});

test('an older page shows its own markup, without what could do harm', async () => {
  // Hides the helper of the same name within this test, and returns the popup's element without
  // waiting for its content.
  const open = (text: string) => {
    const legacy = PopupService.openLegacyPopup((popup) => {
      popup.setId('legacy');
      popup.setContextClassName('wide');
      popup.setContent(`<a href="/ta/help">${text}</a><img src="x" onerror="alert(1)">`);
    });
    return legacy?.ref();
  };
  const element = open('Help');
  expect(element?.querySelector('#_popup')?.className).toBe('messaging wide active');
  // The frame is there at once, but the text may have to wait until the sanitizer is loaded. The
  // check for the handler comes after this wait, since it would pass on an empty popup.
  await expect.element(page.getByText('Help')).toBeVisible();
  expect(element?.innerHTML).not.toContain('onerror');
  // The popup's elements exist at once, since classic pages look for them right after it opens.
  expect(open('More help')?.querySelector('._copy')?.textContent).toBe('More help');
});

test.each([
  ['a modal dialog', true, 150],
  ['another popup on a wide window', false, 0],
])('%s is gone after its time', async (_name, isModal, delay) => {
  // The clock is replaced before the popup opens, so that the timers of opening and closing both
  // run on the fake one.
  vi.useFakeTimers();
  PopupService.openPopup((popup) => {
    popup.setId('leaving');
    popup.setIsModal(isModal);
    popup.setContent('Saved');
  });
  PopupService.closeById('leaving');
  const element = document.getElementById('leaving');
  // A popup without a delay has already left the page, so the missing element counts as false,
  // which matches a delay of 0.
  expect(Boolean(element?.matches('.destroying'))).toBe(delay > 0);
  vi.advanceTimersByTime(delay);
  expect(document.getElementById('leaving')).toBeNull();
  vi.useRealTimers();
});
