import { useEffect, useRef } from 'react';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import type { BasicReportContext } from '../../../lookupsReportBased/common/reportContract';
import { LookupReportOnDemand } from '../../../lookupsReportBased/LookupReportOnDemand';
import type { SelectionDraft, WorkingSelection } from '../selection/SelectionDraft';
import { type BrowseSectionId, browseSections, type EmployeesScope } from './browseSections';

interface BrowseSectionProps {
  id: BrowseSectionId;
  draft: SelectionDraft;
  selection: WorkingSelection;
  scope: EmployeesScope;
}

/** A report of employees, groups or the like, whose selected rows can be added to the selection. */
export function BrowseSection({ id, draft, selection, scope }: BrowseSectionProps) {
  const { reportURI, getParams, rowKeyType } = browseSections[id];
  const { ticked } = useObservableValue(draft.state);
  const report = useRef<BasicReportContext>(null);
  const { version } = selection;
  const shown = useRef(version);
  useEffect(() => {
    // Loads the report again after a change, since it lists only what isn't selected yet.
    if (shown.current !== version) report.current?.refreshReport();
    shown.current = version;
  }, [version]);
  return (
    <LookupReportOnDemand
      reportURI={reportURI}
      reportParams={{ EmployeeSelectorId: selection.id, ...getParams?.(selection, scope) }}
      reportRowSelectionSettings={{ rowKeyType }}
      isMultiSelect
      selectedRows={ticked}
      onChangeSelectedRows={(rows) => draft.tick(rows)}
      reportContextRef={report}
    />
  );
}
