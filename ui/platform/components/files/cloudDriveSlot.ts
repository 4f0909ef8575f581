import type { FileChoice } from './files';

export interface CloudDriveOptions {
  /** Lets the page read the user's drive. */
  token: string;
  /** Several files of any kind are fetched; without it one sheet is picked, and stays where it is. */
  isUserAuthenticatedWithGoogle?: boolean;
}

/** Where something can be put in the user's drive. */
export interface CloudFolder {
  id: string;
  name: string;
  /** Lets the service write there. */
  token: string;
}

export interface CloudDrive {
  /** Loads what the drive needs to open. */
  prepare(): Promise<unknown>;
  /** Opens the drive; resolves with nothing when no sheet was picked, and with an empty list without files. */
  pickFiles(options: CloudDriveOptions): Promise<FileChoice>;
  /** Lets the user choose a folder, beginning with those of that name; nothing when they don't. */
  pickFolder(searchText?: string): Promise<CloudFolder | undefined>;
}

/** What opens the user's cloud drive. Until it is filled in, files come from the device only. */
export const cloudDriveSlot: { load?: () => Promise<CloudDrive> } = {};
