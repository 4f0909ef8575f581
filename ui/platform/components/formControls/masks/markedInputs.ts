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
/** A keyboard of the page is open; what it types isn't complete yet. */
let isKeyboardOpen = false;
const followKeyboard = ({ type }: Event) => {
  isKeyboardOpen = type === KEYBOARD_OPEN_EVENT;
};

/** Masks a plain input from now on. */
export function maskMarkedInput(input: HTMLInputElement) {
  if (masked.has(input)) return;
  const { mask: name = '' } = input.dataset;
  // Phones have fields of their own for these.
  if (Device.mobile && (name === 'date' || name === 'time')) return;
  const createMask = Object.hasOwn(MASKS, name) ? MASKS[name] : undefined;
  if (!createMask) {
    throw new Error('formatter is not defined (please, ckeck [data-mask] attribute)');
  }
  // Wrong settings are told before anybody types.
  createMask(input);
  masked.add(input);
  maskField(input, () => createMask(input));
  // Only the first call of these counts.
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
