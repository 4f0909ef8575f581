/*
 * Checks in a browser that changed parameters reach the page only after typing has rested and all
 * changed values are valid. The host keeps the selectors in state and passes each change back in,
 * as a page would. The steps build on one another: a half-deleted date, then the completed one,
 * then a view that replaces the values during an edit.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { loadedSelectors } from '../model/selectors/selectorsTransform';
import { ExternalGlobalFiltersList } from './ExternalGlobalFiltersList';

const period = {
  name: 'Period',
  type: 'Date',
  label: 'Period',
  is_visible: true,
  parameters: {},
  options: { types: [{ id: '2', label: 'From day to day' }] },
};
const mine = {
  name: 'Mine',
  type: 'TimesheetWithCostCentersManagedByEE',
  label: 'Timesheets',
  is_visible: true,
  parameters: {},
};
const stored = { RangeType: '2', FromDate: '2027-01-05', ToDate: '2027-02-01' };

test('the report runs once typing rests, and not with half a date', async () => {
  // The stored 2027-01-05 thus shows as 01/05/2027, with the year at the end, where the keys below
  // edit it.
  Config.set({ dateFormat: 'MM/DD/YYYY' });
  const onChangeSelectors = vi.fn<(selectors: ReportSelector[]) => void>();
  function Host() {
    const [selectors, setSelectors] = useState(() =>
      loadedSelectors([period, mine], [{ name: 'Period', parameters: stored }]),
    );
    const change = (changed: ReportSelector[]) => {
      onChangeSelectors(changed);
      setSelectors(changed);
    };
    // Replaces the selectors from outside, without going through onChangeSelectors.
    const showOtherView = () =>
      setSelectors(
        loadedSelectors(
          [period, mine],
          [{ name: 'Period', parameters: { ...stored, FromDate: '2024-02-03' } }],
        ),
      );
    return (
      <>
        <ExternalGlobalFiltersList
          config={[{ name: 'Period' }, { name: 'Mine' }]}
          selectors={selectors}
          onChangeSelectors={change}
        />
        <button type="button" onClick={showOtherView}>
          Another view
        </button>
      </>
    );
  }
  await render(<Host />);
  const from = page.getByRole('combobox', { name: 'From' });
  await userEvent.click(from);
  // Leaves 01/05/2, which is no complete date.
  await userEvent.keyboard('{End}{Backspace}{Backspace}{Backspace}');
  await userEvent.click(page.getByRole('checkbox', { name: 'My timesheets only' }));
  // Longer than the list's rest of 500 ms, so a run would have shown by now. The invalid date
  // holds back the valid checkbox too.
  await new Promise((resolve) => setTimeout(resolve, 700));
  expect(onChangeSelectors).not.toHaveBeenCalled();

  await userEvent.click(from);
  await userEvent.keyboard('{End}026');
  // A single call carries both the date and the checkbox change that was held back before.
  await expect.poll(() => onChangeSelectors.mock.calls.length, { timeout: 2000 }).toBe(1);
  expect(onChangeSelectors.mock.lastCall?.[0]).toMatchObject([
    { parameters: { FromDate: '2026-01-05', ToDate: '2027-02-01' } },
    { parameters: { LimitTS: '1' } },
  ]);
  await expect.element(from).toHaveValue('01/05/2026');

  // Starts another unfinished edit, which the other view must drop.
  await userEvent.keyboard('{Backspace}');
  await expect.element(from).toHaveValue('01/05/202_');
  await userEvent.click(page.getByRole('button', { name: 'Another view' }));
  await expect.element(from).toHaveValue('02/03/2024');
  Config.set({ dateFormat: undefined });
});
