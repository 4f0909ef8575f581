/*
 * Holds the state of the export popup and connects the preparation of the view with its three ways
 * out: a download, a cloud drive or a delivery. Opening the popup starts a job; its id gives the
 * address for files and its `jobUrl` the one for deliveries. The current settings are built into
 * the download address on each render, so changing one asks for another link. Applying the extra
 * settings replaces the stored ones and prepares a new job, since the old job was made before
 * them.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useState } from 'react';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { explainFailure } from '../../../core/http/explainFailure';
import { SystemBrowser } from '../../../core/navigation/SystemBrowser';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportState } from '../../model/ReportState';
import { type ExportJob, ReportExportService } from '../../model/requests/ReportExportService';
import {
  ExportExtraSettingsPopupContainer,
  type ExportExtraSettingsPopupProps,
} from '../exportSettings/ExportExtraSettingsPopupContainer';
import { ExportReportPopup } from './ExportReportPopup';
import { buildExportUrl, getPageBreakValidValue } from './exportAddress';
import { buildPageBreakOptions, EXPORT_TYPES } from './exportConstants';
import { PreExportRunner } from './PreExportRunner';
import { useDelivery } from './useDelivery';
import { useDownloadLink } from './useDownloadLink';
import { useDriveExport } from './useDriveExport';
import './texts';

export interface ExportReportPopupProps
  extends ShownInPopup,
    Pick<ReportState, 'columns' | 'exportSettings' | 'isColumnBased' | 'showCustomSettings'>,
    Pick<ExportExtraSettingsPopupProps, 'extraExportSettings' | 'isExtraFontSizeAllowed'>,
    Pick<ReportApiHandlers, 'onApplyExtraSettings'> {
  /**
   * The number of group levels in the view. With 0 the page break field is hidden.
   */
  groupsCount: number;
  isDeliverToEnabled?: boolean;
  onRunPreExport: ReportApiHandlers['onLoadExportAssets'];
  /** Called when the report was sent to a delivery destination. */
  onDeliverCompleted: () => void;
}

