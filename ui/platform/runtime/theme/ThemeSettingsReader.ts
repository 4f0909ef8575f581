import { isEmpty, isObject } from '../objects/objectUtils';
import { DEFAULT_THEME_NAME } from './constants';
import { SYSTEM_THEMES } from './systemThemes';
import { ThemeTransform } from './ThemeTransform';
import type { ServerThemeRecord, ThemeObject } from './themeTypes';

/** Reads the theme from the attributes of `<html>`. Invalid settings result in the default theme. */
export const ThemeSettingsReader = {
  get(): ThemeObject {
    const { theme: name, themeSettings } = document.documentElement.dataset;
    return {
      ...readThemeSettings(themeSettings),
      name: name || DEFAULT_THEME_NAME,
      isMaximumThemingEnabled: true,
    };
  },

  /** Does nothing, since only the service writes the theme attributes of `<html>`. */
  set() {},
};

/** Reads a theme in the client's format, or converts the service's. Either may be percent-encoded. */
function readThemeSettings(text?: string): ThemeObject {
  try {
    const settings = text ? parse(text) : undefined;
    if (!isEmpty(settings || {})) {
      if (!isObject(settings)) throw new Error('They are no record.');
      return isObject(settings.main)
        ? settings
        : ThemeTransform.transform(settings as ServerThemeRecord);
    }
  } catch (error) {
    console.error("The page's theme settings can't be read.", error);
  }
  return ThemeTransform.transform(SYSTEM_THEMES.Neutral);
}

/** Parses a theme's JSON, which may be percent-encoded. Valid JSON isn't decoded: it may contain "%". */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return JSON.parse(decodePercent(text));
  }
}

/** Decodes UTF-8, single-byte ("%E9") and "%u0107" escapes; a bare percent sign stays. */
function decodePercent(text: string) {
  return text.replace(/%u([0-9a-f]{4})|(?:%[0-9a-f]{2})+/gi, (escapes, unit?: string) => {
    if (unit) return String.fromCharCode(Number.parseInt(unit, 16));
    try {
      return decodeURIComponent(escapes);
    } catch {
      return escapes.replace(/%(..)/g, (_, byte) => String.fromCharCode(Number.parseInt(byte, 16)));
    }
  });
}
