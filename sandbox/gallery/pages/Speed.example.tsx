/*
 * Measures how long formatting and opening popups take, for a button on the page and for scripts
 * that read `window.measurements`. Formatting is timed in one synchronous loop, while components
 * are opened and closed repeatedly, with a check in each frame whether they have appeared or gone.
 * Each measurement returns its figures as text, and `Measurements` runs them one after the other
 * and shows each result as it arrives. The measurement of the menu needs `MenuToOpen` on the same
 * page, since it clicks that button.
 */
import { localize } from '@tovu/i18n';
import { Fragment, useState } from 'react';
import { StyledButton } from '../../../ui/platform/components/buttons/StyledButton';
import { EmployeeLookupPopup } from '../../../ui/platform/components/employeesSelector/popup/EmployeeLookupPopup';
import { ActionsPopover } from '../../../ui/platform/components/popovers/menus/ActionsPopover';
import { PopupWrapper } from '../../../ui/platform/components/popups/PopupWrapper';
import { ViewPopupService } from '../../../ui/platform/components/popups/ViewPopupService';
import './Formats.css';
import { formatDate } from '../../../ui/platform/core/dates/dateFormatUtils';
import { formatMoney } from '../../../ui/platform/core/numbers/currencyUtils';

declare global {
  /** Only defined if the browser was started with `--expose-gc`. */
  var gc: (() => void) | undefined;
  // Not a standard property: browsers without it leave it undefined, hence the optional type.
  interface Performance {
    memory?: { usedJSHeapSize: number };
  }
  interface Window {
    /** What `npm run bench` runs and prints. */
    measurements?: Record<string, () => string | Promise<string>>;
  }
}

const CELLS = 100_000;

/**
 * The task must be synchronous, since a returned promise would not be awaited. The result is the
 * time for all 100,000 calls together, not for one.
 */
function time(task: (index: number) => unknown) {
  const start = performance.now();
  for (let index = 0; index < CELLS; index++) task(index);
  return `${Math.round(performance.now() - start)} ms`;
}

/**
 * The promise hands its `resolve` to `requestAnimationFrame` as the callback, so it settles when
 * the next frame begins.
 */
const nextFrame = () => new Promise(requestAnimationFrame);

/**
 * Checks before it waits, so a condition that already holds costs no frame. There is no time
 * limit: the condition has to come true at some point.
 */
async function waitFor(isDone: () => boolean) {
  while (!isDone()) await nextFrame();
}

/**
 * Collecting garbage first leaves mostly memory that is still referenced. Where the browser
 * doesn't report its heap, both readings are 0 and so is the difference.
 */
function measureMemory() {
  globalThis.gc?.();
  return performance.memory?.usedJSHeapSize ?? 0;
}

/** Opens and closes a component 100 times. Measures the rendering times, and the memory that stays in use. */
async function measureOpening(selector: string, open: () => void, close: () => void) {
  const isOpen = () => document.querySelector(selector) !== null;
  const times: number[] = [];
  const repeat = async (count: number) => {
    for (let index = 0; index < count; index++) {
      // Starts each round at a new frame, so that work left from the previous round is less likely
      // to count.
      await nextFrame();
      const start = performance.now();
      open();
      await waitFor(isOpen);
      times.push(performance.now() - start);
      close();
      // Without this wait, the next round could find the element that is still closing and stop
      // its clock too early.
      await waitFor(() => !isOpen());
    }
  };
  // The first rounds load and cache what later rounds reuse. Without them, that memory would count
  // as left behind.
  await repeat(20);
  const before = measureMemory();
  await repeat(100);
  const left = Math.round((measureMemory() - before) / 1000);
  // Without the comparison, `sort` would order the numbers as text, with 10 before 9.
  times.sort((a, b) => a - b);
  // The list holds 20 + 100 = 120 times, so `length >> 1` is 60: the upper of the two middle
  // values.
  return `${times[times.length >> 1]?.toFixed(1)} ms, ${times.at(-1)?.toFixed(1)} ms the slowest, ${left} kB left`;
}

const NOTE = (
  <PopupWrapper>
    <PopupWrapper.Header title="Note" />
    <PopupWrapper.Body>The keys are at the reception.</PopupWrapper.Body>
  </PopupWrapper>
);
/**
 * Serves both to open and to close the menu, as a second click on the button closes it. The label
 * must match the one in `MenuToOpen`.
 */
const pressMenuButton = () =>
  document.querySelector<HTMLElement>('[aria-label="Timesheet actions"]')?.click();

/**
 * Runs through twelve dates: index 0 gives 2027-01-15, 11 gives 2027-12-15 and 12 starts again at
 * January.
 */
const day = (index: number) => `2027-${String((index % 12) + 1).padStart(2, '0')}-15`;

window.measurements = {
  '100,000 texts with a parameter': () =>
    time((index) => localize('core.validationErrors.required', { fieldLabel: index })),
  '100,000 amounts': () => time((index) => formatMoney(index / 7)),
  '100,000 dates': () => time((index) => formatDate(day(index))),
  'Opening a popup': () =>
    measureOpening(
      '#component_popup .c-popup',
      () => ViewPopupService.showPopup({ componentElement: NOTE }),
      () => ViewPopupService.close(),
    ),
  'Opening the selector of employees': () =>
    measureOpening(
      '.c-employee-lookup [role="checkbox"], .c-employee-lookup [type="checkbox"]',
      () => ViewPopupService.showPopup({ componentElement: <EmployeeLookupPopup /> }),
      () => ViewPopupService.close(),
    ),
  'Opening a menu': () => measureOpening('[role="menu"]', pressMenuButton, pressMenuButton),
};

export const MenuToOpen = () => (
  <ActionsPopover ariaLabel="Timesheet actions" iconClasses="icon-more-actions">
    <StyledButton label="Copy last week" />
    <StyledButton label="Print" iconClasses="icon-print" />
  </ActionsPopover>
);

/** Measures how fast the client formats values and opens popups, and shows the results. */
export function Measurements() {
  const [results, setResults] = useState<Record<string, string>>({});
  const measure = async () => {
    for (const [name, run] of Object.entries(window.measurements ?? {})) {
      const figure = await run();
      // Builds on the latest results, because `results` in this closure is still the value from
      // the render in which the button was clicked.
      setResults((others) => ({ ...others, [name]: figure }));
    }
  };
  return (
    <div style={{ display: 'grid', gap: 16, justifyItems: 'start' }}>
      <StyledButton label="Measure" onClick={measure} />
      <dl className="formats__list">
        {Object.entries(results).map(([name, figure]) => (
          <Fragment key={name}>
            <dt>{name}</dt>
            <dd>{figure}</dd>
          </Fragment>
        ))}
      </dl>
    </div>
  );
}
