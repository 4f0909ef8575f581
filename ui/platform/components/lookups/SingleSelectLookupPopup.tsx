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
  /** Something is chosen, which can be cleared. */
  isValueSelected?: boolean;
  selectionPopupRef?: SelectionPopupProps['ref'];
  /** Gets nothing when the choice was cleared. */
  onLookupSelect?: (key: unknown, rows: object[]) => void;
}

/** A table in which a click chooses a record. */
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
