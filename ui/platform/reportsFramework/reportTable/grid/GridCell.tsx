/*
 * Renders a table cell for the rows of the grid. `GridCell` itself handles the content, the events
 * and the accessibility attributes, and hands the props that describe the look to
 * `getCellAttributes`. That function turns them into class names, data attributes and, for a
 * sticky cell, an inline offset from the left. The content passes through `addHighlighter`, which
 * puts a coloured element before it if there is a colour.
 */
import type { CSSProperties, MouseEventHandler, ReactNode, Ref } from 'react';
import { spanColumns } from '../../../components/table/longTable/cellProps';
import { classNames } from '../../../core/dom/domUtils';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { reportToggles } from '../../model/reportToggles';
import { OF_CONTROLS } from '../narrow/getFoldingProps';
import type { CellIndent } from './cellIndent';

/**
 * The variants rendered as `th`; the others become `td`. Of these two, just `header` also gets a
 * column scope.
 */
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
  /** The position of a fixed cell in its row, from 0. */
  fixedPosition?: number;
  /** Whether the cell holds checkboxes or buttons. */
  isControl?: boolean;
  /**
   * Takes precedence over `isControl`: a cell with both gets `m-actions`, but neither `m-control`
   * nor `m-wide-selection`.
   */
  isActions?: boolean;
  /**
   * Has an effect only together with `isControl`, and none in an actions cell.
   */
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
  /**
   * Also brings in the style of `spanColumns`. Where both set the same property, the cell's own
   * style wins.
   */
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

/** The cell of which all rows of the grid are made. */
export function GridCell({
  variant = 'data',
  colSpan,
  headers,
  cellId,
  ariaLabel,
  ariaSort,
  highlighterColor,
  onClick,
  children,
  ref,
  ...look
}: GridCellProps) {
  const Cell = HEADS.includes(variant) ? 'th' : 'td';
  // `style` is taken out here, so that spreading the other attributes last can't replace the style
  // merged with that of `spanColumns`.
  const { style, ...attributes } = getCellAttributes({ ...look, variant });
  return (
    <Cell
      ref={ref}
      id={cellId}
      scope={variant === 'header' ? 'col' : undefined}
      aria-label={ariaLabel}
      aria-sort={ariaSort}
      colSpan={colSpan}
      headers={headers}
      onClick={onClick}
      style={colSpan ? { ...spanColumns(colSpan).style, ...style } : style}
      {...attributes}
    >
      {addHighlighter(look.isFixedRight && !children ? <span /> : children, highlighterColor)}
    </Cell>
  );
}

/** Classes and attributes of a cell. Unused ones are left out, since a page has thousands of cells. */
export function getCellAttributes({ variant, columnName = '', ...look }: Look) {
  const { isFixedLeft, fixedPosition, isLastFixedLeft } = look;
  // Tests for a defined position, not a truthy one, because 0 is a valid place: position 0 reads
  // `--left-of-column-1`. A cell that is fixed but has no position gets its class without an
  // offset.
  const isSticky = isFixedLeft && isDefined(fixedPosition);
  const style: CSSProperties | undefined = isSticky
    ? // The CSS variables with the positions of the columns are numbered from 1.
      { left: `var(--left-of-column-${fixedPosition + 1})` }
    : undefined;
  return {
    className: classNames(`c-grid-cell m-${variant}`, getModifiers(look, columnName)),
    'data-column-name': columnName,
    ...(style && { style, 'data-left-frozen-column': fixedPosition }),
    ...(isFixedLeft && isLastFixedLeft && { 'data-frozen-edge': true }),
    ...(look.isActions && OF_CONTROLS),
  };
}

/**
 * Without a colour, the content comes back as it is, with no wrapper. The coloured element is
 * hidden from screen readers, since it holds no text.
 */
export const addHighlighter = (content: ReactNode, color?: string) =>
  color ? (
    <>
      <span
        className="c-grid-cell__highlighter"
        style={{ backgroundColor: color }}
        aria-hidden="true"
      />
      {content}
    </>
  ) : (
    content
  );

type Look = Omit<GridCellProps, 'children' | 'ref'>;

/**
 * Each key is added when its value is truthy. A key may hold two classes, as for the last fixed
 * cells, which also get a shadow. The final entry depends on a toggle, not on the cell.
 */
const getModifiers = (look: Omit<Look, 'variant'>, columnName: string) => ({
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
