/** The file types that the file dialog offers for attachments to a chat message. */
export const ACCEPTED_ATTACHMENTS =
  '.docx, .doc, .pdf, .xls, .xlsx, .pptx, audio/*, image/*, video/*';
export const MAX_ATTACHMENTS_PER_SELECTION = 10;
/** The file types that the chat service refuses, as the user reads them. */
export const REFUSED_ATTACHMENTS =
  '.aac, .aiff, .apk, .application, .avi, .bmp, .cr2, .csv, .cur, .dng, .exe, .f4v, .flv, .fts, .hdr, .hevc, .html, .ico, .jsp, .odp, .ods, odt, .ott, .rtf, .txt, .wav, .winrar zip, .wma, .wmv, .pkg, .rpm';

export const CHAT_CONTENT_TYPES = {
  QUICK_REPLIES: 'QUICK_REPLIES',
  TEXT: 'TEXT',
  PLUGIN: 'PLUGIN',
  POSTBACK: 'POSTBACK',
  LIST_PICKER: 'LIST_PICKER',
  RICH_LINK: 'RICH_LINK',
} as const;

export const PLUGIN_ELEMENT_TYPES = {
  MENU: 'MENU',
  TEXT_AND_BUTTONS: 'TEXT_AND_BUTTONS',
  TITLE: 'TITLE',
  SUBTITLE: 'SUBTITLE',
  CARD: 'CARD',
  BUTTON: 'BUTTON',
  TEXT: 'TEXT',
  FILE: 'FILE',
  SATISFACTION_SURVEY: 'SATISFACTION_SURVEY',
  IFRAME_BUTTON: 'IFRAME_BUTTON',
} as const;
