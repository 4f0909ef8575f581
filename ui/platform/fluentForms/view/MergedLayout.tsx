/*
 * Wraps neighbouring form nodes in the layout that their description names, either columns or a
 * combo grid item. Without a description, or with an unknown type, the children are rendered bare,
 * so the fields themselves don't disappear.
 */
import type { ComponentProps, ReactNode } from 'react';
import { FormGridItemCombo } from '../../components/layout/FormGridItemCombo';
import { LayoutColumns } from '../../components/layout/LayoutColumns';
import { classNames } from '../../core/dom/domUtils';
import { FORM_LAYOUT_TYPE } from '../../forms/pageModel';
import type { LayoutDescription } from './mergedLayouts';
import './MergedLayout.css';

type ColumnProps = ComponentProps<typeof LayoutColumns>;

interface MergedLayoutProps {
  layoutDescription?: LayoutDescription;
  children?: ReactNode;
}

/** The layout that neighbouring nodes of a form share. */
export function MergedLayout({ layoutDescription, children }: MergedLayoutProps) {
  if (!layoutDescription) return children;
  const { layoutType, layoutProps } = layoutDescription;
  switch (layoutType) {
    case FORM_LAYOUT_TYPE.COLUMN: {
      // `isDoubleColumn` is taken out because it turns into a class name here. The other props are
      // spread after `isAutoMax4Columns`, so a description can override that default.
      const { isDoubleColumn, classNames: ofNode, ...columns } = layoutProps as ColumnProps;
      return (
        <LayoutColumns
          isAutoMax4Columns
          {...columns}
          classNames={classNames('m-specific-wrap', isDoubleColumn && 'm-wide-fields', ofNode)}
        >
          {children}
        </LayoutColumns>
      );
    }
    case FORM_LAYOUT_TYPE.FORM_GRID_ITEM_COMBO: {
      const { modifiers, sameSize, itemsWrap, firstShrink } = layoutProps;
      // Flags become modifier classes: with only `sameSize` set, `m-same-size-strict` joins the
      // names from `modifiers`.
      const own = {
        'm-same-size-strict': sameSize,
        'm-items-wrap': itemsWrap,
        'm-first-shrink': firstShrink,
      };
      const names = classNames(modifiers as string, own);
      return <FormGridItemCombo modifiers={names}>{children}</FormGridItemCombo>;
    }
    default:
      console.error(`[MergedLayout] unknown layoutType=${layoutType}`);
      return children;
  }
}
