import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { PopupWidth } from '../../popups/PopupWrapper';
import type { LookupPopupButton } from '../common/LookupPopupButtons';
import { ReportPopupView } from '../common/ReportPopupView';
import type { ReportBasedLookupEntryProps, ReportLookupOption } from '../common/reportContract';
import { REPORT_LOOKUP_CONSTANTS } from '../common/reportLookupConstants';
import { withLookupPopupPortal } from '../common/withLookupPopupPortal';
import '../texts';

export interface SingleSelectReportLookupPopupProps
  extends Pick<
    ReportBasedLookupEntryProps,
    | 'reportURI'
    | 'reportSubId'
    | 'reportParams'
    | 'reportRowSelectionSettings'
    | 'reportDescription'
  > {
  title?: string;
  popupWidth?: PopupWidth;
  cancelBtnLabel?: string;
  customButtonsConfig?: readonly LookupPopupButton[];
  value?: ReportLookupOption | null;
  /** Called with `undefined` when the selection is cleared. */
  onChange?: (row?: ReportLookupOption) => void;
  close?: () => void;
}

const { CLEAR_AND_CLOSE, CLOSE } = REPORT_LOOKUP_CONSTANTS.LOOKUP_POPUP_BUTTON_ID;

/** A report in which selecting a row closes the popup. */
export function PlainSingleSelectReportLookupPopup({
  title = localize('core.browseAndSelect'),
  cancelBtnLabel = localize('actions.close'),
  customButtonsConfig = [],
  value,
  onChange,
  close,
  ...report
}: SingleSelectReportLookupPopupProps) {
  const [chosen, setChosen] = useState(value ?? undefined);
  const buttons: LookupPopupButton[] = [
    ...customButtonsConfig.map((button) => ({ ...button, isCustom: true })),
    {
      id: CLEAR_AND_CLOSE,
      label: localize('core.clearAndClose'),
      primary: false,
      mode: 'mobile',
      isDisabled: !value,
      onClick() {
        onChange?.();
        close?.();
      },
    },
    { id: CLOSE, label: cancelBtnLabel, primary: false, onClick: () => close?.() },
  ];
  return (
    <ReportPopupView
      {...report}
      title={title}
      buttons={buttons}
      onClose={close}
      selectedRows={chosen && [chosen]}
      onChangeSelectedRows={([row]) => {
        setChosen(row);
        if (!row) return;
        onChange?.(row);
        // The popup closes later, since the report is still handling the change of its selected rows.
        queueMicrotask(() => close?.());
      }}
    />
  );
}
PlainSingleSelectReportLookupPopup.displayName = 'SingleSelectReportLookupPopup';

/** The popup of a lookup. It is open as long as its prop `isOpened` is true. */
export const SingleSelectReportLookupPopup = withLookupPopupPortal()(
  PlainSingleSelectReportLookupPopup,
);
