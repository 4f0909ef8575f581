/*
 * Tests the wizards in a real browser, as focus, keys and measured widths decide much of what they
 * do. Most tests render `Owner`, which sets the width and hands over fresh step objects whenever
 * the wizard asks to navigate. They then compare the selected tab, the focused element and the
 * calls of `onNavigate`. In a narrow wizard the tabs exist only while the list is open, so those
 * tests look at the title button instead.
 */
import { createRef, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PopupBody } from '../popups/PopupBody';
import type { WizardMethods } from './useWizardSteps';
import { LinearWizard, Wizard } from './Wizard';
import type { WizardProps } from './WizardComponent';
import type { WizardStepEntry } from './wizardStepRules';

const logError = vi.spyOn(console, 'error');
// Forgets the calls of earlier tests, so that an error logged there can't satisfy a later check.
beforeEach(() => {
  logError.mockReset();
});
// The body outlives each rendering, so inline styles left on it would reach the next test.
afterEach(() => {
  document.body.removeAttribute('style');
});

/**
 * "Pay" is the first step not completed, so wizards start there. "Check" stays closed in a linear
 * wizard until "Pay" is completed.
 */
const STEPS = [
  { id: 'a', name: 'Name', completed: true },
  { id: 'b', name: 'Job', completed: true },
  { id: 'c', name: 'Pay' },
  { id: 'd', name: 'Check' },
];
/**
 * A name matches in part, so "Name" also finds the tab called "Name: Completed". Locators search
 * anew at each use and can be kept across renderings.
 */
const tab = (name: string) => page.getByRole('tab', { name });
const shown = () => page.getByRole('tab', { selected: true });
const button = (name: string) => page.getByRole('button', { name });

/** Renders a wizard, and passes new step objects at each rendering. */
function Owner({
  kind: Kind = LinearWizard,
  width = 900,
  steps = STEPS,
  ...props
}: Partial<WizardProps> & { kind?: typeof Wizard | typeof LinearWizard; width?: number }) {
  // The number itself isn't used. Changing it renders the owner again while the answer is still
  // pending, so the wizard must cope with new but equal steps. A rejection by the test's own
  // `onNavigate` passes through to the wizard.
  const [, setAsked] = useState(0);
  return (
    <div style={{ width }}>
      <Kind
        {...props}
        steps={steps.map((step) => ({ ...step }))}
        onNavigate={async (...question) => {
          setAsked((count) => count + 1);
          await props.onNavigate?.(...question);
        }}
      />
    </div>
  );
}

test('presses and arrow keys lead through the steps that are open', async () => {
  const onNavigate = vi.fn().mockResolvedValue('');
  await render(<Owner onNavigate={onNavigate} />);
  await expect.element(shown()).toHaveTextContent('Pay');
  await tab('Name: Completed').click();
  await expect.element(shown()).toHaveTextContent('Name');
  await expect.element(shown()).toHaveFocus();
  // At the first step the left arrow has nowhere to go, so the down arrow alone counts and leads
  // to "Job".
  await userEvent.keyboard('{ArrowLeft}{ArrowDown}');
  await expect.element(shown()).toHaveTextContent('Job');
  await userEvent.keyboard('{ArrowRight}');
  await expect.element(shown()).toHaveTextContent('Pay');
  await userEvent.keyboard('{ArrowRight}');
  // `force` presses without waiting for the tab to be enabled, which wouldn't happen here.
  await tab('Check').click({ force: true });
  await expect.element(shown()).toHaveTextContent('Pay');
  // Neither the arrow nor the press towards "Check" asked anything. At "Pay" the last value is
  // false, as no step after it is open.
  expect(onNavigate.mock.calls.map(([{ id }, api]) => [id, api.canNavigateForward])).toEqual([
    ['a', true],
    ['b', true],
    ['c', false],
  ]);
});

test('a refused step is not shown, and the last answer wins', async () => {
  // Holds each question open by the id of its step, so that the test decides the order of the
  // answers.
  const answers = new Map<unknown, PromiseWithResolvers<void>>();
  const onNavigate: WizardProps['onNavigate'] = ({ id }) => {
    const answer = Promise.withResolvers<void>();
    answers.set(id, answer);
    return answer.promise;
  };
  await render(<Owner onNavigate={onNavigate} />);
  await tab('Name').click();
  await tab('Job').click();
  // "Name" was asked first but is answered last. Each answer shows its step when it arrives, so
  // the wizard goes to "Job" and then to "Name".
  answers.get('b')?.resolve();
  await expect.element(shown()).toHaveTextContent('Job');
  answers.get('a')?.resolve();
  await expect.element(shown()).toHaveTextContent('Name');
  await tab('Pay').click();
  answers.get('c')?.reject('The name is missing.');
  // A refusal is logged with its reason, and the shown step stays as it was.
  await vi.waitFor(() => expect(logError).toHaveBeenCalledWith('The name is missing.'));
  await expect.element(shown()).toHaveTextContent('Name');
});

