import type { ComponentType } from 'react';

export interface FilePreviewProps {
  /** The extension of the document's name, in lower case. */
  fileType: string;
  docId: number | string;
  /** Of the request that the document belongs to, when it isn't stored yet. */
  hrActionId?: number | string;
  downloadUrl?: string;
}

/** What shows a document without downloading it. Until it is filled in, there is no preview. */
export const filePreviewSlot: { load?: () => Promise<ComponentType<FilePreviewProps>> } = {};

/** What can be shown: pictures, texts that the service turns into markup, and pages as pictures. */
export const PREVIEW_FILE_EXTENSIONS = {
  IMAGES: ['bmp', 'gif', 'jfif', 'jpe', 'jpeg', 'jpg', 'png'],
  PDF: 'pdf',
  DOCS: ['doc', 'rtf', 'txt', 'docx'],
};

export const isFilePreviewable = (extension: string) =>
  Object.values(PREVIEW_FILE_EXTENSIONS).flat().includes(extension);

/** What stands after the last dot; a name without one counts whole. */
export const getPreviewFileExtension = (name?: string | null) => name?.split('.').pop() || 'NA';
