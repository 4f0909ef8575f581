/** What a downloaded QR code without a title is called. */
export const DEFAULT_QR_FILE_NAME = 'qr';

/** How many characters the title of a QR code takes. */
export const QR_TITLE_LENGTH = 20;

/** An address to share. */
export interface ShareLink {
  link: string;
  qrTitle: string;
  tabName?: string;
  description?: string;
}

/** A longer title as its QR code begins with it. */
export const cutQrTitle = (title: string) =>
  title.length > QR_TITLE_LENGTH ? `${title.slice(0, QR_TITLE_LENGTH)}...` : title;
