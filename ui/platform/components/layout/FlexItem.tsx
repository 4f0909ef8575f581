/*
 * Wraps each child in a list entry of its own, with classes for growing, shrinking, alignment,
 * spacing and order. The entries carry no spacing direction of their own: it comes from the
 * context that the surrounding `FlexGrid` sets.
 */
import { type ReactNode, useContext } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { getKey, listChildren } from '../../core/react/listChildren';
import {
  type Align,
  AXES,
  FlexDirectionContext,
  getItemAlignmentClass,
  getSpacingClass,
  type Spacing,
} from './flexClasses';

interface FlexItemProps {
  canGrow?: boolean;
  canGrowOnMobile?: boolean;
  canShrink?: boolean;
  canShrinkOnMobile?: boolean;
  hasFullWidthOnMobile?: boolean;
  crossAxisAlign?: Align;
  crossAxisAlignOnMobile?: Align;
  spaceBeforeItem?: { mainAxis?: Spacing; crossAxis?: Spacing };
  canMoveToStartOnMobile?: boolean;
  canMoveToEndOnMobile?: boolean;
  children?: ReactNode;
}

/** Sets how its children are laid out in the surrounding grid. Each child is an item of its own. */
export function FlexItem({ spaceBeforeItem = {}, children, ...props }: FlexItemProps) {
  // Needed to turn the main and cross axes into vertical or horizontal spacing classes.
  const direction = useContext(FlexDirectionContext);
  const className = classNames(
    getSwitchClass('m-grow', props.canGrow),
    getSwitchClass('m-shrink', props.canShrink),
    getSwitchClass('m-mob-grow', props.canGrowOnMobile),
    getSwitchClass('m-mob-shrink', props.canShrinkOnMobile),
    props.hasFullWidthOnMobile && 'm-mob-width-100',
    getItemAlignmentClass('desktop', props.crossAxisAlign),
    getItemAlignmentClass('mobile', props.crossAxisAlignOnMobile),
    getSpacingClass(direction, AXES.MAIN, spaceBeforeItem.mainAxis),
    getSpacingClass(direction, AXES.CROSS, spaceBeforeItem.crossAxis),
    props.canMoveToStartOnMobile && 'm-mob-order--1',
    props.canMoveToEndOnMobile && 'm-mob-order-1',
  );
  // Returns the entries without a wrapper, so that they are direct children of the grid's `ul`.
  return listChildren(children).map((child, index) => (
    <li key={getKey(child, index)} className={className}>
      {child}
    </li>
  ));
}
FlexItem.displayName = 'FlexItem';

/**
 * Has three states: `m-grow-1` for true, `m-grow-0` for false, and no class if the prop is not
 * set, which leaves the matter to the style sheet.
 */
const getSwitchClass = (name: string, isOn?: boolean) =>
  isOn === undefined ? undefined : `${name}-${isOn ? 1 : 0}`;
