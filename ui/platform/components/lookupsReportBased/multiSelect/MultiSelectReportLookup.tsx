import { useMemo, useState } from 'react';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import type { CountText } from '../../../core/text/countText';
import { ComboBoxConstants } from '../../comboBoxes/ComboBoxConstants';
import { PlainMultiSelectLookupComboBox } from '../../comboBoxes/lookup/MultiSelectLookupComboBox';
import { bindTextToForm } from '../../formControls/control/bindTextToForm';
import {
  type Candidate,
  checkRequired,
  type RequiredProps,
} from '../../formControls/control/checks';
import type { ReportLookupFieldProps } from '../common/ReportLookupFieldProps';
import type { ReportBasedLookupEntryProps, ReportLookupOption } from '../common/reportContract';
import { REPORT_LOOKUP_CONSTANTS } from '../common/reportLookupConstants';
import { useReportBrowsing } from '../common/useReportBrowsing';
import { MultiSelectReportLookupPopup } from './MultiSelectReportLookupPopup';

/** The selected records. If all were selected at once, the id of the set that the service stores. */
export type ChosenRecords = readonly ReportLookupOption[] | string;

export interface MultiSelectReportLookupProps
  extends ReportLookupFieldProps,
    Pick<ReportBasedLookupEntryProps, 'isSelectAllPagesAllowed' | 'initialReportGlobalFilters'> {
  value?: ChosenRecords | null;
  /** The number of selected records, if known. Used when `value` is only the id of a stored set. */
  totalCount?: number;
  /** Called with null when the selection is cleared. */
  onChange?: (value: ChosenRecords | null, name?: string) => void;
  itemsPlaceholder?: CountText;
  browseLabel?: string;
  /** The `id` attribute of the title in the popup that the lookup opens. */
  popupId?: string;
  /** Shown after the popup's title, separated by a vertical bar. */
  customPopupTitleParam?: string;
  applyBtnLabel?: string;
  shouldFollowStandardFooterButtonsOrdering?: boolean;
}

const { OPTION_NAME_KEY, OPTION_VALUE_KEY } = REPORT_LOOKUP_CONSTANTS;
const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;
const NONE: readonly ReportLookupOption[] = [];

/** A lookup with which the user selects one record by typing, or several rows of a report in a popup. */
export function MultiSelectReportLookup({
  value,
  totalCount,
  onChange,
  listOptions,
  listOptionsTotalAmount,
  onListOptionsSearch,
  lookupReportURI,
  lookupReportParams,
  reportRowSelectionSettings,
  isSelectAllPagesAllowed,
  initialReportGlobalFilters,
  popupId,
  popupTitle,
  customPopupTitleParam,
  popupWidth,
  applyBtnLabel,
  shouldFollowStandardFooterButtonsOrdering,
  lookupButtonsConfig,
  isOpenOnMount,
  onLookupOpen,
  onLookupClose,
  ...field
}: MultiSelectReportLookupProps) {
  const [chosen, setChosen] = useFollowedValue(value || NONE);
  const [allRows, setAllRows] = useState<{ keysRef: string; count?: number }>();
  const { open, popup } = useReportBrowsing({ isOpenOnMount, onLookupOpen, onLookupClose });

  const isAllChosen = typeof chosen === 'string';
  const ownerCount = isAllChosen && chosen === value ? totalCount : undefined;
  const rows = isAllChosen ? NONE : chosen;
  const values = useMemo(() => rows.map((row) => row.value), [rows]);
  const change = (next: ChosenRecords | null) => {
    setChosen(next ?? NONE);
    onChange?.(next, field.name);
  };
  return (
    <>
      <PlainMultiSelectLookupComboBox
        {...field}
        value={isAllChosen ? chosen : values}
        totalCount={allRows?.keysRef === chosen ? allRows.count : ownerCount}
        isSelectAllPagesAllowed={isSelectAllPagesAllowed}
        isSelectAllPagesChosen={isAllChosen}
        chosenOption={rows[0]}
        options={listOptions}
        totalOptions={listOptionsTotalAmount}
        isViewAllButtonVisible={false}
        labelFieldName={OPTION_NAME_KEY}
        valueFieldName={OPTION_VALUE_KEY}
        onInputChange={(text) => onListOptionsSearch(text, SUGGESTIONS)}
        onOpenLookup={open}
        onChange={({ options }) => change((options as ReportLookupOption[] | undefined) ?? null)}
      />
      <MultiSelectReportLookupPopup
        {...popup}
        popupId={popupId}
        popupWidth={popupWidth}
        applyBtnLabel={applyBtnLabel}
        shouldFollowStandardFooterButtonsOrdering={shouldFollowStandardFooterButtonsOrdering}
        title={customPopupTitleParam ? `${popupTitle} | ${customPopupTitleParam}` : popupTitle}
        value={rows}
        reportURI={lookupReportURI}
        reportParams={lookupReportParams}
        customButtonsConfig={lookupButtonsConfig}
        reportRowSelectionSettings={reportRowSelectionSettings}
        isSelectAllPagesAllowed={isSelectAllPagesAllowed}
        initialReportGlobalFilters={initialReportGlobalFilters}
        onChange={(newRows, keysRef, count) => {
          // Keeps all records selected if the user has applied the popup without a change.
          if (isAllChosen && newRows === rows && !keysRef) return;
          setAllRows(keysRef ? { keysRef, count } : undefined);
          change(keysRef ?? newRows ?? null);
        }}
      />
    </>
  );
}
MultiSelectReportLookup.displayName = 'MultiSelectReportLookup';

/** Checks that a required lookup has a selection: at least one record, or the id of a stored set. */
const checkChoice = ({ value, props }: Candidate<RequiredProps>) =>
  checkRequired({ value: Array.isArray(value) ? value.length > 0 : value, props });

export class MultiSelectReportLookupControl extends bindTextToForm<
  ChosenRecords,
  MultiSelectReportLookupProps
>('MultiSelectReportLookupControl', MultiSelectReportLookup, checkChoice) {}
