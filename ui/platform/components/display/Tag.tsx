import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import './Tag.css';
import './texts';

const COLORS = ['charcoal', 'lemon', 'lime', 'magenta', 'ocean', 'teal', 'violet'];
const MODIFIERS = [
  'm-predefined',
  'm-open',
  'm-miscellaneous',
  'm-small',
  ...COLORS.flatMap((color) => [`m-${color}-lighter`, `m-${color}-dark`]),
];
/** Colours of tags also come from the service's records, so an unknown one only brings a warning. */
const validator = new ModifiersValidator(
  Object.fromEntries(MODIFIERS.map((name) => [name, true])),
  true,
);

interface TagProps {
  label?: string;
  /** A colour, "m-small", or "m-predefined" for a tag without a label: "New" or, with "m-open", "Open". */
  modifiers?: ModifiersValue;
}

/** A status or category in one or two words. */
export function Tag({ label, modifiers }: TagProps) {
  const names = validator.getModifiers(modifiers);
  const isPredefined = names.includes('m-predefined');
  if (isPredefined && label) {
    throw new Error('Tag with predefined type should not contain any label.');
  }
  if (!isPredefined && !label) {
    throw new Error('Tag with status or miscellaneous type should contain a label.');
  }
  return (
    <div className={classNames(useVisualRefreshModifier(), names, 'c-tag')}>
      {label || localize(names.includes('m-open') ? 'core.open' : 'core.NEW')}
    </div>
  );
}
