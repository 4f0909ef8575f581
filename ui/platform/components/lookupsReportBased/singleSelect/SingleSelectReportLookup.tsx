/*
 * Draws a combo box together with a report popup, both showing the same chosen option. Typing asks
 * the owner for suggestions through `onListOptionsSearch`, and browsing opens the popup. Whichever
 * way an option is picked or cleared, it goes through `change`, which keeps it and tells the
 * owner. The control at the end makes the same lookup usable in a form.
 */
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { ComboBoxConstants } from '../../comboBoxes/ComboBoxConstants';
import { PlainSingleSelectLookupComboBox } from '../../comboBoxes/lookup/SingleSelectLookupComboBox';
import { bindTextToForm } from '../../formControls/control/bindTextToForm';
import type { ReportLookupFieldProps } from '../common/ReportLookupFieldProps';
import type { ReportBasedLookupEntryProps, ReportLookupOption } from '../common/reportContract';
import { REPORT_LOOKUP_CONSTANTS } from '../common/reportLookupConstants';
import { useReportBrowsing } from '../common/useReportBrowsing';
import { SingleSelectReportLookupPopup } from './SingleSelectReportLookupPopup';

export interface SingleSelectReportLookupProps
  extends ReportLookupFieldProps,
    Pick<ReportBasedLookupEntryProps, 'reportDescription'> {
  value?: ReportLookupOption | null;
  /** Called with null when the selection is cleared. */
  onChange?: (value: ReportLookupOption | null, name?: string) => void;
  /**
   * Handed to the popup's report as its `reportSubId`.
   */
  lookupReportSubId?: ReportBasedLookupEntryProps['reportSubId'];
  browseButtonAriaLabel?: string;
}

const { OPTION_NAME_KEY, OPTION_VALUE_KEY } = REPORT_LOOKUP_CONSTANTS;
/**
 * Each search asks for one option more than the maximum, so a maximum of 10 would ask for 11.
 */
const SUGGESTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS + 1;

/** A lookup for one record, found by typing or in a report. */
export function SingleSelectReportLookup({
  value,
  onChange,
  listOptions,
  listOptionsTotalAmount,
  onListOptionsSearch,
  lookupReportURI,
  lookupReportSubId,
  lookupReportParams,
  reportRowSelectionSettings,
  reportDescription,
  popupTitle,
  popupWidth,
  lookupButtonsConfig,
  isOpenOnMount,
  onLookupOpen,
  onLookupClose,
  ...field
}: SingleSelectReportLookupProps) {
  // A null from the owner becomes undefined, so that in here nothing chosen has one form only.
  const [chosen, setChosen] = useFollowedValue(value ?? undefined);
  // `open` goes to the combo box and `popup` to the popup, which links the two.
  const { open, popup } = useReportBrowsing({ isOpenOnMount, onLookupOpen, onLookupClose });
  // Clearing arrives here without an option: `chosen` becomes undefined, but the owner is given
  // null, as `onChange` promises.
  const change = (option?: ReportLookupOption) => {
    setChosen(option);
    onChange?.(option ?? null, field.name);
  };
  return (
    <>
      <PlainSingleSelectLookupComboBox
        {...field}
        value={chosen?.value}
        chosenOption={chosen}
        options={listOptions}
        totalOptions={listOptionsTotalAmount}
        isViewAllButtonVisible={false}
        labelFieldName={OPTION_NAME_KEY}
        valueFieldName={OPTION_VALUE_KEY}
        onInputChange={(text) => onListOptionsSearch(text, SUGGESTIONS)}
        onOpenLookup={open}
        onChange={(_value, _name, option) => change(option as ReportLookupOption | undefined)}
      />
      <SingleSelectReportLookupPopup
        {...popup}
        title={popupTitle}
        value={chosen}
        onChange={change}
        reportURI={lookupReportURI}
        reportSubId={lookupReportSubId}
        reportParams={lookupReportParams}
        customButtonsConfig={lookupButtonsConfig}
        popupWidth={popupWidth}
        reportRowSelectionSettings={reportRowSelectionSettings}
        reportDescription={reportDescription}
      />
    </>
  );
}
SingleSelectReportLookup.displayName = 'SingleSelectReportLookup';

export class SingleSelectReportLookupControl extends bindTextToForm<
  ReportLookupOption,
  SingleSelectReportLookupProps
>('SingleSelectReportLookupControl', SingleSelectReportLookup) {}
