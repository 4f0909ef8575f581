/*
 * Turns a file's extension into one of three kinds of preview, and gives the popup's container a
 * function that fetches the matching content. That function asks for the document's record first.
 * For a text document it then merges in the HTML found at the first page's preview address. The
 * container decides when to call it, so rendering this component requests nothing by itself.
 */
import { useCallback } from 'react';
import {
  type FilePreviewProps,
  PREVIEW_FILE_EXTENSIONS,
} from '../../components/files/filePreviewSlot';
import type { ShownInPopup } from '../../components/popups/ViewPopupService';
import { FilePreviewService } from './FilePreviewService';
import { PREVIEW_TYPE, PreviewPopupContainer } from './PreviewPopupContainer';

/** Shows a stored document without downloading it. */
export function FilePreviewPopup({
  fileType,
  docId,
  hrActionId,
  downloadUrl,
  close,
}: FilePreviewProps & ShownInPopup) {
  const previewType = getPreviewType(fileType);
  const load = useCallback(async () => {
    const document = await FilePreviewService.getPreviewDoc(docId, hrActionId);
    const [first] = document.pages ?? [];
    const address = first?._links?.preview;
    // Pictures are loaded from their addresses later. A text document without an address keeps
    // `html` undefined, which the container shows as an error.
    if (previewType !== PREVIEW_TYPE.DOC || !address) return document;
    return { ...document, ...(await FilePreviewService.getHTMLContent(address)) };
  }, [docId, hrActionId, previewType]);
  return (
    <PreviewPopupContainer
      previewType={previewType}
      downloadUrl={downloadUrl}
      close={close}
      onGetPreviewDocument={load}
    />
  );
}
FilePreviewPopup.displayName = 'FilePreviewPopup';

/**
 * An extension in neither list, such as "pdf", is shown as pictures of its pages.
 */
function getPreviewType(extension: string) {
  if (PREVIEW_FILE_EXTENSIONS.IMAGES.includes(extension)) return PREVIEW_TYPE.IMAGE;
  const isText = PREVIEW_FILE_EXTENSIONS.DOCS.includes(extension);
  return isText ? PREVIEW_TYPE.DOC : PREVIEW_TYPE.PDF_IMAGE;
}
