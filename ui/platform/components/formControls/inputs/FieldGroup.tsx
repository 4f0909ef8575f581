/*
 * Wraps each truthy child in a list item and drops falsy ones, so a condition that yields `null`
 * or `false` leaves no empty item behind.
 */
import { Children, type ReactNode } from 'react';

interface FieldGroupProps {
  className?: string;
  itemClass?: string;
  children?: ReactNode;
}

/** A list of fields, used by older screens. */
export const FieldGroup = ({ className, itemClass = '', children }: FieldGroupProps) => (
  <ul className={className}>
    {Children.map(children, (child, index) =>
      child ? (
        <li key={index} className={`legacy-f-do-not-use ${itemClass}`}>
          {child}
        </li>
      ) : null,
    )}
  </ul>
);
FieldGroup.displayName = 'FieldGroup';
