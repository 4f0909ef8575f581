import type { FileChoice } from './files';

export interface CloudDriveOptions {
  /** Lets the page read the user's drive. */
  token: string;
  /** Several files of any kind are fetched; without it one sheet is picked, and stays where it is. */
  isUserAuthenticatedWithGoogle?: boolean;
}

export interface CloudDrive {
  /** Loads what the drive needs to open. */
  prepare(): Promise<unknown>;
  /** Opens the drive; resolves with nothing when no sheet was picked, and with an empty list without files. */
  pickFiles(options: CloudDriveOptions): Promise<FileChoice>;
}

/** What opens the user's cloud drive. Until it is filled in, files come from the device only. */
export const cloudDriveSlot: { load?: () => Promise<CloudDrive> } = {};
