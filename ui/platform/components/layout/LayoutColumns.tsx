import { isValidElement, type ReactNode } from 'react';
import { classNames as join } from '../../core/dom/domUtils';
import { getKey, listChildren } from '../../core/react/listChildren';
import { useCompactModifiers } from '../density/useDensity';
import { ContextBaseInputFullWidth } from '../formControls/baseInput/inputWidthContext';
import './LayoutColumns.css';

interface LayoutColumnsProps {
  /** The number of columns, if there is room for them. By default, there are up to six. */
  layout?: 1 | 2 | 3;
  /** Whether there are two columns on phones too. */
  isDoubleColumn?: boolean;
  isAutoMax4Columns?: boolean;
  isForm?: boolean;
  noPadding?: boolean;
  /** Whether the last field of a form with two columns takes the rest of its row. */
  lastFieldGreedy?: boolean;
  isNoIndents?: boolean;
  noMaxWidth?: boolean;
  classNames?: string;
  /** The children's props `itemClass` (the class of the cell) and `notFormItem` are read here. */
  children?: ReactNode;
}

interface CellProps {
  itemClass?: string;
  notFormItem?: boolean;
}

/** Lays fields out in columns, fewer of them if there is little space. */
export function LayoutColumns({
  layout,
  isDoubleColumn,
  isAutoMax4Columns = false,
  isForm,
  noPadding,
  lastFieldGreedy,
  isNoIndents,
  noMaxWidth,
  classNames,
  children,
}: LayoutColumnsProps) {
  const compactModifiers = useCompactModifiers();
  if (isDoubleColumn && layout) {
    throw new Error(
      'Invalid configuration: both "isDoubleColumn" and "layout" props has been defined. Please specify only one of the prop.',
    );
  }
  const className = join(
    'l-cols',
    isForm && 'm-form',
    noPadding && 'm-no-padding',
    isNoIndents && 'm-no-indents',
    noMaxWidth && 'm-no-max-width',
    !layout && !isDoubleColumn && 'm-auto',
    !layout && isAutoMax4Columns && 'm-auto-4-max',
    isDoubleColumn && 'm-double-column',
    layout && `m-cols-${layout}`,
    layout === 2 && lastFieldGreedy && 'm-full-last-cell',
    compactModifiers,
    classNames,
  );
  return (
    <ContextBaseInputFullWidth>
      <div className={className}>
        <ul>
          {listChildren(children).map((child, index) => {
            const { itemClass, notFormItem } = readCellProps(child);
            return (
              <li key={getKey(child, index)} className={itemClass}>
                {isForm && !notFormItem ? (
                  <div className="legacy-f-do-not-use">{child}</div>
                ) : (
                  child
                )}
              </li>
            );
          })}
          {!layout && isAutoMax4Columns && <li className="fake" />}
        </ul>
      </div>
    </ContextBaseInputFullWidth>
  );
}
LayoutColumns.displayName = 'LayoutColumns';

const readCellProps = (child: ReactNode): CellProps =>
  isValidElement<CellProps>(child) ? child.props : {};
