/*
 * Tests of side panels in a real browser, most of them opened through SidePanelService with the
 * sample Filters panel. They cover what a panel shows, what closes it, and who may refuse: the
 * component in the panel through its handle, or the user when a form has unsaved changes. The last
 * tests follow the focus, which returns to the button that opened a popup and can reach a long
 * text by keyboard. Many steps wait for the focus or for visibility first, because the service is
 * called outside React's rendering.
 */
import { type ReactElement, type Ref, useImperativeHandle } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { DirtyStateService } from '../../core/unsavedChanges/DirtyStateService';
import { leaveDialogs } from '../../core/unsavedChanges/leaveDialogs';
import { FormControl } from '../formControls/control/FormControl';
import { TextInputControl } from '../formControls/inputs/TextInputControl';
import { listPopups, setUpPopupPage } from './fakePage';
import { PopupService } from './PopupService';
import { SidePanel } from './SidePanel';
import { SidePanelService } from './SidePanelService';
import { SIDE_PANEL_PORTAL_ID } from './stack/popupConstants';
import type { ShownInPopup } from './ViewPopupService';

setUpPopupPage();

interface FiltersProps extends ShownInPopup {
  title: string;
  /** Returns whether the panel may close. Called as its `componentClose` and its `onBeforeClose`. */
  answer?: () => unknown;
  onNext?: () => void;
  ref?: Ref<object>;
}

function Filters({ title, answer, onNext, close, ref }: FiltersProps) {
  // Offers the same function under both names, so a test can pick the one to be called through
  // `onBeforeCloseCallbackName`.
  useImperativeHandle(ref, () => ({ componentClose: answer, onBeforeClose: answer }));
  // The loose paragraph and the second body are there to be left out, which the first test checks.
  return (
    <SidePanel>
      <SidePanel.Header title={title} onClose={() => close?.()} />
      <p>Stray</p>
      <SidePanel.Body>First body</SidePanel.Body>
      <SidePanel.Body>Second body</SidePanel.Body>
      <SidePanel.Footer>
        {onNext ? (
          <button type="button" onClick={onNext}>
            Next
          </button>
        ) : (
          'Footer'
        )}
      </SidePanel.Footer>
    </SidePanel>
  );
}

const listPanels = () => listPopups(SIDE_PANEL_PORTAL_ID);
/**
 * Presses near the corner of the page, away from the panel.
 */
const pressPage = () => userEvent.click(document.body, { position: { x: 5, y: 5 } });

test('one panel shows at a time, made of one part of each kind', async () => {
  SidePanelService.showSidePanel({ componentElement: <Filters title="Columns" /> });
  SidePanelService.showSidePanel({ componentElement: <Filters title="Filters" /> });
  // Read right after the two calls, without waiting, so the second panel must have replaced the
  // first in the list at once.
  expect(listPanels()).toEqual(['side_panel']);
  const panel = page.getByRole('dialog', { name: 'Filters' });
  // The pattern is anchored at both ends, so the loose paragraph or the second body would make it
  // fail.
  await expect.element(panel).toHaveTextContent(/^FiltersFirst bodyFooter$/);
});

test('a press on the page closes it, unless it is to stay', async () => {
  const onAfterClose = vi.fn();
  const componentElement = <Filters title="Filters" />;
  SidePanelService.showSidePanel({ componentElement, onAfterClose });
  // The focus shows that the panel is mounted and ready before the page is pressed.
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await pressPage();
  expect(onAfterClose).toHaveBeenCalledWith({ closeReason: 'BY_OUTSIDE_CLICK' });

  SidePanelService.showSidePanel({ componentElement, isCloseOnOutsideClick: false });
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  await pressPage();
  expect(listPanels()).toEqual(['side_panel']);
});

// The first row leaves the name of the method to the service's default, and the second names
// another one.
test.each([undefined, 'onBeforeClose'])(
  'what it shows may keep it open (%s)',
  async (onBeforeCloseCallbackName) => {
    // The refusal comes as a promise, so the panel has to wait for the answer and not take the
    // promise itself for a yes.
    const answer = vi.fn(() => Promise.resolve(false));
    const componentElement = <Filters title="Filters" answer={answer} />;
    SidePanelService.showSidePanel({ componentElement, onBeforeCloseCallbackName });
    await page.getByRole('button', { name: 'Close' }).click();
    expect(answer).toHaveBeenCalledWith({ closeReason: 'DEFAULT' });
    expect(listPanels()).toEqual(['side_panel']);
  },
);

