import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { BADGE_CONSTANTS } from './badgeConstants';
import './Badge.css';

const { MAX_COUNTER, SIZE, COLOR } = BADGE_CONSTANTS;
const validator = new ModifiersValidator(
  Object.fromEntries([...Object.values(SIZE), COLOR.BLUE].map((name) => [name, true])),
  true,
);
const isLargeSize = (name: string) => name === SIZE.MEDIUM || name === SIZE.LARGE;

export interface BadgeProps {
  /** The number of new items, which only badges of the medium and large sizes show. */
  counter?: number;
  modifiers?: ModifiersValue;
}

/** Shows that there is something new, by a dot or a counter. */
export function Badge({ counter = 0, modifiers }: BadgeProps) {
  const names = validator.getModifiers(modifiers);
  const isLarge = names.some(isLargeSize);
  const isOverflowing = counter > MAX_COUNTER;
  if (isLarge && counter <= 0) return null;
  const shown = isOverflowing
    ? names.map((name) => (isLargeSize(name) ? SIZE.SMALL : name))
    : names;
  return (
    <span className={classNames([...new Set(shown)], 'c-badge')} data-test="badge-component">
      {isLarge && !isOverflowing && <span className="c-badge__counter">{counter}</span>}
    </span>
  );
}
