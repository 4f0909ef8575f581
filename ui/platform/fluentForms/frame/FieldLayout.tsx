/*
 * Draws the `div` around a field or an action and gives it classes for its kind, for the caller's
 * `className` and for the modifiers in its settings.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import type { ActionNode, FieldNode } from '../../forms/pageModel';

const validator = new ModifiersValidator({ 'm-title': true, 'm-value': true });

interface FieldLayoutProps {
  model: FieldNode | ActionNode;
  className?: string;
  children?: ReactNode;
}

/** The element around each field and action of a form. */
export function FieldLayout({ model, className, children }: FieldLayoutProps) {
  const { type, _display } = model;
  // An action without a `uiType` gets `m-action`. A field without one gets no class for its kind.
  const kind = _display?.uiType || (type === 'action' && type);
  const modifiers = _display?.uiTypeProps?.modifiers as ModifiersValue;
  return (
    <div
      className={classNames(
        'c-fluent-form-field',
        kind && `m-${kind}`,
        className,
        validator.getModifiers(modifiers),
      )}
    >
      {children}
    </div>
  );
}
