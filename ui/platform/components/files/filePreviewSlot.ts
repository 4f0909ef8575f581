import type { ComponentType } from 'react';

export interface FilePreviewProps {
  /** The extension of the document's name, in lower case. */
  fileType: string;
  docId: number | string;
  /** The id of the HR request that the document belongs to, if the document isn't stored yet. */
  hrActionId?: number | string;
  downloadUrl?: string;
}

/** Loads the preview, which shows a document without downloading it. While `load` isn't set, there is none. */
export const filePreviewSlot: { load?: () => Promise<ComponentType<FilePreviewProps>> } = {};

/** The types with a preview: images, PDF pages as images, and texts that the service converts to HTML. */
export const PREVIEW_FILE_EXTENSIONS = {
  IMAGES: ['bmp', 'gif', 'jfif', 'jpe', 'jpeg', 'jpg', 'png'],
  PDF: 'pdf',
  DOCS: ['doc', 'rtf', 'txt', 'docx'],
};

export const isFilePreviewable = (extension: string) =>
  Object.values(PREVIEW_FILE_EXTENSIONS).flat().includes(extension);

/** The text after the last dot. A name without a dot is returned as a whole. */
export const getPreviewFileExtension = (name?: string | null) => name?.split('.').pop() || 'NA';
