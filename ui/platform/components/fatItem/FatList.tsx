/*
 * Wraps each child element in a list item and sets the classes for columns, gaps and dividers.
 */
import { isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { getKey, listChildren } from '../../core/react/listChildren';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import './FatItem.css';

const validator = new ModifiersValidator({ 'm-max-2-columns': true, 'm-gap': true });

interface FatListProps {
  /**
   * Only elements get a list item; text between them is dropped. Positions for the keys are
   * counted after that, so text before an item doesn't shift it.
   */
  children?: ReactNode;
  /** Modifiers of the list: "m-max-2-columns" and "m-gap". */
  modifiers?: ModifiersValue;
  /**
   * On unless it's false, as for a list whose items have borders of their own.
   */
  hasDividers?: boolean;
}

/** A list of items in one column or two. */
export const FatList = ({ children, modifiers, hasDividers = true }: FatListProps) => (
  <ul
    className={classNames(
      'c-fat-list',
      useBackgroundModifiers(),
      validator.getModifiers(modifiers),
      hasDividers && 'm-has-dividers',
    )}
  >
    {listChildren(children)
      .filter((child) => isValidElement(child))
      .map((child, position) => (
        <li key={getKey(child, position)} className="c-fat-list__item">
          {child}
        </li>
      ))}
  </ul>
);
