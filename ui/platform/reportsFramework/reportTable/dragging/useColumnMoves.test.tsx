/*
 * Runs `useColumnMoves` in a real browser page, with a small table in place of the full one.
 * `mount` renders the table with mocked actions and returns the mocks, so that the tests can see
 * what would be saved, announced or shown as a message. `drag` sends the mouse events of a drag up
 * to the point before the release, so that a test can look at the marks first and then drop or
 * press Escape.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { useOwnedReport } from '../../api/useReport';
import { INITIAL_REPORT_STATE } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { ReportOfState } from '../ReportOfState.example';
import { useRowPlan } from '../useRowPlan';
import { useColumnMoves } from './useColumnMoves';

// The window has to be wider than the hook's breakpoint of 639.98, or `moves` would be `undefined`
// and the headers would do nothing.
beforeEach(async () => {
  const toggles = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
  await page.viewport(900, 600);
});

const names = ['Name', 'Team', 'Job'];
const columns = names.map(
  (name) => ({ name, label: name, isFixed: false, isVisible: true }) as ReportColumn,
);

/**
 * Offers just what the hook relies on: a `thead` whose cells carry `data-column-name`, by which
 * drop targets are found and marked, and the table's element in the report's ref.
 */
function Heads() {
  const { dataTableScrollableRef } = useOwnedReport();
  const plan = useRowPlan();
  const { moves, dragLayer } = useColumnMoves(plan);
  return (
    <div
      ref={(element) => {
        dataTableScrollableRef.current = element;
      }}
    >
      <table>
        <thead>
          <tr>
            {plan.visibleColumns.map(({ name }) => (
              <th key={name} data-column-name={name} style={{ width: 150 }}>
                {/* biome-ignore lint/a11y/noStaticElementInteractions: headers of the grid handle this event in the same way. */}
                <span onMouseDown={(event) => moves?.startDrag(event, name)}>{name}</span>
                <button type="button" onClick={() => moves?.moveColumn(name, 'backward')}>
                  {`${name} back`}
                </button>
              </th>
            ))}
          </tr>
        </thead>
      </table>
      {dragLayer}
    </div>
  );
}

async function mount() {
  const actions = {
    onSaveReportColumnSettings: vi.fn(async () => {}),
    onAddPartialFreezeMessage: vi.fn(),
  };
  const onColumnOperationAnnounce = vi.fn();
  // The column for selecting rows counts in the announced position, though it isn't among the
  // visible columns.
  const __metadata = { checkboxColumnsNames: [], hasRowSelectionColumn: true };
  await render(
    <ReportOfState
      state={{ ...INITIAL_REPORT_STATE, columns, fields: names, __metadata }}
      getActions={() => actions}
      frame={{ onColumnOperationAnnounce }}
    >
      <Heads />
    </ReportOfState>,
  );
  return { ...actions, onColumnOperationAnnounce };
}

test('a step is read out once it is done, and one that fails says why above the table', async () => {
  const report = await mount();
  // The promise runs its function at once, so `finish` already settles the pending save when the
  // button is clicked.
  let finish = () => {};
  report.onSaveReportColumnSettings.mockReturnValueOnce(
    new Promise((resolve) => {
      finish = resolve;
    }),
  );
  const back = page.getByRole('button', { name: 'Job back' });
  await back.click();
  expect(report.onSaveReportColumnSettings).toHaveBeenCalledExactlyOnceWith({
    selectedFieldsNames: ['Name', 'Job', 'Team'],
  });
  // The save is still pending here, so nothing may be read out yet.
  expect(report.onColumnOperationAnnounce).not.toHaveBeenCalled();
  finish();
  // Job takes the place of Team at index 1. Adding 1 to count from one, and 1 for the column that
  // selects rows, gives 3.
  await vi.waitFor(() =>
    expect(report.onColumnOperationAnnounce).toHaveBeenCalledWith('Job is now column 3.'),
  );

  // The mocked save leaves the columns as they were, so the same button can ask for the same step
  // again.
  const failure = { errors: [{ message: 'The service is closed.' }] };
  report.onSaveReportColumnSettings.mockRejectedValueOnce(failure);
  await back.click();
  await vi.waitFor(() =>
    expect(report.onAddPartialFreezeMessage).toHaveBeenCalledWith('The service is closed.'),
  );
  // The one call comes from the first step; the failed one must not be announced.
  expect(report.onColumnOperationAnnounce).toHaveBeenCalledOnce();
});

/** Holds the mouse down on a column's title, and moves it to the middle of another header. */
async function drag(name: string, onto: string, from: Element = title(name)) {
  const { left, top, width } = (title(onto).closest('th') as Element).getBoundingClientRect();
  const fire = (target: EventTarget, type: string, clientX: number) =>
    target.dispatchEvent(new MouseEvent(type, { bubbles: true, clientX, clientY: top + 5 }));
  // The distances matter: after 2 pixels the drag must not have begun, and the third starts it.
  // `isTooEarly` records the state between the two.
  const start = from.getBoundingClientRect().left + 2;
  fire(from, 'mousedown', start);
  fire(document, 'mousemove', start + 2);
  const isTooEarly = document.body.classList.contains('m-report-column-dragging');
  fire(document, 'mousemove', start + 3);
  // The label shows that the drag is under way. Only then does the mouse go on to the other
  // header.
  await vi.waitFor(() => expect(document.querySelector('.c-column-drag-overlay')).toBeTruthy());
  fire(document, 'mousemove', left + width / 2);
  return { isTooEarly, drop: () => fire(document, 'mouseup', left + width / 2) };
}
const title = (name: string) =>
  document.querySelector(`[data-column-name=${name}] span`) as Element;

test('a dragged column shows where it goes, and goes there; Escape leaves it', async () => {
  const report = await mount();
  // Waits for the code for dragging, which loads a little after the table.
  await vi.waitFor(() => expect(document.querySelector('[id^=DndLiveRegion]')).toBeTruthy());
  const head = title('Job').closest('th') as Element;
  const { isTooEarly } = await drag('Name', 'Job');
  expect(isTooEarly).toBe(false);
  // Name stands before Job, so it would land on Job's right side.
  await expect.poll(() => head.className).toContain('m-drop-indicator-right');
  document.dispatchEvent(new KeyboardEvent('keydown', { code: 'Escape', bubbles: true }));
  await expect.poll(() => document.querySelector('.c-column-drag-overlay')).toBeNull();
  // The common start of both classes on the body is checked, so neither the one for dragging nor
  // the one for a refused drop may remain.
  expect(document.body.className).not.toContain('m-report-column');
  expect(head.className).toBe('');
  expect(report.onSaveReportColumnSettings).not.toHaveBeenCalled();

  // A second drag shows that Escape has left nothing behind that would hinder the next one.
  const { drop } = await drag('Name', 'Job');
  await expect.poll(() => head.className).toContain('m-drop-indicator-right');
  drop();
  // No wait is needed, as `onDrop` reaches the save before anything it awaits.
  expect(report.onSaveReportColumnSettings).toHaveBeenCalledExactlyOnceWith({
    selectedFieldsNames: ['Team', 'Job', 'Name'],
  });
});

test('where the window gets too narrow for it, the table stays, and columns where they are', async () => {
  await mount();
  // Kept to compare by identity below: the table must be the same element, not one mounted anew,
  // once dragging is switched off.
  const table = document.querySelector('table');
  await page.viewport(639, 600);
  await expect.poll(() => document.querySelector('[id^=DndLiveRegion]')).toBeNull();
  expect(document.querySelector('table')).toBe(table);
});
