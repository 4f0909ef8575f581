/*
 * Registers the English texts of the colour components when it is imported. The names of shades
 * are derived from the same keys that the palettes use, so a new shade gets its text without an
 * entry here.
 */
import { addTexts } from '../../core/i18n/addTexts';
import { capitalize } from '../../core/text/stringUtils';
import { COLOR_SHADES } from './baseColors';
import { COLOR_BRIGHTNESS, getCustomShadeLabels } from './customShades';

/**
 * The prefix is cut off because the keys are nested under `core.colors` below. "customColor"
 * occurs once per brightness, but `Object.fromEntries` keeps a single entry.
 */
const PALETTE = [
  ...Object.values(COLOR_SHADES).flatMap((shades) => shades.map(({ tooltip }) => tooltip)),
  ...Object.values(COLOR_BRIGHTNESS).flatMap(getCustomShadeLabels),
].map((key) => key.replace('core.colors.', ''));
const NAMED = ['gray', 'lightGray', 'lightRed', 'lightGreen', 'lightYellow'];

/** "lightRed1" in words: "Light red 1". */
const toWords = (key: string) => capitalize(key.replace(/[A-Z]|\d+/g, ' $&').toLowerCase());

export const texts = addTexts({
  core: {
    colors: Object.fromEntries([...PALETTE, ...NAMED].map((key) => [key, toWords(key)])),
    colorPalettePicker: {
      textColorSelector: 'Colors for {title}',
      colorValue: '{value}',
      colorGradientValue: '{value}',
      customColorWithHexValue: 'Custom color {hex}',
      textColorHexadecimalInputField: '{title}, as # and six digits',
    },
    editColor: 'Choose a color',
    redTheme: 'Red',
  },
  aml: { riskRating: { green: 'Green', yellow: 'Yellow' } },
  editor: { Color: 'Color' },
});