test('another panel takes its place only when it agrees, or opens that one itself', async () => {
  // With closing on outside presses turned off, a click on the page's button doesn't ask the panel
  // by itself. The one expected call of `answer` therefore comes from opening the other panel.
  const show = (componentElement: ReactElement) =>
    SidePanelService.showSidePanel({ componentElement, isCloseOnOutsideClick: false });
  const showColumns = () => show(<Filters title="Columns" />);
  const answer = vi.fn(() => Promise.resolve(false));
  const screen = await render(
    <button type="button" onClick={showColumns}>
      Choose columns
    </button>,
  );
  const chooseColumns = screen.getByRole('button', { name: 'Choose columns' });
  const getPanel = (name: string) => page.getByRole('dialog', { name });

  // Next lies inside the panel and the other button on the page, yet both open the same Columns
  // panel. Only the place of the click differs.
  show(<Filters title="Filters" answer={answer} onNext={showColumns} />);
  await expect.element(getPanel('Filters')).toBeVisible();
  await chooseColumns.click();
  expect(answer).toHaveBeenCalledTimes(1);
  await expect.element(getPanel('Filters')).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect.element(getPanel('Columns')).toBeVisible();
  // Still one call, so the panel was replaced from within without being asked, even though it
  // would have refused.
  expect(answer).toHaveBeenCalledTimes(1);

  // The same click on the page now succeeds, which shows that the refusal was what stopped it
  // before.
  answer.mockResolvedValue(true);
  show(<Filters title="Filters" answer={answer} />);
  await expect.element(getPanel('Filters')).toBeVisible();
  await chooseColumns.click();
  await expect.element(getPanel('Columns')).toBeVisible();
});

test('an answer that comes late asks before it takes the place of what is being typed', async () => {
  // Stands in for a user who chooses to stay, without drawing the real question.
  const ask = vi.spyOn(leaveDialogs, 'unsavedChanges').mockImplementation((question) => {
    question.onCancel();
  });
  const form = (
    <FormControl>
      <TextInputControl name="name" label="Name of the filter" />
    </FormControl>
  );
  SidePanelService.showSidePanel({ componentElement: form });
  const name = page.getByLabelText('Name of the filter');
  await name.fill('Late shifts');
  // The form has to count as changed before the next panel is requested, or there would be nothing
  // to ask about.
  await vi.waitFor(() => expect(DirtyStateService.isLatestDirty).toBe(true));
  await expect.element(name).toHaveFocus();
  const showAnswer = () =>
    SidePanelService.showSidePanel({ componentElement: <Filters title="Filters" /> });
  showAnswer();
  await vi.waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  await expect.element(name).toHaveValue('Late shifts');
  // Now the user agrees to leave, so the same request replaces the form.
  ask.mockImplementation(({ onOk }) => onOk());
  showAnswer();
  await expect.element(page.getByRole('dialog', { name: 'Filters' })).toBeVisible();
  // The spy is on a shared object and would otherwise go on answering in later tests.
  ask.mockRestore();
});

test('the focus returns to who asked, also on the page beside it', async () => {
  const ask = () =>
    PopupService.openPopup((popup) => {
      popup.setIsModal(true);
      popup.setContent(<button type="button">Yes</button>);
    });
  const screen = await render(
    <button type="button" onClick={ask}>
      Delete the chart
    </button>,
  );
  const componentElement = <Filters title="Filters" onNext={ask} />;
  // The panel has to stay open when the button on the page is clicked, since the second round
  // needs the Next button inside it.
  SidePanelService.showSidePanel({ componentElement, isCloseOnOutsideClick: false });
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  const next = page.getByRole('button', { name: 'Next' });
  // The same question is asked once from the page and once from the panel. Escape must bring the
  // focus back to the button that was clicked, not always to the panel.
  for (const asker of [screen.getByRole('button', { name: 'Delete the chart' }), next]) {
    await asker.click();
    await expect.element(page.getByRole('button', { name: 'Yes' })).toHaveFocus();
    await userEvent.keyboard('{Escape}');
    await expect.element(asker).toHaveFocus();
  }
});

test('a long text can be read with the keyboard alone', async () => {
  SidePanelService.showSidePanel({
    componentElement: (
      <SidePanel ariaTitle="Rules">
        <SidePanel.Header title="Rules" />
        <SidePanel.Body>
          <p style={{ height: 4000 }}>Agree on your days by Wednesday.</p>
        </SidePanel.Body>
        <SidePanel.Footer />
      </SidePanel>
    ),
  });
  // Starting from the Close button makes the body the next stop, so a single Tab is enough below.
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus();
  const body = document.querySelector('.side-panel-body');
  // The text of 4000 pixels is meant to overflow the body. The tab index that makes it reachable
  // may be set only after the first render, hence the wait.
  await vi.waitFor(() => expect(body).toHaveAttribute('tabindex', '0'));
  await userEvent.tab();
  expect(document.activeElement).toBe(body);
});
