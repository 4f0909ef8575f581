/*
 * Draws the export popup from its props and keeps no state of its own. While the view is being
 * prepared, or after that has failed, the body shows the loading or failure state and the footer
 * just the closing button. Once the view is ready, the body shows messages, failures that can be
 * retried and the settings fields, and the footer adds the export buttons. File settings go up
 * through `onSettingChange`, delivery settings straight to `delivery.change`, and both come back
 * as new props.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { cloudDriveSlot } from '../../../components/files/cloudDriveSlot';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ReportExportSettings } from '../../../services/reports/reportViewRecords';
import { ExportSettings, type ExportSettingsProps } from './ExportSettings';
import type { useDelivery } from './useDelivery';
import type { useDownloadLink } from './useDownloadLink';
import type { useDriveExport } from './useDriveExport';
import './texts';

interface ExportReportPopupProps
  extends Pick<
    ExportSettingsProps,
    | 'isDeliverToEnabled'
    | 'pageBreakOptions'
    | 'selectedExportType'
    | 'showPageBreakField'
    | 'useUnicode'
  > {
  /** Whether the view is still being prepared for the export. */
  isLoading: boolean;
  /** Why the view couldn't be prepared for the export. */
  reason?: string;
  /**
   * The types that can still be chosen. Types with too many rows are in `excludedTypes` instead,
   * so the two lists don't overlap.
   */
  exportTypes: ReportExportSettings['export_types'];
  /** Export types for which the report has too many rows. */
  excludedTypes: ReportExportSettings['export_types'];
  /**
   * Just `show_header` is read here, and it must be exactly `true` to tick the check box.
   */
  extraExportSettings: Record<string, unknown>;
  /**
   * The level whose groups start new pages, or 0 for no page break. It must be one of the values
   * in `pageBreakOptions`.
   */
  pageBreakGroup: number;
  hasAdvancedSettings: boolean;
  /**
   * Also holds the choice between file and delivery, so `isDelivering` decides what the Export
   * button needs before it can be clicked.
   */
  delivery: ReturnType<typeof useDelivery>;
  link: ReturnType<typeof useDownloadLink>;
  drive: ReturnType<typeof useDriveExport>;
  /** Whether the file was downloaded, or saved to the user's cloud drive. */
  isExported?: boolean;
  /**
   * Has to clear everything that makes `isExported` true, or the success message stays after it is
   * dismissed.
   */
  onCloseInfoMessage: () => void;
  onExport: () => void;
  onClose: () => void;
  /**
   * Prepares the view again after a failure, when the user clicks to try again.
   */
  onPrepare: () => void;
  onSettingChange: ExportSettingsProps['onChange'];
  onOpenExtraSettings: () => void;
}

/**
 * The export buttons are left out until the view is ready, so neither can be clicked without a
 * prepared view. The drive button also needs a Google login and a registered
 * `cloudDriveSlot.load`, and is disabled while a delivery is chosen.
 */
export function ExportReportPopup(props: ExportReportPopupProps) {
  const { isLoading, reason, selectedExportType, delivery, link, drive } = props;
  // A failed preparation is no longer loading, so `reason` has to be checked too. Otherwise the
  // settings would appear for a view that couldn't be prepared.
  const isReady = !isLoading && !reason;
  // A delivery needs a destination and a file needs its link. The comparison with `undefined` lets
  // a destination with the id 0 count as chosen.
  const canExport = delivery.isDelivering
    ? delivery.deliverySetting.deliveryDestination !== undefined
    : link.download !== undefined;
  return (
    <PopupWrapper width="normal" onClose={props.onClose}>
      <PopupWrapper.Header title={localize('core.export')} />
      <PopupWrapper.Body>
        {isReady ? (
          <PreparedExport {...props} />
        ) : (
          <LoadingInPopup reasons={reason ? [reason] : undefined} onTryAgain={props.onPrepare} />
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize(props.isExported ? 'actions.close' : 'actions.cancel')}
          onClick={props.onClose}
        />
        {isReady && User.logged_in_with_google && cloudDriveSlot.load && (
          <StyledButton
            primary
            label={localize('employee.googleExportLabels.exportToGoogleDrive')}
            disabled={delivery.isDelivering || !selectedExportType}
            onClick={() => void drive.exportToDrive()}
          />
        )}
        {isReady && (
          <StyledButton
            primary
            label={localize('core.export')}
            disabled={!selectedExportType || !canExport}
            onClick={props.onExport}
          />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * The body of a prepared export. A failed link is hidden while a delivery is chosen, since a
 * delivery doesn't use it, but destinations that failed to load are reported either way.
 */
function PreparedExport({
  delivery,
  link,
  drive,
  excludedTypes,
  ...props
}: ExportReportPopupProps) {
  // Without excluded types this is an empty text, which is falsy, so the message below is left
  // out.
  const names = excludedTypes.map(({ display_name }) => display_name).join(', ');
  // The drive and the delivery can fail independently, so both reasons may be shown at once.
  const reasons = [drive.reason, delivery.reason].filter((reason) => reason !== undefined);
  return (
    <>
      <EditedPopupReasons popup={{ reasons }} />
      {names && (
        <InlineMessages isIncludeMargin>
          <InlineMessages.Info>
            {names} {localize('reports.formatsAreNotAvailable')}
          </InlineMessages.Info>
        </InlineMessages>
      )}
      <div className="c-export-popup__failures">
        {link.hasFailed && !delivery.isDelivering && (
          <LoadFailure text="reports.fileLinkFailed" onTryAgain={() => void link.reload()} />
        )}
        {delivery.hasFailed && (
          <LoadFailure text="reports.destinationsNotLoaded" onTryAgain={delivery.load} />
        )}
      </div>
      {(props.isExported || props.hasAdvancedSettings) && (
        <div className="c-export-popup__top">
          <InlineMessages>
            {props.isExported && (
              <InlineMessages.SuccessPersistent onDismiss={props.onCloseInfoMessage}>
                {localize('reports.fileWasExported')}
              </InlineMessages.SuccessPersistent>
            )}
          </InlineMessages>
          {props.hasAdvancedSettings && (
            <StyledButton
              label={localize('reports.exportSettings')}
              onClick={props.onOpenExtraSettings}
            />
          )}
        </div>
      )}
      <ExportSettings
        exportTypeOptions={props.exportTypes}
        selectedExportType={props.selectedExportType}
        exportTypeRadio={delivery.deliverySetting.exportTypeRadio}
        showPageBreakField={props.showPageBreakField}
        pageBreakOptions={props.pageBreakOptions}
        selectedPageBreakGroup={props.pageBreakGroup}
        isDeliverToEnabled={props.isDeliverToEnabled}
        deliveryDestinationOptions={delivery.deliveryDestinationOptions}
        selectedDeliveryDestination={delivery.deliverySetting.deliveryDestination}
        selectedNumberOfCopies={delivery.deliverySetting.numberOfCopies}
        showHeader={props.extraExportSettings.show_header === true}
        showHeaderPropertyName="show_header"
        useUnicode={props.useUnicode}
        onChange={props.onSettingChange}
        onDeliverySettingChange={delivery.change}
      />
    </>
  );
}
