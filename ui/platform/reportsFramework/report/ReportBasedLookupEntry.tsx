import { useState } from 'react';
import type {
  ReportBasedLookupEntryProps,
  ReportLookupOption,
} from '../../components/lookupsReportBased/common/reportContract';
import { mergeRefs, useEvent } from '../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import {
  type RowSelectionKey,
  RowSelectionMode,
  type RowSelectionSettings,
} from '../model/reportRecords';
import { LookupReport } from './LookupReport';
import type { EmbeddedReportProps } from './layers/HostedReport';

type EntryProps = ReportBasedLookupEntryProps &
  Pick<EmbeddedReportProps, 'initialReportGlobalFilters' | 'onReportChange'>;

/** The row selection of a lookup: rows are identified by keys, and `selectedRows` sets the selection. */
export function buildLookupRowSelectionSettings({
  isMultiSelect,
  isSelectAllPagesAllowed,
  reportRowSelectionSettings: { rowKeyType, rowKeyCompatibility } = { rowKeyType: 'number' },
}: Pick<
  EntryProps,
  'isMultiSelect' | 'isSelectAllPagesAllowed' | 'reportRowSelectionSettings'
>): RowSelectionSettings {
  const { MULTI_SELECT, MULTI_SELECT_ALL_PAGES, SINGLE_SELECT } = RowSelectionMode;
  const mode = isMultiSelect ? MULTI_SELECT : SINGLE_SELECT;
  return {
    mode: isSelectAllPagesAllowed ? MULTI_SELECT_ALL_PAGES : mode,
    isRowKeyBasedRowSelection: true,
    isAllowExternallySelectedRows: true,
    isAllowSelectAll: isSelectAllPagesAllowed,
    rowKeyType,
    rowKeyCompatibility: { isEnabled: rowKeyCompatibility?.isEnabled },
  };
}

/** Only narrows the type: in a lookup, the key of each selected row is an object with a `value`. */
const isOption = (key: RowSelectionKey): key is ReportLookupOption =>
  !Array.isArray(key) && key?.value !== undefined;

/** The report of a lookup. Later changes of the selection mode are ignored. */
export default function GenericReportBasedLookup(props: EntryProps) {
  const [rowSelectionSettings] = useState(() =>
    // Rows are selected by their identifiers only if the props show that the selection is used.
    props.onChangeSelectedRows || props.isMultiSelect || props.isSelectAllPagesAllowed
      ? buildLookupRowSelectionSettings(props)
      : { mode: RowSelectionMode.SINGLE_SELECT },
  );
  const [reportContextRef] = useState(() => mergeRefs(props.reportContextRef));
  const isRenderMobileVersion = useIsMobileBreakpoint();
  const { selectedRows } = props;
  const onChangeSelectedRows = useEvent((rows: RowSelectionKey[]) =>
    props.onChangeSelectedRows?.(rows.filter(isOption)),
  );
  return (
    <LookupReport
      reportURI={props.reportURI}
      reportSubId={props.reportSubId}
      reportParameters={props.reportParams}
      initialReportGlobalFilters={props.initialReportGlobalFilters}
      additionalFields={props.additionalFields}
      isContentScrollingEnabled
      reportContextRef={reportContextRef}
      reportDescription={props.reportDescription}
      isReportDescriptionFixed={props.isReportDescriptionFixed}
      externalDataCellConverters={props.externalDataCellConverters}
      settingsId={props.settingsId}
      onReportChange={props.onReportChange}
      rowSelectionSettings={rowSelectionSettings}
      selectedRows={selectedRows}
      onChangeSelectedRows={onChangeSelectedRows}
      isRenderMobileVersion={isRenderMobileVersion}
    />
  );
}