/** Exports the report's current view to a file or a cloud drive, or sends it to a printer or folder. */
export function ExportReportPopupContainer({
  isDeliverToEnabled = false,
  onRunPreExport,
  onDeliverCompleted,
  groupsCount,
  close,
  ...report
}: ExportReportPopupProps) {
  // `job` and `reason` are both missing while the view is prepared, which is what `isLoading` is
  // derived from below.
  const { job, reason, prepare } = usePreExport(onRunPreExport);
  const [extraExportSettings, setExtraExportSettings] = useState(report.extraExportSettings ?? {});
  // Stays `undefined` until the user picks a type, so that the default below can still follow the
  // types that the job allows.
  const [fileType, setFileType] = useState<string>();
  const [useUnicode, setUseUnicode] = useState(false);
  const [isShowExtraSettingsPopup, setIsShowExtraSettingsPopup] = useState(false);
  // Whether the file was downloaded with the current export settings.
  const [isDownloaded, setIsDownloaded] = useState(false);
  const delivery = useDelivery(isDeliverToEnabled);

  const types = report.exportSettings.export_types;
  // Gives `undefined` while there is no job or no list of limits, so no type is excluded then.
  const isTooLong = ({ type }: { type: string }) => job?.exportTypesExceedsLimit?.includes(type);
  const exportTypes = types.filter((type) => !isTooLong(type));
  const csv = exportTypes.find(({ type }) => type === EXPORT_TYPES.CSV);
  // The user's choice wins, then CSV, then the first type left. With PDF, CSV and Xlsx this is
  // CSV; if CSV and PDF are too long, it is Xlsx. If no type is left it is `undefined`, which
  // disables the export buttons.
  const selectedExportType = fileType ?? (csv ?? exportTypes[0])?.type;

  // The stored page break may be from a view with more levels: a stored 3 with two groups becomes
  // 0 here, while the stored value itself stays unchanged.
  const options = {
    selectedExportType: selectedExportType ?? '',
    show_header: extraExportSettings.show_header === true,
    useUnicode,
    page_break_group: getPageBreakValidValue(extraExportSettings.page_break_group, groupsCount),
  };
  const dataUrl = job && ReportExportService.downloadDataUrl(job.jobId);
  // A drive sheet can't be downloaded, so no address is passed to `useDownloadLink` for it.
  const isFile = selectedExportType && selectedExportType !== EXPORT_TYPES.DRIVE_SHEET;
  const link = useDownloadLink(dataUrl && isFile ? buildExportUrl(dataUrl, options) : undefined);
  // The address is built when a folder is known, so the folder's token doesn't get into the
  // download link above. The button that starts this appears only once there is a job, and thus a
  // `dataUrl`.
  const drive = useDriveExport((folder) => buildExportUrl(dataUrl ?? '', options, folder));

  // Receives the changes of the file fields by field name. Names other than the two handled here
  // become keys of the extra settings, such as `page_break_group` with the text "2", which
  // `getPageBreakValidValue` turns into 2. A changed setting no longer matches the downloaded
  // file, so its success message goes.
  const changeSetting = (value: string | boolean, name = '') => {
    setIsDownloaded(false);
    if (name === 'selectedExportType') setFileType(String(value));
    else if (name === 'useUnicode') setUseUnicode(value === true);
    else setExtraExportSettings((others) => ({ ...others, [name]: value }));
  };

  async function deliver() {
    const { show_header } = extraExportSettings;
    const { page_break_group } = options;
    // Without a job, or if the delivery doesn't succeed, the popup stays open with the user's
    // choices, so that they can try again.
    if (!job || !(await delivery.deliver(job.jobUrl, { show_header, page_break_group }))) return;
    onDeliverCompleted();
    close?.();
  }
  async function download(address: string) {
    // Opens the file right after the click, since browsers block windows that open later by themselves.
    if ((await SystemBrowser.open(address, '_system')) !== false) setIsDownloaded(true);
  }
  // The delivery is checked first, because a link may well be loaded while the user has chosen to
  // deliver.
  const handleExport = () => {
    if (delivery.isDelivering) void deliver();
    else if (link.download) void download(link.download);
  };

  return (
    <>
      <ExportReportPopup
        exportTypes={exportTypes}
        reason={reason}
        delivery={delivery}
        link={link}
        drive={drive}
        isExported={isDownloaded || drive.isDone}
        isDeliverToEnabled={isDeliverToEnabled}
        selectedExportType={selectedExportType}
        useUnicode={useUnicode}
        extraExportSettings={extraExportSettings}
        excludedTypes={types.filter(isTooLong)}
        isLoading={!job && !reason}
        hasAdvancedSettings={Boolean(report.isColumnBased && report.showCustomSettings)}
        showPageBreakField={groupsCount > 0}
        pageBreakOptions={buildPageBreakOptions(groupsCount)}
        pageBreakGroup={options.page_break_group}
        onExport={handleExport}
        onClose={() => close?.()}
        onCloseInfoMessage={() => {
          // `isExported` is true if either the download or the drive export is done, so both have
          // to be reset to remove the message.
          setIsDownloaded(false);
          drive.forget();
        }}
        onPrepare={() => {
          // Destinations that failed to load are fetched again along with the view, so one click
          // retries both.
          void prepare();
          if (delivery.hasFailed) delivery.load();
        }}
        onSettingChange={changeSetting}
        onOpenExtraSettings={() => setIsShowExtraSettingsPopup(true)}
      />
      <PopupPortal
        id="export-extra-settings-popup"
        isOpened={isShowExtraSettingsPopup}
        onClose={() => setIsShowExtraSettingsPopup(false)}
      >
        <ExportExtraSettingsPopupContainer
          extraExportSettings={extraExportSettings}
          columns={report.columns}
          isExtraFontSizeAllowed={report.isExtraFontSizeAllowed}
          onApplyExtraSettings={report.onApplyExtraSettings}
          onAfterApplyExtraSettings={(applied) => {
            setExtraExportSettings(applied);
            // Returns to the default type. If PDF was chosen before, the popup shows CSV again
            // after the settings are applied, provided that the new job allows it.
            setFileType(undefined);
            setIsDownloaded(false);
            void prepare();
          }}
        />
      </PopupPortal>
    </>
  );
}

/** Exports the report when the popup opens. `job` and `reason` are missing until the service is done. */
function usePreExport(onRunPreExport: ReportApiHandlers['onLoadExportAssets']) {
  // The runner below is created once and keeps the function it was given, so it gets this wrapper
  // instead of the prop of the first render.
  const run = useEvent(onRunPreExport);
  // One runner for as long as the popup is mounted. A new one on each render couldn't abort the
  // runs of those before it.
  const [runner] = useState(() => new PreExportRunner({ onRunPreExport: run }));
  const [outcome, setOutcome] = useState<{ job?: ExportJob; reason?: string }>({});
  const prepare = useCallback(async () => {
    // Clearing the outcome removes the old job and reason, so the popup shows that it is loading
    // again.
    setOutcome({});
    try {
      // If a newer run replaces this one, the promise doesn't settle and the function stops here,
      // so an old job can't overwrite a newer one.
      setOutcome({ job: await runner.runPreExport() });
    } catch (error) {
      console.error(error);
      setOutcome({ reason: explain(error) });
    }
  }, [runner]);
  // `prepare` and `runner` stay the same between renders, so rendering again doesn't start another
  // export. Closing the popup aborts the run, and its result is then dropped.
  useEffect(() => {
    void prepare();
    return () => runner.abortPreExport();
  }, [prepare, runner]);
  return { ...outcome, prepare };
}

/** Why the report couldn't be exported. If the service's export has failed, `error` is a text. */
const explain = (error: unknown) =>
  typeof error === 'string'
    ? error
    : explainFailure(error, localize('reports.exportNotPrepared')).join(' ');
