/*
 * Draws a table of 200 rows with five tooltips and a menu each, and puts functions on `window`
 * that time its drawing and its reaction to a resize. The measurements run outside React and
 * switch the table through the module variable `show`, so `Team` has to be mounted before they are
 * called.
 */
import { useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';
import { ActionsPopover } from './menus/ActionsPopover';
import { Tooltip } from './tooltips/Tooltip';

const PEOPLE = Array.from({ length: 200 }, (_, index) => `Employee ${index + 1}`);
const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'];

const actions = ['Edit', 'Duplicate', 'Delete'].map((label) => (
  <StyledButton key={label} label={label} />
));

/** One of 200 employees, with a menu, and with a tooltip for each of five days. */
const Week = ({ name, isExplained }: { name: string; isExplained: boolean }) => (
  <tr>
    <td>{name}</td>
    {WEEKDAYS.map((day) => (
      <td key={day}>
        {isExplained ? <Tooltip text="06:00 to 14:00, Warehouse 4">{day}</Tooltip> : day}
      </td>
    ))}
    <td>
      {isExplained ? (
        <ActionsPopover ariaLabel={name} iconClasses="icon-more-actions">
          {actions}
        </ActionsPopover>
      ) : (
        <IconButton ariaLabel={name} rightIcon="icon-more-actions" />
      )}
    </td>
  </tr>
);

/**
 * 'plain' keeps the same rows, texts and buttons but leaves out the tooltips and menus, which
 * gives a baseline to compare with 'explained'.
 */
type Shown = 'nothing' | 'plain' | 'explained';
/**
 * Does nothing until `Team` is mounted and replaces it with its state setter.
 */
let show = (_shown: Shown) => {};

export function Team() {
  const [shown, setShown] = useState<Shown>('explained');
  useLayoutEffect(() => {
    show = setShown;
  }, []);
  return (
    <table>
      <tbody>
        {shown !== 'nothing' &&
          PEOPLE.map((name) => <Week key={name} name={name} isExplained={shown === 'explained'} />)}
      </tbody>
    </table>
  );
}

function measureRendering(shown: Shown) {
  // Emptying the table before the clock starts makes each run mount the rows anew instead of
  // updating them. `flushSync` makes React finish its work before the next statement, so the time
  // covers the rendering.
  const times = Array.from({ length: 9 }, () => {
    flushSync(() => show('nothing'));
    const start = performance.now();
    flushSync(() => show(shown));
    // Reading a size forces the browser to compute the layout, which thereby counts towards the
    // time.
    document.body.getBoundingClientRect();
    return performance.now() - start;
  });
  // The fifth of nine sorted times is the median, so a single slow run hardly matters. Without the
  // comparison function, `sort` would order the numbers as text, with 100 before 20.
  return Math.round(times.sort((a, b) => a - b)[4] ?? 0);
}

async function measureResize() {
  const start = performance.now();
  window.dispatchEvent(new Event('resize'));
  // The listeners have already run during the dispatch. Waiting for a frame and then for a timeout
  // includes work they put off until the next frame.
  await new Promise(requestAnimationFrame);
  await new Promise((resolve) => setTimeout(resolve));
  return `${Math.round(performance.now() - start)} ms`;
}

// Measurements that `npm run bench` runs and prints.
Object.assign(window, {
  measurements: {
    '1,000 tooltips and 200 menus, all closed': () =>
      `${measureRendering('explained')} ms to draw, ${measureRendering('plain')} ms without them`,
    'A new window size with them': measureResize,
  },
});
