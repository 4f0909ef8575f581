import { localize } from '@tovu/i18n';
import { Modal } from '../../modals/Modal';
import { loadDriveParts, type PickedDocument, type PickerAnswer } from './driveLibrary';
import { GoogleAuthService } from './GoogleAuthService';
import { buildPicker, listPicked, loadGooglePicker } from './openPicker';
import '../../modals/texts';
import '../texts';

const OFFICE = 'application/vnd.openxmlformats-officedocument';
/** The types and file extensions to which the drive's own kinds of documents are exported. */
const EXPORTS: Record<string, { name: string; format: string } | undefined> = {
  'application/vnd.google-apps.document': {
    name: `${OFFICE}.wordprocessingml.document`,
    format: '.docx',
  },
  'application/vnd.google-apps.spreadsheet': {
    name: `${OFFICE}.spreadsheetml.sheet`,
    format: '.xlsx',
  },
  'application/vnd.google-apps.presentation': {
    name: `${OFFICE}.presentationml.presentation`,
    format: '.pptx',
  },
  'application/vnd.google-apps.drawing': { name: 'application/pdf', format: '.pdf' },
};

/** Fetches any number of files from the user's drive. */
export const GoogleDriveFileService = {
  loadGooglePicker,

  buildGooglePicker: (token: string, callback: (answer: PickerAnswer) => void) =>
    buildPicker(token, callback, (builder, { DocsView, Feature }) =>
      builder
        .addView(new DocsView().setIncludeFolders(true))
        .enableFeature(Feature.NAV_HIDDEN)
        .enableFeature(Feature.MULTISELECT_ENABLED),
    ),

  /** The files in the order in which they were picked. A dialog names the files that can't be loaded. */
  async getSelectedFile(answer: PickerAnswer): Promise<File[]> {
    const picked = listPicked(answer);
    if (!picked) return [];
    const files: File[] = [];
    const missing: string[] = [];
    const title = localize('core.processing');
    const endProgress = Modal.progress({ id: 'GET_SELECTED_FILE_PROGRESS', title });
    for (const document of picked) {
      try {
        files.push(await download(document));
      } catch (error) {
        console.error(error);
        missing.push(document.name);
      }
    }
    endProgress();
    if (missing.length) {
      Modal.error({ content: localize('core.filesNotFetched', [missing.join(', ')]) });
    }
    return files;
  },
};

async function download({ id: fileId, name, mimeType }: PickedDocument) {
  // Only initializes the cloud drive's library. The access token itself isn't needed here.
  await GoogleAuthService.getGoogleAuthenticationToken();
  const { client } = await loadDriveParts('client');
  await client.load('drive', 'v3');
  const { files } = client.drive;
  const target = EXPORTS[mimeType];
  const { body } = await (target
    ? files.export({ fileId, mimeType: target.name, alt: 'media' })
    : files.get({ fileId, alt: 'media' }));
  const bytes = Uint8Array.from(body, (character) => character.charCodeAt(0));
  return new File([bytes], target ? `${name} ${target.format}` : name, {
    type: target?.name ?? mimeType,
  });
}
