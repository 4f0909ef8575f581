import type { CloudFolder } from '../../../components/files/cloudDriveSlot';

export interface FileOptions {
  selectedExportType: string;
  show_header?: boolean;
  useUnicode?: boolean;
  page_break_group: number | string;
}

const toFlag = (value?: boolean) => (value ? '1' : '0');

/**
 * The address from which the service returns the file's download address. With a folder of a cloud drive,
 * fetching the file writes it to that folder. The address then contains a secret: the access token for the
 * user's drive.
 */
export function buildExportUrl(dataUrl: string, options: FileOptions, folder?: CloudFolder) {
  const query = new URLSearchParams({
    export_type: options.selectedExportType,
    show_header: toFlag(options.show_header),
    use_unicode: toFlag(options.useUnicode),
    page_break_group: String(options.page_break_group),
    ...(folder && {
      drive_folder_id: folder.id,
      google_access_token: folder.token,
      send_to_google_drive: '1',
    }),
  });
  return `${dataUrl}?${query}`;
}

/** The stored group level that starts new pages, or 0 if the view no longer has so many levels. */
export const getPageBreakValidValue = (stored: unknown, groupsCount: number) =>
  Number(stored) > 0 && groupsCount >= Number(stored) ? Number(stored) : 0;
