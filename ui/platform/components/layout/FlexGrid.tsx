/*
 * Draws its children as entries of a flex list and turns alignment, spacing and wrapping props
 * into CSS classes. The direction goes into a context, from which each `FlexItem` inside learns
 * which way the main axis runs. Children that draw their own `li` are left as they are, and the
 * others are wrapped in one.
 */
import { isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { getKey, listChildren } from '../../core/react/listChildren';
import { FlexItem } from './FlexItem';
import {
  ALIGN,
  type Align,
  AXES,
  DIRECTIONS,
  type Direction,
  FlexDirectionContext,
  getAlignmentClass,
  getSpacingClass,
  SPACING,
  type Spacing,
} from './flexClasses';
import './FlexGrid.css';

/** A line between two items of a grid. */
const FlexSeparator = ({ isFullHeight = false }: { isFullHeight?: boolean }) => (
  <li className={classNames('m-separator', isFullHeight && 'm-full-height')} />
);
FlexSeparator.displayName = 'FlexSeparator';

interface FlexGridProps {
  direction?: Direction;
  mainAxisAlign?: Align;
  crossAxisAlign?: Align;
  /** The alignment on phones. By default it is the same as on wider screens. */
  mainAxisAlignOnMobile?: Align;
  crossAxisAlignOnMobile?: Align;
  canShrinkChildren?: boolean;
  canWrapChildren?: boolean;
  canWrapChildrenOnMobile?: boolean;
  /**
   * The main axis follows the direction: `mainAxis` is the horizontal space in a row and the
   * vertical one in a column.
   */
  spaceBetweenChildren?: {
    mainAxis?: Spacing;
    mainAxisOnMobile?: Spacing;
    crossAxis?: Spacing;
    crossAxisOnMobile?: Spacing;
  };
  children?: ReactNode;
}

/** Sets its children in a row or a column. */
export function FlexGrid({
  direction = DIRECTIONS.ROW,
  mainAxisAlign: main = ALIGN.START,
  crossAxisAlign: cross = ALIGN.START,
  mainAxisAlignOnMobile = main,
  crossAxisAlignOnMobile = cross,
  canShrinkChildren = true,
  canWrapChildren = false,
  canWrapChildrenOnMobile = false,
  spaceBetweenChildren: space = {},
  children,
}: FlexGridProps) {
  // The mobile values default to the desktop ones, which works because parameter defaults can use
  // parameters that stand before them.
  const onMobile = { main: mainAxisAlignOnMobile, cross: crossAxisAlignOnMobile };
  // Alignment takes both axes at once, as one class names the horizontal and the vertical side.
  // Spacing has a class for each axis.
  const className = classNames(
    'c-flex',
    direction === DIRECTIONS.COLUMN && 'm-column',
    !canShrinkChildren && 'm-no-shrink',
    canWrapChildren && 'm-wrap',
    canWrapChildrenOnMobile && 'm-mob-wrap',
    getAlignmentClass(direction, 'desktop', { main, cross }),
    getAlignmentClass(direction, 'mobile', onMobile),
    getSpacingClass(direction, AXES.MAIN, space.mainAxis),
    getSpacingClass(direction, AXES.MAIN, space.mainAxisOnMobile, 'mobile'),
    getSpacingClass(direction, AXES.CROSS, space.crossAxis),
    getSpacingClass(direction, AXES.CROSS, space.crossAxisOnMobile, 'mobile'),
  );
  // A nested grid provides its own direction, so items always follow the nearest grid.
  return (
    <FlexDirectionContext value={direction}>
      <ul className={className}>
        {listChildren(children).map((child, index) =>
          isGridPart(child) ? child : <li key={getKey(child, index)}>{child}</li>,
        )}
      </ul>
    </FlexDirectionContext>
  );
}
FlexGrid.displayName = 'FlexGrid';
FlexGrid.DIRECTIONS = DIRECTIONS;
FlexGrid.AXES = AXES;
FlexGrid.ALIGN = ALIGN;
FlexGrid.SPACING = SPACING;
FlexGrid.FlexItem = FlexItem;
FlexGrid.FlexSeparator = FlexSeparator;

/**
 * Compares the component itself, not what it draws. A component that returns a `FlexItem` isn't
 * recognised, and its entries would end up inside another `li`.
 */
const isGridPart = (child: ReactNode) =>
  isValidElement(child) && (child.type === FlexItem || child.type === FlexSeparator);
