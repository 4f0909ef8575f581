/*
 * Renders a component under changing report states and records its renders, to check that
 * `useReport` compares selected objects and lists by their contents.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { INITIAL_REPORT_STATE, type ReportState } from '../model/ReportState';
import { ReportOfState } from '../reportTable/ReportOfState.example';
import { useReport } from './useReport';

test('a part renders when what it asks for changes, also where it builds that anew each time', async () => {
  const onRender = vi.fn();
  function Part() {
    const { fields, count } = useReport(({ fields, data }) => ({ fields, count: data.length }));
    // `filter` returns a new array at each call. Without the comparison in `useReport`, React
    // would see a new snapshot each time and render endlessly.
    const long = useReport((state) => state.fields.filter((name) => name.length > 3));
    onRender(fields.join(), count, long.join());
    return null;
  }
  // Created once, so that React can skip `Part` when just its parent renders again.
  const part = <Part />;
  const toReport = (state: Partial<ReportState>) => (
    <ReportOfState state={{ ...INITIAL_REPORT_STATE, ...state }}>{part}</ReportOfState>
  );
  const fields = ['Name', 'Day'];
  const { rerender } = await render(toReport({ fields }));
  await rerender(toReport({ fields, isFilterPanelVisible: false }));
  expect(onRender).toHaveBeenCalledTimes(1);
  // `count` goes from 0 to 1, while `fields` and `long` stay equal.
  await rerender(toReport({ fields, data: [{ rowKey: 0 }] }));
  await rerender(toReport({ fields: ['Team'], data: [{ rowKey: 0 }] }));
  expect(onRender.mock.calls).toEqual([
    ['Name,Day', 0, 'Name'],
    ['Name,Day', 1, 'Name'],
    ['Team', 1, 'Team'],
  ]);
});
