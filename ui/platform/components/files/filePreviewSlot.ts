import type { ComponentType } from 'react';

export interface FilePreviewProps {
  /** The extension of the document's name, in lower case. */
  fileType: string;
  docId: number | string;
  downloadUrl: string;
}

/** What shows a document without downloading it. Until it is filled in, there is no preview. */
export const filePreviewSlot: { load?: () => Promise<ComponentType<FilePreviewProps>> } = {};

const PREVIEWED = 'bmp gif jfif jpe jpeg jpg png pdf doc rtf txt docx'.split(' ');

export const isFilePreviewable = (extension: string) => PREVIEWED.includes(extension);

/** What stands after the last dot; a name without one counts whole. */
export const getPreviewFileExtension = (name?: string | null) => name?.split('.').pop() || 'NA';
