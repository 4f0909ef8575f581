import type { FileChoice } from './files';

export interface CloudDriveOptions {
  /** Lets the page read the user's cloud drive. */
  token: string;
  /** In spite of its name: whether the user picks files to download, not one spreadsheet in the drive. */
  isUserAuthenticatedWithGoogle?: boolean;
}

/** A folder in the user's cloud drive, where the service can store files. */
export interface CloudFolder {
  id: string;
  name: string;
  /** A token that lets the service write to this folder of the user's cloud drive. */
  token: string;
}

export interface CloudDrive {
  /** Loads the cloud drive's library in advance. */
  prepare(): Promise<unknown>;
  /** Opens the cloud drive. If the user picks nothing, returns null for a spreadsheet, and [] for files. */
  pickFiles(options: CloudDriveOptions): Promise<FileChoice>;
  /** Lets the user choose a folder, starting with those whose name contains `searchText`. */
  pickFolder(searchText?: string): Promise<CloudFolder | undefined>;
}

/** Loads the access to the user's cloud drive. While `load` isn't set, files come only from the device. */
export const cloudDriveSlot: { load?: () => Promise<CloudDrive> } = {};
