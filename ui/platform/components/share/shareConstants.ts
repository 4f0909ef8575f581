export const QR_TITLE_MAX_LENGTH = 20;
/** What a downloaded QR code without a title is called. */
export const QR_DEFAULT_FILE_NAME = 'qr';

/** A page whose address the user can share. */
export interface SharePage {
  link: string;
  /** The initial title of the QR code. Null if the shared page has no name. */
  qrTitle: string | null;
  /** The label of the page's tab in the popup for sharing, if the popup offers several pages. */
  tabName?: string;
  description?: string;
}

/** Shortens a title that is too long for a QR code. */
export function cutQrTitle(given: string | null) {
  const title = given ?? '';
  // Spread into characters, so that no emoji is cut in half.
  const characters = [...title];
  return characters.length > QR_TITLE_MAX_LENGTH
    ? `${characters.slice(0, QR_TITLE_MAX_LENGTH).join('')}...`
    : title;
}

/** Turns a title into a safe file name. Any user may have written the title, so it can't name a folder. */
export const getQrFileName = (title: string) =>
  title.replace(/[\\/:*?"<>|\p{C}]/gu, '_').replace(/^[.\s]+/, '') || QR_DEFAULT_FILE_NAME;
