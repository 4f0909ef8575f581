/*
 * Runs the global panel in a browser page, through the public functions of `GlobalPanel` and
 * through user events. Before each test a small page is built with a button, a text field and the
 * two containers for panels. The panel service outlives a test, so both containers are closed
 * afterwards. Most checks go by role and accessible name, for which a hidden panel doesn't count
 * as shown. Closing does nothing while a panel slides out, so tests call `settle` where a panel
 * may still be on its way.
 */
import { User } from '@tovu/runtime';
import { type ReactNode, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { RUNTIME_EVENTS, RuntimeEvents } from '../../core/events/RuntimeEvents';
import { MenuStateService } from '../../core/navigation/MenuStateService';
import { NavigationTabsService } from '../../core/navigation/NavigationTabsService';
import { LeaveGuard } from '../../core/unsavedChanges/LeaveGuard';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { Modal } from '../modals/Modal';
import { Popover } from '../popovers/Popover';
import { PopupService } from '../popups/PopupService';
import { PopupWrapper } from '../popups/PopupWrapper';
import { ViewPopupService } from '../popups/ViewPopupService';
import { GlobalPanel } from './GlobalPanel';

/**
 * The element is shared by the tests; `beforeEach` refills it, while the marks on it must go
 * through the closing of the panels.
 */
const app = document.createElement('div');
app.id = '_app';

beforeEach(() => {
  vi.spyOn(NavigationTabsService, 'rememberPin').mockResolvedValue();
  // With this toggle the company gets the refreshed look; the last test sets a company without it.
  User.set({ company: { id: 1, toggles: ['DOZURURERURER_VISUAL_REFRESH'] } });
  app.innerHTML = `
    <button>Opener</button><input aria-label="Page">
    <div id="_global-panel_portal"></div><div id="_global-panel_portal_collapsible"></div>`;
  document.body.append(app);
  // The panel remembers which element had the focus when it opened, so each test starts with the
  // focus on a known one.
  find('button', 'Opener').element().focus();
});

afterEach(async () => {
  // Without an id, the flag alone picks the container: false closes the normal panel, true the
  // hidable one. The wait comes first because `close` returns early while either container is
  // still sliding out.
  for (const isHidable of [false, true]) {
    await settle();
    GlobalPanel.close(undefined, isHidable);
  }
  await settle();
  await page.viewport(1280, 800);
  vi.restoreAllMocks();
  User.set({ company: undefined });
});

/**
 * `element()` throws if nothing matches, while `query()` returns null, which makes it fit for
 * checking that a dialog is absent.
 */
const find = (role: 'button' | 'dialog' | 'textbox', name: string) =>
  page.getByRole(role, { name, exact: true }) as unknown as {
    element(): HTMLInputElement;
    query(): HTMLInputElement | null;
  };
const isShown = (name: string) => Boolean(find('dialog', name).query());
const shown = (name: string) => vi.waitFor(() => expect(isShown(name)).toBe(true));
const gone = (name: string) => vi.waitFor(() => expect(isShown(name)).toBe(false));
/** Waits until a panel has slid out, since no other panel can be closed before that. */
const settle = () => vi.waitFor(() => expect(document.querySelector('.m-closing')).toBeNull());
/**
 * Gives the accessible label if there is one, otherwise the text: 'Page' for the field, 'Opener'
 * for the button.
 */
const focused = () => {
  const { activeElement } = document;
  return activeElement?.getAttribute('aria-label') ?? activeElement?.textContent;
};
/**
 * Sorted, so that the expectations don't depend on the order in which the classes were added.
 */
const marks = () => [...app.classList].filter((name) => name.startsWith('m-')).sort();

interface NotesProps {
  name: string;
  side?: 'LEFT' | 'RIGHT';
  children?: ReactNode;
}

/**
 * Keeps the typed text in its own state, so an empty note proves that the content was mounted
 * anew, and a filled one that it was kept.
 */
function Notes({ name, children, ...props }: NotesProps) {
  const [text, setText] = useState('');
  return (
    <GlobalPanel title={name} {...props} isExpandPanelBtnAvailable>
      <input aria-label="Note" value={text} onChange={({ target }) => setText(target.value)} />
      {children}
    </GlobalPanel>
  );
}

const note = () => find('textbox', 'Note').element();
const write = (text: string) => userEvent.fill(note(), text);

test('the next panel begins empty, while one that is opened again keeps what was typed', async () => {
  GlobalPanel.open(<Notes name="First" />, 'first');
  await shown('First');
  await write('half a');
  // The id is that of the open panel, so its content is only rendered again with another title,
  // and the state stays.
  GlobalPanel.open(<Notes name="Renamed" />, 'first');
  await shown('Renamed');
  expect(note().value).toBe('half a');

  GlobalPanel.close('first');
  // The id is the same again, but its panel was closed just before, so this one starts anew.
  GlobalPanel.open(<Notes name="Second" />, 'first');
  await shown('Second');
  expect(note().value).toBe('');
  await write('more');
  GlobalPanel.open(<Notes name="Third" />, 'third');
  await shown('Third');
  expect(note().value).toBe('');
  // The new panel must still be open once the replaced one has slid out.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(isShown('Third')).toBe(true);
});

test('a hidable panel waits while another is open, and comes back as it was', async () => {
  GlobalPanel.open(<Notes name="Checklist" />, 'list', true);
  await shown('Checklist');
  await write('half a');
  await userEvent.click(find('button', 'Widen panel').element());
  expect(marks()).toEqual(['m-shown-expanded-global-panel', 'm-shown-global-panel-right']);

  // Only the normal container gets this panel; the checklist stays mounted in the other one and is
  // hidden.
  GlobalPanel.open(<Notes name="Question" side="LEFT" />, 'question');
  await shown('Question');
  await vi.waitFor(() => expect(GlobalPanel.isCollapsed.value).toBe(true));
  expect(isShown('Checklist')).toBe(false);
  // The marks describe the panel in sight: the checklist's expanded mark is gone, though it is
  // still expanded itself.
  expect(marks()).toEqual(['m-shown-global-panel-left']);
  // Neither container holds this id, so nothing may close.
  GlobalPanel.close('foreign');
  expect(GlobalPanel.panelId.value).toBe('question');

  GlobalPanel.uncollapse();
  await shown('Checklist');
  await gone('Question');
  expect([note().value, GlobalPanel.isCollapsed.value]).toEqual(['half a', false]);
  // The width is state of the mounted panel, so it comes back together with the text.
  expect(marks()).toEqual(['m-shown-expanded-global-panel', 'm-shown-global-panel-right']);
  expect(document.activeElement?.closest('[role=dialog]')).toBe(
    find('dialog', 'Checklist').element(),
  );
  await userEvent.click(find('button', 'Narrow panel').element());
  expect(marks()).toEqual(['m-shown-global-panel-right']);

  // 'Question' may still be sliding out, and Escape would then close nothing.
  await settle();
  await userEvent.keyboard('{Escape}');
  await gone('Checklist');
  // The checklist still knows its opener from before it was hidden, so the focus returns there and
  // not into 'Question'.
  expect([GlobalPanel.hidablePanelId.value, focused(), marks()]).toEqual([null, 'Opener', []]);
});

test('a hidable panel that is opened while its predecessor is hidden comes in sight', async () => {
  GlobalPanel.open(<Notes name="First" />, 'list', true);
  await shown('First');
  await write('old');
  GlobalPanel.open(<Notes name="Question" />);
  await vi.waitFor(() => expect(GlobalPanel.isCollapsed.value).toBe(true));
  // In contrast to a panel in sight, a hidden one isn't continued under the same id: the note
  // below is empty.
  GlobalPanel.open(<Notes name="Second" />, 'list', true);
  await shown('Second');
  await gone('Question');
  expect([note().value, GlobalPanel.isCollapsed.value]).toEqual(['', false]);
  // The button for the width comes first in the header, and it gets the focus when the panel
  // opens.
  expect(focused()).toBe('Widen panel');
});

test('the focus goes back once, and not from where somebody types', async () => {
  GlobalPanel.open(<Notes name="First" />);
  await shown('First');
  await userEvent.click(find('button', 'Close').element());
  expect(focused()).toBe('Opener');
  // Moves the focus on while the panel slides out; the end of the slide must not pull it back to
  // the opener.
  find('textbox', 'Page').element().focus();
  await gone('First');
  await settle();
  expect(focused()).toBe('Page');

  GlobalPanel.open(<Notes name="Second" />);
  await shown('Second');
  // This panel was opened with the focus on 'Page'. The focus has left the panel before it closes,
  // so it must stay on 'Opener' instead of returning to 'Page'.
  find('button', 'Opener').element().focus();
  GlobalPanel.close();
  await gone('Second');
  await settle();
  expect(focused()).toBe('Opener');
  expect(document.querySelector('[data-last-focused]')).toBeNull();
});

test('Escape is the panel’s while it holds the focus, after what is open in it', async () => {
  GlobalPanel.open(
    <Notes name="First">
      <Popover label="More">Options</Popover>
    </Notes>,
  );
  await shown('First');
  // Tries Escape from a field outside the panel, and with nothing focused, where the body is the
  // active element. The panel must stay open in both cases.
  for (const place of [find('textbox', 'Page').element(), document.body]) {
    if (place === document.body) find('textbox', 'Page').element().blur();
    else place.focus();
    await userEvent.keyboard('{Escape}');
    expect(GlobalPanel.panelId.value).not.toBeNull();
  }
  // The first Escape belongs to the popover inside the panel, and only the next one closes the
  // panel itself.
  await userEvent.click(find('button', 'More').element());
  await expect.element(page.getByText('Options')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByText('Options')).not.toBeInTheDocument();
  expect(GlobalPanel.panelId.value).not.toBeNull();
  note().focus();
  await userEvent.keyboard('{Escape}');
  expect(GlobalPanel.panelId.value).toBeNull();
});

test('Escape brings what has the focus out from under the panel', async () => {
  GlobalPanel.open(<Notes name="First" />);
  await shown('First');
  await settle();
  const field = find('textbox', 'Page').element();
  // Puts the field at the lower right, where the panel will lie on top of it.
  field.style.cssText = 'position: fixed; right: 40px; bottom: 40px';
  // The panel slides in until it covers the field.
  const { left, top } = field.getBoundingClientRect();
  // Looks one pixel inside the field's corner. Once another element is found there, the panel
  // covers the field.
  await vi.waitFor(() => expect(document.elementFromPoint(left + 1, top + 1)).not.toBe(field));
  field.focus();
  // The focus is outside the panel, which elsewhere leaves it open, but here the focused field is
  // covered, so Escape closes the panel. The focus then stays in the field.
  await userEvent.keyboard('{Escape}');
  await gone('First');
  expect(focused()).toBe('Page');
});

test('an opened panel closes the menu, and the menu a panel on its side that is in sight', async () => {
  MenuStateService.changeOpenStatus(true);
  GlobalPanel.open(<Notes name="First" side="LEFT" />, 'first', true);
  expect(MenuStateService.isMenuOpened).toBe(false);
  await shown('First');
  // Once hidden, the panel no longer competes with the menu for the left side, so opening the menu
  // must leave it mounted.
  GlobalPanel.collapse();
  await vi.waitFor(() => expect(GlobalPanel.isCollapsed.value).toBe(true));
  MenuStateService.changeOpenStatus(true);
  expect(GlobalPanel.hidablePanelId.value).toBe('first');
  MenuStateService.changeOpenStatus(false);
  GlobalPanel.uncollapse();
  // Now the panel is in sight on the left again, and the same call closes it.
  MenuStateService.changeOpenStatus(true);
  expect(GlobalPanel.hidablePanelId.value).toBeNull();
});

test('a pinned menu opens again once no panel needs its room', async () => {
  MenuStateService.changePinStatus(true);
  GlobalPanel.open(<Notes name="First" />, 'first', true);
  await shown('First');
  GlobalPanel.open(<Notes name="Second" />, 'second');
  await shown('Second');
  expect(MenuStateService.isMenuOpened).toBe(false);
  // 'First' slides out when 'Second' replaces it, and `close` would be ignored until that has
  // ended.
  await settle();
  GlobalPanel.close('second');
  await gone('Second');
  // 'First' is still mounted but hidden, so it takes no room and doesn't keep the pinned menu
  // closed.
  expect(MenuStateService.isMenuOpened).toBe(true);
  // The menu service outlives the test, so the pin has to be taken back here.
  MenuStateService.changePinStatus(false);
});

test('on phones a press beside the panel closes it; a hidden one hears nothing', async () => {
  await page.viewport(390, 800);
  const onClose = vi.fn();
  // Wraps the real function, so the panel does collapse while the calls are counted.
  const onCollapse = vi.fn(GlobalPanel.collapse);
  GlobalPanel.open(
    <GlobalPanel title="List" isCollapsible onCollapse={onCollapse} className="below" />,
    'list',
    true,
  );
  await shown('List');
  // Sends the event straight to the button, so it arrives even if the panel covers the button on
  // the narrow screen.
  const press = () =>
    find('button', 'Opener')
      .element()
      .dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  press();
  await vi.waitFor(() => expect(GlobalPanel.isCollapsed.value).toBe(true));
  press();
  // The second press came while the panel was hidden, so the count must still be one.
  expect(onCollapse).toHaveBeenCalledOnce();
  // The mock replaces the default closing, so this panel remains open until `afterEach` closes it.
  GlobalPanel.open(<GlobalPanel title="Question" onClose={onClose} />);
  await shown('Question');
  press();
  expect(onClose).toHaveBeenCalledOnce();
});

test('the page asks about what is unsaved in the panel, which goes with the application alone', async () => {
  // Answers the question at once as if the user had agreed to leave.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation(({ onOk }) => onOk());
  GlobalPanel.open(
    <GlobalPanel title="Question">
      <FormControl>
        <TextInputControl name="text" label="Text" value="" />
      </FormControl>
    </GlobalPanel>,
  );
  await shown('Question');
  await userEvent.fill(find('textbox', 'Text').element(), 'May I?');
  await LeaveGuard.leavePage();
  expect(ask).toHaveBeenCalledOnce();
  // Leaving a page doesn't end the panel; only the event that the application is destroyed does.
  expect(isShown('Question')).toBe(true);
  RuntimeEvents.publish(RUNTIME_EVENTS.APP_DESTROY);
  await gone('Question');
});

/**
 * Adds the containers for popups and popovers beside the app element. `beforeEach` doesn't clear
 * them, so each caller removes them at its end.
 */
function addPortals() {
  const portals = document.createElement('div');
  portals.innerHTML = '<div id="_popup_portal"></div><div id="_popover_portal"></div>';
  document.body.append(portals);
  return portals;
}

test('what was opened in the panel doesn’t keep the focus from going back', async () => {
  const portals = addPortals();
  const open = async (onSend: () => void) => {
    GlobalPanel.open(
      <GlobalPanel title="Question">
        <Popover label="More">Options</Popover>
        <StyledButton label="Send" onClick={onSend} />
      </GlobalPanel>,
    );
    await shown('Question');
  };
  const thank = () => Modal.success({ content: 'Thank you' });
  const backAtOpener = () => vi.waitFor(() => expect(focused()).toBe('Opener'));
  await open(() => {});
  await userEvent.click(find('button', 'More').element());
  await expect.element(page.getByText('Options')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByText('Options')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  await gone('Question');
  await backAtOpener();

  // The modal opens before the panel closes and outlasts it. The focus is expected at the opener
  // only after the modal has been confirmed too.
  await open(() => {
    thank();
    GlobalPanel.close();
  });
  await userEvent.click(find('button', 'Send').element());
  await gone('Question');
  await userEvent.click(find('button', 'OK').element());
  await backAtOpener();
  portals.remove();
});

test('on phones, what a panel above the popups has opened can be used', async () => {
  await page.viewport(390, 800);
  const portals = addPortals();
  GlobalPanel.open(
    <GlobalPanel title="Feedback" isAbovePopup>
      <Popover label="More">Options</Popover>
    </GlobalPanel>,
    'feedback',
  );
  await shown('Feedback');
  await userEvent.click(find('button', 'More').element());
  // On phones a press beside the panel closes it, but one in a popover that the panel has opened
  // must not count as such.
  await userEvent.click(page.getByText('Options'));
  expect(GlobalPanel.panelId.value).toBe('feedback');
  portals.remove();
});

test('above a popup, a panel is used without closing that', async () => {
  const portals = addPortals();
  ViewPopupService.showPopup({
    id: 'report',
    isCloseOnOutsideClick: true,
    componentElement: (
      <PopupWrapper width="xxlwide">
        <PopupWrapper.Header title="Report" />
      </PopupWrapper>
    ),
  });
  await shown('Report');
  GlobalPanel.open(
    <GlobalPanel title="Feedback" isAbovePopup>
      <Popover label="More">Options</Popover>
    </GlobalPanel>,
  );
  await shown('Feedback');
  await userEvent.click(page.getByRole('button', { name: 'More' }));
  await userEvent.click(page.getByText('Options'));
  await userEvent.click(page.getByRole('heading', { name: 'Feedback' }));
  expect(isShown('Report')).toBe(true);
  PopupService.closeById('report');
  await gone('Report');
  portals.remove();
});

test('companies with the older look get no overlay, and nothing slides', async () => {
  User.set({ company: { id: 1, toggles: [] } });
  GlobalPanel.open(<Notes name="First" />);
  await shown('First');
  expect(document.querySelector('.c-global-panel__overlay')).toBeNull();
  GlobalPanel.close();
  // Without a slide there is nothing to wait for: a single microtask later the panel must be out
  // of the document.
  await Promise.resolve();
  expect(document.querySelector('.c-global-panel')).toBeNull();
});
