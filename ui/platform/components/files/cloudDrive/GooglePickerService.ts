/*
 * Offers spreadsheets in four views and turns the picked one into a record that links to it,
 * without fetching its content. The picker library must be loaded before the picker is built.
 */
import type { CloudSheet } from '../files';
import type { PickerAnswer } from './driveLibrary';
import { buildPicker, listPicked, loadGooglePicker } from './openPicker';

const SHEETS = 'application/vnd.google-apps.spreadsheet';

/** Lets the user pick one sheet, which stays in the cloud drive. */
export const GooglePickerService = {
  loadGooglePicker,

  buildGooglePicker: (token: string, callback: (answer: PickerAnswer) => void) =>
    buildPicker(token, callback, (builder, { DocsView, ViewId }) => {
      const views = [
        new DocsView().setOwnedByMe(true).setIncludeFolders(true),
        new DocsView().setOwnedByMe(false).setIncludeFolders(true),
        new DocsView(ViewId.RECENTLY_PICKED),
        new DocsView().setIncludeFolders(true),
      ];
      for (const view of views) {
        // A folder can't be selected, since the record made from the answer describes a sheet.
        builder.addView(view.setMimeTypes(SHEETS).setSelectFolderEnabled(false));
      }
    }),

  /** Null when nothing was picked. */
  async getSelectedFile(answer: PickerAnswer): Promise<CloudSheet | null> {
    // `listPicked` gives `undefined` for any action but a pick, and an empty list has no first
    // entry, so both lead to null.
    const sheet = listPicked(answer)?.[0];
    if (!sheet) return null;
    const { id, name, url, embedUrl } = sheet;
    return {
      id,
      display_name: name,
      file_size: 0,
      sheetUrl: embedUrl,
      sheetLinkUrl: url,
      _links: { content_r: url, delete: url },
    };
  },
};
