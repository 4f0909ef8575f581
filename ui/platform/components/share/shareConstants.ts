/** How many characters the title of a QR code takes. */
export const QR_TITLE_MAX_LENGTH = 20;
/** What a downloaded QR code without a title is called. */
export const QR_DEFAULT_FILE_NAME = 'qr';

/** An address to share. */
export interface SharePage {
  link: string;
  /** What stands under its QR code at first. Some views have no name. */
  qrTitle: string | null;
  /** Names its tab, where several are shared. */
  tabName?: string;
  description?: string;
}

/** A longer title as its QR code begins with it. */
export function cutQrTitle(given: string | null) {
  const title = given ?? '';
  // Not in the middle of an emoji, which is two characters to a text.
  const characters = [...title];
  return characters.length > QR_TITLE_MAX_LENGTH
    ? `${characters.slice(0, QR_TITLE_MAX_LENGTH).join('')}...`
    : title;
}

/** Titles come from views that anybody may have named, and must not lead to another folder. */
export const getQrFileName = (title: string) =>
  title.replace(/[\\/:*?"<>|\p{C}]/gu, '_').replace(/^[.\s]+/, '') || QR_DEFAULT_FILE_NAME;
