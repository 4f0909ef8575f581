import type { CSSProperties, MouseEventHandler, ReactNode, Ref } from 'react';
import { spanColumns } from '../../../components/table/longTable/cellProps';
import { classNames } from '../../../core/dom/domUtils';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { reportToggles } from '../../model/reportToggles';
import { OF_CONTROLS } from '../narrow/getFoldingProps';
import type { CellIndent } from './cellIndent';

const HEADS: readonly unknown[] = ['header', 'group'];

export interface GridCellProps {
  variant?:
    | 'header'
    | 'inline-filter'
    | 'data'
    | 'group'
    | 'no-data'
    | 'totals-label'
    | 'totals-value';
  isFixedLeft?: boolean;
  isFixedRight?: boolean;
  isLastFixedLeft?: boolean;
  isLastFixedRight?: boolean;
  /** The place of a fixed cell in its row, from 0. */
  fixedPosition?: number;
  /** It holds boxes or buttons. */
  isControl?: boolean;
  isActions?: boolean;
  hasWideControl?: boolean;
  isActive?: boolean;
  isInEvenRow?: boolean;
  isHighlighted?: boolean;
  isLastRowCell?: boolean;
  isGroupingApplied?: boolean;
  isGroupingExtraCell?: boolean;
  align?: string;
  indent?: CellIndent;
  verticalAlign?: 'center';
  paddingTop?: boolean;
  isNoLeftBorder?: boolean;
  isCompactView?: boolean;
  selectedColumnNames?: readonly string[];
  columnName?: string;
  colSpan?: number;
  headers?: string;
  cellId?: string;
  ariaLabel?: string;
  ariaSort?: 'ascending' | 'descending';
  highlighterColor?: string;
  onClick?: MouseEventHandler<HTMLTableCellElement>;
  children?: ReactNode;
  ref?: Ref<HTMLTableCellElement>;
}

/** The one cell of which all rows of the grid are made. */
export function GridCell({
  variant = 'data',
  colSpan,
  headers,
  cellId,
  columnName = '',
  ariaLabel,
  ariaSort,
  highlighterColor,
  onClick,
  children,
  ref,
  ...look
}: GridCellProps) {
  const Cell = HEADS.includes(variant) ? 'th' : 'td';
  const { isFixedLeft, isFixedRight, fixedPosition } = look;
  const isSticky = isFixedLeft && isDefined(fixedPosition);
  const style: CSSProperties = {
    ...(colSpan && spanColumns(colSpan).style),
    // The layout counts from 1.
    ...(isSticky && { left: `var(--left-of-column-${fixedPosition + 1})` }),
  };
  return (
    <Cell
      ref={ref}
      id={cellId}
      className={classNames(`c-grid-cell m-${variant}`, getModifiers(look, columnName))}
      scope={variant === 'header' ? 'col' : undefined}
      data-column-name={columnName}
      data-left-frozen-column={isSticky ? fixedPosition : undefined}
      data-frozen-edge={(isFixedLeft && look.isLastFixedLeft) || undefined}
      aria-label={ariaLabel}
      aria-sort={ariaSort}
      colSpan={colSpan}
      headers={headers}
      style={style}
      onClick={onClick}
      {...(look.isActions && OF_CONTROLS)}
    >
      {highlighterColor && (
        <span
          className="c-grid-cell__highlighter"
          style={{ backgroundColor: highlighterColor }}
          aria-hidden="true"
        />
      )}
      {isFixedRight && !children ? <span /> : children}
    </Cell>
  );
}

type Look = Omit<GridCellProps, 'variant' | 'children' | 'ref'>;

const getModifiers = (look: Look, columnName: string) => ({
  'm-fixed-left': look.isFixedLeft,
  'm-fixed-right': look.isFixedRight,
  'm-last-fixed-left m-shadow-right': look.isLastFixedLeft,
  'm-last-fixed-right m-shadow-left': look.isLastFixedRight,
  'm-control': look.isControl && !look.isActions,
  'm-wide-selection': look.isControl && !look.isActions && look.hasWideControl,
  'm-actions': look.isActions,
  'm-active': look.isActive,
  'm-in-even-row': look.isInEvenRow,
  'm-highlighted': look.isHighlighted,
  'm-in-last-row': look.isLastRowCell,
  'm-grouping-applied': look.isGroupingApplied,
  'm-grouping-extra-cell': look.isGroupingExtraCell,
  'm-align-center': look.align === 'center',
  'm-align-right': look.align === 'right',
  'm-indent-edge': look.indent === 'edge',
  'm-indent-after-figures': look.indent === 'after-figures',
  'm-vertical-align-center': look.verticalAlign === 'center',
  'm-padding-top': look.paddingTop,
  'm-no-left-border': look.isNoLeftBorder,
  'm-compact': look.isCompactView,
  'm-column-selected': look.selectedColumnNames?.includes(columnName),
  'm-reports-modernization-102-disabled': !reportToggles.hasFrozenFormats(),
});