test('changed steps ask about the shown one, without taking the focus from who types', async () => {
  const onNavigate = vi.fn().mockResolvedValue('');
  const mount = (steps: WizardStepEntry[], selectedStepId?: string) => (
    <Owner steps={steps} selectedStepId={selectedStepId} onNavigate={onNavigate}>
      <input aria-label="Salary" />
    </Owner>
  );
  const screen = await render(mount(STEPS));
  await page.getByLabelText('Salary').fill('1');
  // Now "Pay" is completed too, which opens "Check". The shown step stays the same, but what can
  // be done from it has changed, so the wizard asks about `c` again.
  const done = STEPS.map((step) => ({ ...step, completed: step.id !== 'd' }));
  await screen.rerender(mount(done));
  // Exactly one call also means that the first rendering asked nothing.
  await vi.waitFor(() => expect(onNavigate).toHaveBeenCalledOnce());
  expect(onNavigate.mock.calls[0]).toMatchObject([{ id: 'c' }, { canNavigateForward: true }]);
  await expect.element(page.getByLabelText('Salary')).toHaveFocus();
  await screen.rerender(mount(done, 'd'));
  await expect.element(shown()).toHaveTextContent('Check');
  // The shown step is gone and both remaining ones are completed, so the wizard falls back to the
  // last, "Job".
  await screen.rerender(mount(done.slice(0, 2)));
  await expect.element(shown()).toHaveTextContent('Job');
});

test('the header stands there once, and its fields keep their keys', async () => {
  await render(
    <Owner>
      <Wizard.Header title="New colleague">
        <input aria-label="Search" defaultValue="pay" />
        <button type="button">Help</button>
      </Wizard.Header>
    </Owner>,
  );
  await page.getByLabelText('Search').click();
  // The arrow moves the cursor in the field, not the wizard. From the Help button the same key
  // does go back, and by one step: had the first press counted, "Name" would be shown at the end.
  await userEvent.keyboard('{ArrowLeft}');
  await expect.element(shown()).toHaveTextContent('Pay');
  await button('Help').click();
  await userEvent.keyboard('{ArrowLeft}');
  await expect.element(shown()).toHaveTextContent('Job');
});

test('in a narrow place the steps open from the name of the shown one', async () => {
  await render(<Owner width={400} />);
  await expect.element(page.getByRole('tablist')).not.toBeInTheDocument();
  const next = button('Go to next');
  // "Pay" isn't completed, so there is no open step to go on to.
  await expect.element(next).toBeDisabled();
  await button('Pay').click();
  // While the list is open, the arrow buttons are out of the tab order.
  await expect.element(next).toHaveAttribute('tabindex', '-1');
  await tab('Name').click();
  await expect.element(button('Name')).toHaveFocus();
  await expect.element(page.getByRole('tablist')).not.toBeInTheDocument();
  await expect.element(next).toHaveAttribute('tabindex', '0');
  // The first press leads to "Job", where the button still works and keeps the focus. The second
  // leads to "Pay", where it becomes disabled, so the focus moves to the title.
  await next.click();
  await expect.element(next).toHaveFocus();
  await next.click();
  await expect.element(button('Pay')).toHaveFocus();

  await userEvent.keyboard('{Enter}{ArrowDown}');
  await expect.element(shown()).toHaveFocus();
  // Tab closes the list and brings the focus back to the title, not to a tab that is gone.
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByRole('tablist')).not.toBeInTheDocument();
  await expect.element(button('Pay')).toHaveFocus();
});

test('in a narrow place, who goes on below a step is led up to the next one', async () => {
  const wizard = createRef<WizardMethods>();
  await render(
    <Owner ref={wizard} width={400}>
      <button type="button" onClick={() => wizard.current?.prevStep()}>
        Back
      </button>
    </Owner>,
  );
  // With the list closed there is no active tab to focus, so the focus goes from the content up to
  // the title.
  await button('Back').click();
  await expect.element(button('Job')).toHaveFocus();
});

test('a finished group folds when it is left, an open one stays', async () => {
  const allowed = { isNavigationAllowed: true };
  const steps = [
    { id: 'done', name: 'Person', steps: STEPS.slice(0, 2) },
    { id: 'alone', name: 'Insurance', ...allowed },
    { id: 'open', name: 'Work', steps: [{ id: 'e', name: 'Place', ...allowed }] },
  ];
  await render(<Owner kind={Wizard} steps={steps} selectedStepId="a" />);
  // The group with the shown step can't be folded, so its button is disabled.
  await expect.element(button('Person')).toBeDisabled();
  await expect.element(page.getByText('Group #2')).toBeVisible();
  await tab('Place').click();
  // Both steps of "Person" are completed, so leaving it folds it. "Work" stays open below, as
  // "Place" isn't completed.
  await expect.element(tab('Name')).not.toBeInTheDocument();
  await tab('Insurance').click();
  await expect.element(tab('Place')).toBeVisible();
  // Opened by hand, "Person" stays open, since the move from "Insurance" to "Place" doesn't leave
  // it.
  await button('Person').click();
  await tab('Place').click();
  await expect.element(tab('Name')).toBeVisible();
});

// The widths of a row are applied one after another. Coming from 1000 px, 985 px keeps `m-tablet`,
// while 970 px changes it.
test.each([
  [[1300], ''],
  [[1000], 'm-tablet'],
  [[1000, 985], 'm-tablet'],
  [[1000, 970], 'm-small-tablet'],
  [[500], 'm-mobile'],
])('at widths of %j px the wizard is "%s"', async (widths, modifier) => {
  const mount = (width: number) => (
    <PopupBody>
      <Owner width={width} />
    </PopupBody>
  );
  const screen = await render(mount(widths[0] ?? 0));
  for (const width of widths) {
    await screen.rerender(mount(width));
    // Waits two frames, between which browsers report new sizes.
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
  }
  const sizes = ['m-small-mobile', 'm-mobile', 'm-small-tablet', 'm-tablet'];
  const wizard = screen.container.querySelector('.c-wizard.m-modal.m-aside');
  // Joins all size classes found, so two at once would fail, and none gives the empty text.
  expect(sizes.filter((name) => wizard?.classList.contains(name)).join()).toBe(modifier);
});
