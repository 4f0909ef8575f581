import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { delayPromiseTask } from '../../../core/async/promiseUtils';
import { explainFailure } from '../../../core/http/explainFailure';
import { Modal } from '../../modals/Modal';
import { PopupService } from '../../popups/PopupService';
import type { PopupWidth } from '../../popups/PopupWrapper';
import type { LookupPopupButton } from '../common/LookupPopupButtons';
import { ReportPopupView } from '../common/ReportPopupView';
import type {
  BasicReportContext,
  ReportBasedLookupEntryProps,
  ReportLookupOption,
} from '../common/reportContract';
import { REPORT_LOOKUP_CONSTANTS } from '../common/reportLookupConstants';
import { withLookupPopupPortal } from '../common/withLookupPopupPortal';
import '../texts';

export interface MultiSelectReportLookupPopupProps
  extends Pick<
    ReportBasedLookupEntryProps,
    | 'reportURI'
    | 'reportParams'
    | 'reportRowSelectionSettings'
    | 'isSelectAllPagesAllowed'
    | 'initialReportGlobalFilters'
  > {
  popupId?: string;
  title?: string;
  popupWidth?: PopupWidth;
  applyBtnLabel?: string;
  cancelBtnLabel?: string;
  customButtonsConfig?: readonly LookupPopupButton[];
  /** Whether the popup's "Close" button comes before its "Apply" button. */
  shouldFollowStandardFooterButtonsOrdering?: boolean;
  trackingId?: string;
  value?: readonly ReportLookupOption[];
  /**
   * Called with the selected rows, or with `undefined` if the selection was cleared. If all rows of the
   * report were selected, `rows` is empty, `keysRef` is the id of the set that the service stores, and
   * `count` is the size of that set.
   */
  onChange?: (rows?: readonly ReportLookupOption[], keysRef?: string, count?: number) => void;
  close?: () => void;
}

const { APPLY, CLEAR_AND_CLOSE, CLOSE } = REPORT_LOOKUP_CONSTANTS.LOOKUP_POPUP_BUTTON_ID;
const NONE: readonly never[] = [];

/** A report in which the user selects rows and then applies the selection. */
export function PlainMultiSelectReportLookupPopup({
  title = localize('core.browseAndSelect'),
  applyBtnLabel = localize('core.apply'),
  cancelBtnLabel = localize('actions.close'),
  customButtonsConfig = NONE,
  shouldFollowStandardFooterButtonsOrdering = false,
  trackingId = 'default',
  value = NONE,
  onChange,
  close,
  ...props
}: MultiSelectReportLookupPopupProps) {
  const [selectedRows, setSelectedRows] = useState(value);
  const [report, setReport] = useState<BasicReportContext | null>(null);
  const isApplying = useRef(false);
  const { isSelectAllPagesAllowed } = props;

  const finish = (...choice: Parameters<NonNullable<typeof onChange>>) => {
    onChange?.(...choice);
    close?.();
  };
  const applyFromReport = async () => {
    if (!report || isApplying.current) return;
    isApplying.current = true;
    report.clearInlineMessages();
    try {
      const keySet = await showProgress(report.getRowSelection().getSelectedRowsKeySet());
      if (!keySet.isPersistedKeySet()) finish(selectedRows);
      else finish([], String(keySet.getPersistedKeySetId()), keySet.getSize());
    } catch (error) {
      // Shows the error in the report, whose rows stay selected, so that the user can try again.
      report.showError(explainFailure(error));
    }
    isApplying.current = false;
  };

  const toTrackingId = (button: string) => `${trackingId}-multiselectReportLookup-${button}-button`;
  const applyButton: LookupPopupButton = {
    id: APPLY,
    label: applyBtnLabel,
    primary: true,
    // If all pages can be selected, only the report knows the selection, so its size isn't checked.
    isDisabled: isSelectAllPagesAllowed ? !report : !selectedRows.length,
    trackingId: toTrackingId('apply'),
    onClick: isSelectAllPagesAllowed ? applyFromReport : () => finish(selectedRows),
  };
  const closeButton: LookupPopupButton = {
    id: CLOSE,
    label: cancelBtnLabel,
    primary: false,
    mode: 'desktop',
    trackingId: toTrackingId('close'),
    onClick: () => close?.(),
  };
  const clearButton: LookupPopupButton = {
    id: CLEAR_AND_CLOSE,
    label: localize('core.clearAndClose'),
    primary: false,
    mode: 'mobile',
    isDisabled: !selectedRows.length,
    trackingId: toTrackingId('clearAndClose'),
    onClick: () => finish(),
  };
  return (
    <ReportPopupView
      {...props}
      title={title}
      selectedRows={selectedRows}
      onClose={close}
      isMultiSelect
      onChangeSelectedRows={setSelectedRows}
      reportContextRef={setReport}
      buttons={[
        ...customButtonsConfig.map((button) => ({ ...button, isCustom: true })),
        clearButton,
        ...(shouldFollowStandardFooterButtonsOrdering
          ? [closeButton, applyButton]
          : [applyButton, closeButton]),
      ]}
    />
  );
}
PlainMultiSelectReportLookupPopup.displayName = 'MultiSelectReportLookupPopup';

/** Shows a progress dialog if the promise takes a while, as it does when all rows are selected. */
function showProgress<Result>(promise: Promise<Result>) {
  const id = 'progressBar';
  delayPromiseTask({
    promise,
    delay: 300,
    beforeCallback: () => Modal.progress({ id, title: localize('core.processing') }),
    afterCallback: () => PopupService.closeById(id),
  });
  return promise;
}

/** The popup of a lookup. It is open as long as its prop `isOpened` is true. */
export const MultiSelectReportLookupPopup = withLookupPopupPortal()(
  PlainMultiSelectReportLookupPopup,
);
