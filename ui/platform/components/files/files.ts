import type { UploadedFileRecord } from '../../services/documents/uploadedFiles';

/** A spreadsheet that stays in the user's cloud drive, as a record like those of uploaded documents. */
export interface CloudSheet extends Omit<UploadedFileRecord, 'id'> {
  id: string;
  /** The address that shows the spreadsheet in an iframe. `sheetLinkUrl` opens it in the cloud drive. */
  sheetUrl: string;
  sheetLinkUrl: string;
}

export type ChosenFile = File | CloudSheet;
export type FileChoice = ChosenFile | readonly ChosenFile[] | null | undefined;

export const listChosen = (choice: FileChoice) => [choice ?? []].flat() as ChosenFile[];

/** Leaves out spreadsheets, which stay in the cloud drive and have no content here. */
export const listFiles = (choice: FileChoice) =>
  listChosen(choice).filter((chosen) => chosen instanceof File);

export const getChosenName = (chosen: ChosenFile) =>
  chosen instanceof File ? chosen.name : chosen.display_name;
