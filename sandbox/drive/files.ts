/*
 * Defines the fixed files of the simulated drive, which the picker lists and the drive script
 * reads by id. All are built by one helper, so their addresses follow from their ids.
 */
import type { PickedDocument } from '../../ui/platform/components/files/cloudDrive/driveLibrary';

export interface DriveFile extends PickedDocument {
  content: string;
}

const GOOGLE = 'application/vnd.google-apps';
export const FOLDER = `${GOOGLE}.folder`;

/**
 * The id has to be unique and fit for an address: `plan` gives `/sandbox/drive/files/plan`.
 */
const createFile = (id: string, name: string, mimeType: string, content: string): DriveFile => ({
  id,
  name,
  mimeType,
  content,
  url: `/sandbox/drive/files/${id}`,
  embedUrl: `/sandbox/drive/files/${id}?embedded=true`,
});

/** A drive with a plain file, a document that has to be exported, a sheet, and folders. */
export const driveFiles = [
  createFile('order', 'Work order 4711.txt', 'text/plain', 'Kran 7 prüfen\n'),
  createFile('plan', 'Site plan', `${GOOGLE}.document`, 'Where the crane stands\n'),
  createFile('hours', 'Hours & rates', `${GOOGLE}.spreadsheet`, 'Lift;2\n'),
  createFile('reports', 'Reports & lists', FOLDER, ''),
  createFile('archive', 'Archive 2026', FOLDER, ''),
];
