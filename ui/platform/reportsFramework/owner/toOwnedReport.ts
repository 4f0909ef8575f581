/*
 * Wraps the owner of a report in the object that its parts use to read, observe and change it.
 */
import type { ReportApiObjects } from '../api/ReportApiProps';
import type { OwnedReport } from '../api/useReport';
import type { ReportOwner } from './createReportOwner';
import { toApiValues } from './toApiValues';

type PageObjects = Omit<ReportApiObjects, 'reportContext' | 'withReportAPIEvents'>;

/** What the parts of a report know of its owner. */
export function toOwnedReport(
  { store, runner, reportContext, handlers: actions }: ReportOwner,
  page: PageObjects,
): OwnedReport {
  const objects = { reportContext, withReportAPIEvents: runner.events, ...page };
  return {
    ...objects,
    actions,
    getState: () => store.state,
    listen: (onChange) => store.$state.listen(onChange),
    // Merged anew at each call, so callers get current values. On equal names, later spreads win:
    // actions replace objects, values and props.
    getProps: () => ({
      ...store.props,
      ...toApiValues(store.state, store.props),
      ...objects,
      ...actions,
    }),
  };
}
