/*
 * Lets the user pick a cloud drive folder, requests a download link from an address built for that
 * folder, and then has the file saved to the drive. The hook keeps one outcome: done, a reason to
 * show, or neither while it is at work or after the user has picked nothing.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { type CloudFolder, cloudDriveSlot } from '../../../components/files/cloudDriveSlot';
import { Modal } from '../../../components/modals/Modal';
import { explainFailure } from '../../../core/http/explainFailure';
import { isRefusal } from '../../../core/http/isRefusal';
import { ReportExportService } from '../../model/requests/ReportExportService';
import '../../../components/files/texts';
import './texts';

/** The key under which the tab stores the name of the last selected folder. */
const FOLDER_KEY = 'driveName';

interface Outcome {
  isDone?: boolean;
  reason?: string;
}

/** Exports to a folder of the user's cloud drive. Only one request contains the drive's access token. */
export function useDriveExport(getAddress: (folder: CloudFolder) => string) {
  const [outcome, setOutcome] = useState<Outcome>({});

  async function exportToDrive() {
    setOutcome({});
    let folder: CloudFolder | undefined;
    try {
      const drive = await cloudDriveSlot.load?.();
      folder = await drive?.pickFolder(sessionStorage.getItem(FOLDER_KEY) ?? '');
    } catch (error) {
      console.error(error);
      setOutcome({ reason: localize('core.cloudDriveNotOpened') });
    }
    // Without a folder the export ends quietly. If opening the drive threw, the reason set above
    // stays on screen.
    if (!folder) return;
    sessionStorage.setItem(FOLDER_KEY, folder.name);
    const endProgress = Modal.progress({ content: localize('core.processing') });
    setOutcome(await save(getAddress(folder)));
    endProgress();
  }
  return { ...outcome, exportToDrive, forget: () => setOutcome({}) };
}

async function save(address: string): Promise<Outcome> {
  let download: string;
  try {
    download = await ReportExportService.getDownloadLink(address);
  } catch (error) {
    // The save request hasn't been made yet, so the text can state that the file isn't in the
    // folder.
    return { reason: explainFailure(error, localize('reports.fileNotInDrive')).join(' ') };
  }
  try {
    await ReportExportService.saveToGoogleDrive(download);
    return { isDone: true };
  } catch (error) {
    // Only a refusal proves that the file wasn't saved. After any other failure it may be there,
    // and a blind retry could store it twice.
    const isRefused = isRefusal(error);
    return {
      reason: isRefused
        ? explainFailure(error, localize('reports.fileNotInDrive')).join(' ')
        : localize('reports.fileMayBeInDrive'),
    };
  }
}
