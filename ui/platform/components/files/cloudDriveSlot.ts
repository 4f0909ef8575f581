import type { FileChoice } from './files';

export interface CloudDriveOptions {
  /** Lets the page read the user's cloud drive. */
  token: string;
  /** Whether the user picks files to download, and not a single sheet that stays in the drive. */
  isUserAuthenticatedWithGoogle?: boolean;
}

/** A folder in the user's drive, where the service can store something. */
export interface CloudFolder {
  id: string;
  name: string;
  /** Allows the service to write to the folder. */
  token: string;
}

export interface CloudDrive {
  /** Loads the cloud drive's library in advance. */
  prepare(): Promise<unknown>;
  /** Opens the drive. If the user picks nothing, the result is null for a sheet, and [] for files. */
  pickFiles(options: CloudDriveOptions): Promise<FileChoice>;
  /** Lets the user choose a folder, starting with those whose name contains `searchText`. */
  pickFolder(searchText?: string): Promise<CloudFolder | undefined>;
}

/** Loads the access to the user's cloud drive. While `load` isn't set, files come only from the device. */
export const cloudDriveSlot: { load?: () => Promise<CloudDrive> } = {};
