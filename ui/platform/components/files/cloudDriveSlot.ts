import type { FileChoice } from './files';

export interface CloudDriveOptions {
  /** Lets the page read the user's drive. */
  token: string;
  /** Several files of any kind are fetched; without it one sheet is picked, and stays where it is. */
  isUserAuthenticatedWithGoogle?: boolean;
}

export interface CloudDrive {
  /** Opens the drive; resolves with nothing when nothing was picked. */
  pickFiles(options: CloudDriveOptions): Promise<FileChoice>;
}

/** What opens the user's cloud drive. Until it is filled in, files come from the device only. */
export const cloudDriveSlot: { load?: () => Promise<CloudDrive> } = {};
