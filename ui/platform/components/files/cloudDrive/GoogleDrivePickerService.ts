/*
 * Sets up a picker in which folders are what the user chooses, with a title and four views that
 * share the same type filter. The picker library must be loaded before, as `buildPicker` throws
 * without it.
 */
import { localize } from '@tovu/i18n';
import type { PickerAnswer } from './driveLibrary';
import { buildPicker } from './openPicker';
import '../texts';

const FOLDERS = 'application/vnd.google-apps.folder';

/** Lets the user pick a folder in the cloud drive. */
export const GoogleDrivePickerService = {
  buildGoogleDrivePicker: (
    token: string,
    callback: (answer: PickerAnswer) => void,
    searchText = '',
  ) =>
    buildPicker(token, callback, (builder, { DocsView, ViewId }) => {
      builder.setTitle(localize('reports.selectFolder'));
      // The search text narrows the first two views; the last two still offer folders with other
      // names.
      const views = [
        new DocsView().setIncludeFolders(true).setOwnedByMe(true).setQuery(searchText),
        new DocsView().setIncludeFolders(true).setOwnedByMe(false).setQuery(searchText),
        new DocsView(ViewId.RECENTLY_PICKED),
        new DocsView().setIncludeFolders(true),
      ];
      for (const view of views) {
        builder.addView(view.setMimeTypes(FOLDERS).setSelectFolderEnabled(true));
      }
    }),
};
