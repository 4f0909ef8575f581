/*
 * Puts several inputs into one `span`, inside a context that concerns the width of the inputs.
 * `InputInlineAction` is the same combination with a modifier that depends on the density.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { useCompactModifiers, useIsCompact } from '../density/useDensity';
import { ContextBaseInputFullWidth } from '../formControls/baseInput/inputWidthContext';
import './FormGridItemCombo.css';

const INLINE_ACTION = 'm-input-combo-inline-action';
/**
 * The inline action is listed too, although the props don't mention it, because
 * `InputInlineAction` passes it through the same check.
 */
const validator = new ModifiersValidator({
  'm-same-size': true,
  'm-same-size-strict': true,
  'm-items-wrap': true,
  'm-first-shrink': true,
  [INLINE_ACTION]: true,
});

interface FormGridItemComboProps {
  /** "m-same-size", "m-same-size-strict" (whatever the inputs contain), "m-items-wrap" or "m-first-shrink". */
  modifiers?: ModifiersValue;
  children?: ReactNode;
}

/** Several inputs side by side in one cell of a form. */
export function FormGridItemCombo({ modifiers, children }: FormGridItemComboProps) {
  const className = classNames(
    validator.getModifiers(modifiers),
    'c-form-grid-item-combo',
    useCompactModifiers(),
  );
  return (
    <ContextBaseInputFullWidth>
      <span className={className}>{children}</span>
    </ContextBaseInputFullWidth>
  );
}
FormGridItemCombo.displayName = 'FormGridItemCombo';
// Can stand before the definition, since function declarations are hoisted.
FormGridItemCombo.InputInlineAction = InputInlineAction;

/** An input with a button that belongs to it. */
export function InputInlineAction({ children }: { children?: ReactNode }) {
  // The modifier is set only in compact density. Otherwise the result is the same as a combination
  // without modifiers.
  const modifiers = useIsCompact() ? INLINE_ACTION : undefined;
  return <FormGridItemCombo modifiers={modifiers}>{children}</FormGridItemCombo>;
}
InputInlineAction.displayName = 'InputInlineAction';
