import type { ReactNode } from 'react';
import { Device } from '../../core/shell/Device';
import { SelectionPopup, type SelectionPopupProps } from './selectionPopup/SelectionPopup';

type OfPopup =
  | 'tableSettings'
  | 'onSearch'
  | 'customButtonsConfig'
  | 'selector'
  | 'selectedRowsData'
  | 'defaultSearch'
  | 'close';

export interface SingleSelectLookupPopupProps extends Pick<SelectionPopupProps, OfPopup> {
  title?: ReactNode;
  /** Whether a record is selected, so that the selection can be cleared. */
  isValueSelected?: boolean;
  selectionPopupRef?: SelectionPopupProps['ref'];
  /** Called without a key when the selection is cleared. */
  onLookupSelect?: (key: unknown, rows: object[]) => void;
}

/** A popup with a table in which a click selects a record. */
export const SingleSelectLookupPopup = ({
  isValueSelected = false,
  selectionPopupRef,
  onLookupSelect,
  ...props
}: SingleSelectLookupPopupProps) => (
  <SelectionPopup
    {...props}
    ref={selectionPopupRef}
    isSingleRowRadioSelectable
    isShowClearAndClose={Device.mobile}
    isClearAndCloseDisabled={!isValueSelected}
    onSelect={([key], rows) => onLookupSelect?.(key, rows)}
  />
);
SingleSelectLookupPopup.displayName = 'SingleSelectLookupPopup';
