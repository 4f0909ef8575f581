import { Device } from '../../../core/shell/Device';
import { KEYBOARD_CLOSE_EVENT, KEYBOARD_OPEN_EVENT } from '../../../core/UiConstants';
import { DateMask } from './DateMask';
import { DecimalMask } from './DecimalMask';
import type { Mask } from './Mask';
import { MilitaryTimeMask } from './MilitaryTimeMask';
import { maskField } from './maskField';
import { NumericMask } from './NumericMask';
import { PatternMask } from './PatternMask';
import { TimeMask } from './TimeMask';

/** The masks by the values of "data-mask"; their settings stand in further attributes. */
const MASKS: Record<string, (input: HTMLInputElement) => Mask> = {
  bulk: (input) => new MilitaryTimeMask(readSettings(input)),
  date: ({ dataset }) => new DateMask(dataset.maskPattern || undefined),
  decimal: (input) => new DecimalMask(readSettings(input)),
  numeric: (input) => new NumericMask(readSettings(input)),
  pattern: ({ dataset }) => new PatternMask(dataset.maskPattern),
  time: () => new TimeMask(),
};

const masked = new WeakSet<HTMLInputElement>();
/** Whether the page's own keyboard is open. Until it closes, the typed text isn't complete. */
let isKeyboardOpen = false;
const followKeyboard = ({ type }: Event) => {
  isKeyboardOpen = type === KEYBOARD_OPEN_EVENT;
};

/** Applies the mask that the "data-mask" of an input names. */
export function maskMarkedInput(input: HTMLInputElement) {
  if (masked.has(input)) return;
  const { mask: name = '' } = input.dataset;
  // Skips date and time inputs on phones, which have their own.
  if (Device.mobile && (name === 'date' || name === 'time')) return;
  const createMask = Object.hasOwn(MASKS, name) ? MASKS[name] : undefined;
  if (!createMask) {
    throw new Error('formatter is not defined (please, ckeck [data-mask] attribute)');
  }
  // Creates the mask once in advance, so that wrong settings cause an error before the user types.
  createMask(input);
  masked.add(input);
  maskField(input, () => createMask(input));
  // Adding the same listeners again has no effect.
  document.addEventListener(KEYBOARD_OPEN_EVENT, followKeyboard);
  document.addEventListener(KEYBOARD_CLOSE_EVENT, followKeyboard);
  input.addEventListener('change', () => {
    if (!isKeyboardOpen) input.value = createMask(input).complete(input.value);
  });
}

function readSettings({ dataset, attributes }: HTMLInputElement) {
  const toNumber = (text?: string) => (Number.isNaN(Number(text)) ? undefined : Number(text));
  return {
    min: toNumber(dataset.maskMin),
    max: toNumber(dataset.maskMax),
    fraction: toNumber(dataset.maskFraction),
    separator: dataset.maskSeparator || undefined,
    maxlength: toNumber(attributes.getNamedItem('maxlength')?.value),
  };
}
