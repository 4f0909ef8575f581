/*
 * Renders a checkbox input inside a label, where the spans after the input draw the switch. It
 * holds no state: `checked` comes from the caller, and a change goes back through `callOnChange`
 * with the new boolean and the name. The class names join color mode, background and validated
 * modifiers with those for density, size and label position.
 */
import type { InputHTMLAttributes, ReactNode, Ref } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { useColorModeModifier } from '../colorMode/ColorMode';
import { useIsCompact } from '../density/useDensity';
import { callOnChange } from '../formControls/control/inputUtils';
import './Toggle2.css';

const validator = new ModifiersValidator({ 'm-field-height': true });

/** All further props go to the input element. */
export interface Toggle2Props
  extends Omit<InputHTMLAttributes<HTMLInputElement>, 'checked' | 'onChange' | 'size' | 'type'> {
  /**
   * Null and undefined count as off. The input gets `Boolean(checked)`, so it stays a controlled
   * input even without a value.
   */
  checked?: boolean | null;
  label?: ReactNode;
  /** The accessible name of a toggle without a label. */
  title?: string;
  /**
   * Matters only together with `label`, since the class for the position depends on it.
   */
  labelPos?: 'top' | 'right';
  size?: 'medium' | 'small';
  modifiers?: ModifiersValue;
  toggleTrackingId?: string;
  onChange?: (checked: boolean, name?: string) => void;
  /**
   * Not picked out by name below, so it reaches the input with the remaining props.
   */
  ref?: Ref<HTMLInputElement>;
}

/** A switch that turns something on or off at once. */
export function Toggle2({
  label,
  title,
  name,
  checked,
  labelPos = 'top',
  size = 'medium',
  modifiers,
  toggleTrackingId,
  onChange,
  ...others
}: Toggle2Props) {
  // The set keeps a modifier that comes from several sources from appearing twice. Empty entries
  // are filtered out when the names are joined.
  const names = new Set([
    'c-toggle',
    useColorModeModifier(),
    ...useBackgroundModifiers(),
    ...validator.getModifiers(modifiers),
  ]);
  const isCompact = useIsCompact();
  return (
    <label
      className={joinClassNames([...names].filter(Boolean), {
        'm-compact': isCompact,
        [`m-${size}`]: true,
        [`m-${labelPos}-label`]: label,
      })}
      data-tracking-id={toggleTrackingId}
    >
      <input
        {...others}
        checked={Boolean(checked)}
        type="checkbox"
        className="c-toggle__input"
        title={title}
        aria-label={title}
        onChange={({ target }) => callOnChange(target.checked, { name, onChange })}
      />
      <span className="c-toggle__appearance">
        <span className="c-toggle__switch" />
      </span>
      <span className="c-toggle__overlay" />
      {label && <span className="c-toggle__label">{label}</span>}
    </label>
  );
}
Toggle2.displayName = 'Toggle2';
