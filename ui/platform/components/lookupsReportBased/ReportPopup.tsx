/*
 * Adapts its props to `ReportPopupView`: it adds a close button in front of the caller's buttons
 * and turns the list of converters into an object. The remaining props are passed on unchanged.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import type { LookupPopupButton } from './common/LookupPopupButtons';
import { ReportPopupView } from './common/ReportPopupView';
import type { CellConverterDefinition } from './common/reportContract';
import { REPORT_LOOKUP_CONSTANTS } from './common/reportLookupConstants';
import './texts';

interface ReportPopupProps
  extends Pick<
    ComponentProps<typeof ReportPopupView>,
    | 'title'
    | 'popupWidth'
    | 'reportURI'
    | 'reportParams'
    | 'initialReportGlobalFilters'
    | 'additionalFields'
    | 'headerCustomContent'
    | 'popupHeaderCustomContent'
  > {
  cancelBtnLabel?: string;
  /** Further buttons of the popup, after "Close". */
  buttons?: readonly LookupPopupButton[];
  externalDataCellConverters?: readonly {
    type: string;
    registerCallback: CellConverterDefinition;
  }[];
  /**
   * Called by the close button, and also passed to the view as `onClose`.
   */
  close?: () => void;
}

/** A popup with a report that the user only reads. */
export function ReportPopup({
  cancelBtnLabel = localize('actions.close'),
  buttons = [],
  externalDataCellConverters,
  close,
  ...props
}: ReportPopupProps) {
  const closeButton = {
    id: REPORT_LOOKUP_CONSTANTS.LOOKUP_POPUP_BUTTON_ID.CLOSE,
    label: cancelBtnLabel,
    primary: false,
    onClick: () => close?.(),
  };
  // Makes pairs for `Object.fromEntries`: an entry with type "a" and callback f ends up as a
  // property "a" with the value f. If a type occurs twice, the last one wins. Without a list, the
  // view gets `undefined` instead of an empty object.
  const converters = externalDataCellConverters?.map(
    ({ type, registerCallback }) => [type, registerCallback] as const,
  );
  return (
    <ReportPopupView
      {...props}
      onClose={close}
      buttons={[closeButton, ...buttons]}
      externalDataCellConverters={converters && Object.fromEntries(converters)}
    />
  );
}
