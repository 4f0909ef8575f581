/*
 * Supplies the plugin list, the toolbars, the font menu and some fixed options with which a text
 * editor is configured. The desktop and mobile toolbars take their optional buttons from the same
 * helper, so a flag has the same effect in both. The families in the font menu are also what the
 * font command receives, and the code that sets font classes reads the first family to decide what
 * to do.
 */
import { localize } from '@tovu/i18n';
import '../texts';

export const EDITOR_THEME = { SILVER: 'silver' } as const;
export const TABLE_WRAP_OPTIONS = {
  table_default_styles: { 'overflow-wrap': 'break-word', width: '100%' },
} as const;
/**
 * This is both the value of the menu's first entry and the prefix by which adjustFontClasses
 * recognizes the default font. For that font no class is added; the font-family is removed from
 * the span instead.
 */
export const DEFAULT_EDITOR_FONT = 'DM Sans,sans-serif,deja-sans';
export const EDITOR_NOTIFICATION_TYPE = {
  SUCCESS: 'success',
  INFO: 'info',
  WARNING: 'warning',
  ERROR: 'error',
} as const;
/** How long the text editor shows a notification, in ms. */
export const EDITOR_NOTIFICATION_TIMEOUT = 3000;

export const FORMATTING_TOOLBAR_ROW =
  'bold italic underline strikethrough | removeformat | alignleft aligncenter alignright alignjustify | fontfamily fontsize';

/** The options of the font menu: their labels, and the font families that stored texts contain. */
export const listEditorFonts = () =>
  `${localize('core.textEditor.defaultFont', ['DM Sans Regular'])}=${DEFAULT_EDITOR_FONT};\n${FONTS}`;

/**
 * Each line is a label, "=" and the families. The first family determines the class:
 * "Roboto-Thin,Roboto,deja-sans" becomes "u-thin-font". The label doesn't count, so "Noto Sans
 * SemiBold" gives "u-medium-font" from NotoSans-Medium.
 */
const FONTS = `
  Andale Mono=andale mono,times,deja-sans;
  Arial=arial,helvetica,sans-serif,deja-sans;
  Arial Black=arial black,avant garde,deja-sans;
  Book Antiqua=book antiqua,palatino,deja-sans;
  Comic Sans MS=comic sans ms,sans-serif,deja-sans;
  Courier New=courier new,courier,deja-sans;
  Deja sans=deja-sans;
  Georgia=georgia,palatino,deja-sans;
  Helvetica=helvetica,deja-sans;
  Impact=impact,chicago,deja-sans;
  Roboto Bold=Roboto-Bold,Roboto,deja-sans;
  Roboto Italic=Roboto-Italic,Roboto,deja-sans;
  Roboto Light=Roboto-Light,Roboto,deja-sans;
  Roboto Medium=Roboto-Medium,Roboto,deja-sans;
  Roboto Regular=Roboto-Regular,Roboto,deja-sans;
  Roboto Thin=Roboto-Thin,Roboto,deja-sans;
  Noto Sans Regular=Noto Sans,sans-serif,deja-sans;
  Noto Sans Italic=NotoSans-Italic,Noto Sans,sans-serif,deja-sans;
  Noto Sans Light=NotoSans-Light,Noto Sans,sans-serif,deja-sans;
  Noto Sans SemiBold=NotoSans-Medium,Noto Sans,sans-serif,deja-sans;
  Noto Sans Bold=NotoSans-Bold,Noto Sans,sans-serif,deja-sans;
  Symbol=symbol,deja-sans;
  Tahoma=tahoma,arial,helvetica,sans-serif,deja-sans;
  Terminal=terminal,monaco,deja-sans;
  Times New Roman=times new roman,times,deja-sans;
  Trebuchet MS=trebuchet ms,geneva,deja-sans;
  Verdana=verdana,geneva,deja-sans;
  Webdings=webdings,deja-sans;
  Wingdings=wingdings,zapf dingbats,deja-sans;`
  .trim()
  .replaceAll(/\n\s+/g, '\n');

export function getEditorPlugins(hasVideo?: boolean, hasImages?: boolean, hasCount?: boolean) {
  // A new array for each call, so the plugins added below never carry over to another editor. A
  // flag that is undefined counts as off.
  const plugins = ['code', 'link', 'lists', 'table', 'autolink', 'advlist'];
  if (hasVideo) plugins.push('media');
  if (hasImages) plugins.push('image');
  if (hasCount) plugins.push('wordcount');
  return plugins;
}

interface Tools {
  hasInternalLinks?: boolean;
  hasVideo?: boolean;
  hasSpeech?: boolean;
}

/** The names of the optional buttons in the text editor's toolbar. */
function nameTools({ hasInternalLinks, hasVideo, hasSpeech }: Tools) {
  // The speech entry brings its own "|", so that no separator is left at the end of the toolbar
  // when the button is absent.
  return {
    link: hasInternalLinks ? 'externalLink internalLink panelLink' : 'link',
    video: hasVideo ? 'insertMedia' : '',
    speech: hasSpeech ? '| insertSpeechToText' : '',
  };
}

/** The toolbar's two rows, which stand side by side if there is enough space. */
export function getDesktopToolbar(tools: Tools) {
  const { link, video, speech } = nameTools(tools);
  return [
    FORMATTING_TOOLBAR_ROW,
    `cut copy pastetext | bullist numlist | outdent indent blockquote | undo redo | ${link} unlink insertImage ${video} cleanup code table | forecolor backcolor ${speech}`,
  ];
}

/**
 * Returns a single string instead of two rows, and leaves out removeformat. The buttons are
 * written out here again, so a change to the desktop rows doesn't reach this toolbar.
 */
export function getMobileToolbar(tools: Tools) {
  const { link, video, speech } = nameTools(tools);
  return `bold italic underline strikethrough | alignleft aligncenter alignright alignjustify | fontfamily fontsize | cut copy pastetext | bullist numlist | outdent indent blockquote | undo redo | ${link} unlink insertImage ${video} cleanup code table | forecolor backcolor ${speech}`;
}
