import { createElement, memo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { IconButton } from '../../buttons/IconButton';
import { toContent } from '../../table/getCellContent';
import { fillRow, spanColumns } from '../../table/longTable/cellProps';
import { DarkBackgroundThemingComp } from '../../theming/themeSurfaces';
import type { CellContent, CellModifications } from '../cellModel';
import { getCellClasses } from './cellClasses';
import type { BaseTableCell, BaseTableColumn, CellControl } from './TableParts';
import { getRestStart, type TableLayout } from './tableLayout';

interface TCellProps {
  layout: TableLayout;
  column?: BaseTableColumn;
  cell?: BaseTableCell;
  rowModifications?: CellModifications;
  isHeader?: boolean;
  /** The number of the first column that the cell covers, from 1. */
  start: number;
  /** How many columns the cell covers. By default, all columns to the end of the row. */
  length?: number;
  id?: string;
  /** The start of the tracking ids of the cell's controls. */
  trackingId?: string;
}

const EMPTY: BaseTableCell = {};

/** A cell, which is rendered again only if one of its own props changes. */
export const TCell = memo(function TCell({
  layout,
  column,
  cell = EMPTY,
  rowModifications,
  isHeader,
  start,
  length,
  id,
  trackingId,
}: TCellProps) {
  const { freezes, isMobile, isLightView } = layout;
  const { leftControl, rightControl } = cell;
  const modifications = { ...rowModifications, ...column?.modifications, ...cell.modifications };
  const freeze = length === 1 ? freezes[start - 1] : undefined;
  // A header cell without content is rendered as an ordinary cell.
  const isHead = (isHeader || cell.isRowHead) && (cell.content || leftControl || rightControl);
  const Tag = isHead ? 'th' : 'td';

  const left = <Control control={leftControl} side="left" trackingId={trackingId} />;
  const rendered = renderContent(cell.content);
  const isDark = cell.modifications?.background === 'BLACK' && !isMobile;
  const content = isDark ? (
    <DarkBackgroundThemingComp>{rendered}</DarkBackgroundThemingComp>
  ) : (
    rendered
  );
  return (
    <Tag
      {...(length === undefined ? fillFrom(layout, start) : length > 1 && spanColumns(length))}
      {...freeze?.cellProps}
      id={id}
      scope={isHead ? (isHeader ? 'col' : 'row') : undefined}
      title={isMobile ? undefined : cell.title}
      aria-sort={cell.sort}
      className={classNames(
        'c-base-table__cell',
        isMobile && (isHeader ? 'c-mobile-table__th' : 'c-mobile-table__td'),
        getCellClasses(modifications, isMobile),
        // Only a cell that spans the rest of its row can do without padding.
        !isMobile && !length && modifications.padding === 'NO_PADDING' && 'm-no-padding',
        column?.isSelected && 'm-selected-column',
        freeze?.className,
      )}
    >
      <div
        className={classNames(
          'c-base-table__item',
          isMobile && 'c-mobile-table__cell-box',
          isMobile && isHeader && 'm-header',
          (leftControl || rightControl) && 'm-flex',
        )}
      >
        {!isLightView && left}
        {modifications.isSmartWidth ? (
          <div className="c-base-table__smart-box">{content}</div>
        ) : (
          content
        )}
        {isLightView && left}
        <Control control={rightControl} side="right" trackingId={trackingId} />
      </div>
    </Tag>
  );
});

function fillFrom(layout: TableLayout, start: number) {
  const { style, ...span } = fillRow(start);
  return { ...span, style: { ...style, '--rest-start': getRestStart(layout, start) } };
}

/** What a cell shows. Objects in place of a text are left out, since React can't render them. */
export const renderContent = ({ Component, componentProps, text }: CellContent = {}) =>
  Component ? createElement(Component, componentProps) : toContent(text);

interface ControlProps {
  control?: CellControl;
  side: 'left' | 'right';
  trackingId?: string;
}

function Control({ control, side, trackingId }: ControlProps) {
  if (!control) return null;
  return (
    <div
      className={classNames(
        'c-base-table__icon-btn',
        side === 'left' && control.isShownOnHover && 'm-show-on-hover',
      )}
    >
      <IconButton
        iconName={control.icon}
        modifiers="m-small-items"
        title={control.title}
        ariaLabel={control.title}
        trackingId={trackingId && `${trackingId}-${side}`}
        attrs={control.attrs}
        onClick={control.onClick}
      />
    </div>
  );
}
