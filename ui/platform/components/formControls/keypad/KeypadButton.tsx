/*
 * Draws a keypad key as a button from its kind and text, and hands clicks to the caller, which
 * decides what the key does.
 */
import { localize } from '@tovu/i18n';
import { Icon } from '../../icons/Icon';
import type { KeypadKey } from './keypadKeys';
import '../texts';

const ICONS: Partial<Record<KeypadKey['kind'], string>> = {
  'clear-all': 'icon-reject',
  backspace: 'icon-backspace',
  ok: 'icon-tick',
};

const NAMES: Record<string, string> = {
  ',': 'core.keypad.decimalSign',
  '.': 'core.keypad.decimalSign',
  ':': 'core.keypad.colon',
  '-': 'core.keypad.minus',
  'clear-all': 'core.keypad.clearAll',
  backspace: 'core.keypad.backspace',
  ok: 'core.keypad.ok',
};

/** One key of the keypad. Signs and pictures have a name, digits are read as they are. */
export function KeypadButton({
  kind,
  text,
  isDisabled,
  onPress,
}: KeypadKey & { onPress: () => void }) {
  // The text goes before the kind: a minus key has the kind "negative" but is found by "-", while
  // "backspace" has no text and is found by its kind. A digit finds nothing, so its own text is
  // its name.
  const name = NAMES[text ?? kind];
  const icon = ICONS[kind];
  return (
    <button
      type="button"
      tabIndex={-1}
      data-key={isDisabled ? 'disabled' : kind}
      disabled={isDisabled}
      aria-label={name && localize(name)}
      onClick={onPress}
    >
      {icon ? <Icon icon={icon} /> : text?.replace('-', '−')}
    </button>
  );
}
