/*
 * Declares what report lookups accept: props of the combo box, suggestions and settings of the
 * popup. `value` and `onChange` are left out of the combo box's props, so that a lookup can
 * declare them with its own types, as `MultiSelectReportLookup` does.
 */
import type { ComboFieldProps } from '../../comboBoxes/ComboBoxInner';
import type { ComboBoxSearchContract } from '../../comboBoxes/lookup/ComboBoxSearchContract';
import type { UnknownTextProps } from '../../comboBoxes/useUnknownText';
import type { PopupWidth } from '../../popups/PopupWrapper';
import type { LookupPopupButton } from './LookupPopupButtons';
import type { ReportBasedLookupEntryProps, ReportLookupOption } from './reportContract';
import type { ReportBrowsingProps } from './useReportBrowsing';

/** The props that report lookups for one record and for several have in common. */
export interface ReportLookupFieldProps
  extends ReportBrowsingProps,
    UnknownTextProps,
    Omit<
      ComboFieldProps,
      keyof ComboBoxSearchContract | 'value' | 'onChange' | 'defaultValue' | 'sortOptions'
    >,
    Pick<ReportBasedLookupEntryProps, 'reportRowSelectionSettings'> {
  listOptions?: readonly ReportLookupOption[];
  listOptionsTotalAmount?: number;
  /**
   * `MultiSelectReportLookup` passes `MAX_LOOKUP_OPTIONS + 1` as `count`.
   */
  onListOptionsSearch: (text: string, count: number) => void;
  lookupReportURI: string;
  lookupReportParams?: ReportBasedLookupEntryProps['reportParams'];
  popupTitle?: string;
  popupWidth?: PopupWidth;
  /**
   * In the popup for several records, these come before the popup's own buttons.
   */
  lookupButtonsConfig?: readonly LookupPopupButton[];
}
