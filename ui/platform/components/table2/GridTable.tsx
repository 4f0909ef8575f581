/*
 * Puts a table together with its surroundings: messages and column switches above it, page
 * controls below it, and a placeholder in its place while rows load. The props go through
 * useGridParts, whose result is handed to BaseTable as the parts to draw. Loading unmounts the
 * real table, so a ref held by the outer component carries the focused header control from the old
 * LoadedTable to the next one. The column switches send the whole new list of disabled keys to the
 * caller.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { InlineMessages } from '../messages/InlineMessages';
import { Pagination2 } from '../pagination/Pagination2';
import { Toggle2 } from '../selection/Toggle2';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { BaseTable, type BaseTableProps } from './baseTable/BaseTable';
import { useNewest } from './features/useNewest';
import { GridTableSkeleton } from './GridTableSkeleton';
import type { GridTableProps } from './gridTableTypes';
import { gridTableRenderers } from './renderers/rendererSets';
import { useGridParts } from './useGridParts';
import './GridTable.css';

/**
 * Covers the modifiers that callers pass in; 'm-rounded' and 'm-no-bottom-border' are added during
 * rendering, after this validation.
 */
const validator = new ModifiersValidator({ 'm-column-max-width': true });

function GridTableView<Item extends object>(props: GridTableProps<Item>) {
  const { config = {}, inlineMessages, pagination, onPaginationChange } = props;
  const { isMobile, isLoading, isLightView = true, columnDisabling } = config;
  const modifiers = validator.getModifiers(props.modifiers);
  // Runs while loading too: a hook can't be skipped on some renders, and the placeholder needs the
  // number of columns.
  const parts = useGridParts(props);
  // A value of -1 means that no control had the focus; looking up that index later finds nothing
  // to focus.
  const focusedHead = useRef(-1);
  // Page controls need both the values and the handler. With them, the table and its placeholder
  // both get 'm-no-bottom-border', so the edge doesn't change when loading ends.
  const hasPages = pagination && onPaginationChange;
  const border = hasPages ? ['m-no-bottom-border'] : [];
  return (
    <div className="c-base-table-layout" data-test="grid-table">
      {inlineMessages && inlineMessages.length > 0 && (
        <div className="c-base-table-layout__inline-messages">
          <InlineMessages>
            <InlineMessages.Messages messages={inlineMessages} />
          </InlineMessages>
        </div>
      )}
      {columnDisabling && (
        <DisableColumnsControls
          columns={columnDisabling.columns}
          value={props.disabledColumns}
          onChange={props.onColumnsDisable}
        />
      )}
      <div className="c-base-table-layout__table" aria-busy={isLoading}>
        {isLoading ? (
          <GridTableSkeleton
            isMobile={isMobile}
            columns={parts.columns.length}
            modifiers={border}
          />
        ) : (
          <LoadedTable
            {...parts}
            focusedHead={focusedHead}
            modifiers={[...modifiers, 'm-rounded', ...border]}
          />
        )}
      </div>
      {hasPages && (
        <LightBackgroundThemingComp>
          <div
            className={classNames(
              'c-base-table-layout__pagination',
              !isLightView && isMobile && !isLoading && 'm-no-border',
            )}
          >
            <div className="c-base-table-layout__pagination-container">
              <Pagination2
                {...pagination}
                isRightAligned
                isCollapsedViewFixed={isMobile || pagination.isCollapsedViewFixed}
                onChange={onPaginationChange}
              />
            </div>
          </div>
        </LightBackgroundThemingComp>
      )}
    </div>
  );
}
GridTableView.displayName = 'GridTable';

/** Shows records in columns, whose renderers define what the cells hold: texts, fields, buttons. */
export const GridTable = Object.assign(GridTableView, gridTableRenderers);

interface LoadedTableProps extends BaseTableProps {
  /** The index of the header's control that had the focus when the placeholder replaced the table. */
  focusedHead: RefObject<number>;
}

/**
 * A placeholder replaces the table while its rows load. If a button in the header had the focus before, as after
 * a click that sorts the rows, the button has the focus again afterwards.
 */
function LoadedTable({ focusedHead, ...props }: LoadedTableProps) {
  const root = useRef<HTMLDivElement>(null);
  // The cleanup has to belong to a layout effect: on unmounting, React runs it while the header is
  // still in the document. After the removal, document.activeElement would no longer be the
  // button.
  useLayoutEffect(() => {
    const listControls = () => [
      ...(root.current?.querySelectorAll<HTMLElement>('thead :is(button, input)') ?? []),
    ];
    // True if the focus is on the body or another element around the table. Someone who moved on
    // to a field elsewhere during loading keeps the focus there.
    const isFocusFree = document.activeElement?.contains(root.current);
    if (isFocusFree) listControls()[focusedHead.current]?.focus();
    return () => {
      // With a checkbox and two sort buttons in the header, focus on the last button stores 2.
      // Focus outside the header stores -1, which replaces an older index.
      focusedHead.current = listControls().indexOf(document.activeElement as HTMLElement);
    };
  }, [focusedHead]);
  return (
    <div ref={root}>
      <BaseTable {...props} />
    </div>
  );
}

interface DisableColumnsControlsProps {
  columns: readonly { key: string; label: string }[];
  /** The keys of the disabled columns. */
  value?: readonly string[];
  onChange?: (value: string[]) => void;
}

/**
 * One shared array, so a missing value doesn't become a new array on each render.
 */
const NONE: readonly string[] = [];

/** Switches the fields of whole columns off and on. */
function DisableColumnsControls({ columns, value = NONE, onChange }: DisableColumnsControlsProps) {
  const change = useNewest(value);
  const turn = useEvent((key: string, isOn: boolean) =>
    change(
      (newest) => {
        // Taking the key out first keeps it from being listed twice. From ['pay'], turning 'hours'
        // off gives ['pay', 'hours'], and turning 'pay' on gives [].
        const others = newest.filter((other) => other !== key);
        return isOn ? others : [...others, key];
      },
      (next) => onChange?.([...next]),
    ),
  );
  return (
    <div className="c-base-table-layout__toggles">
      {columns.map(({ key, label }) => (
        <div key={key} className="c-base-table-layout__toggles-item">
          <Toggle2
            label={label}
            labelPos="right"
            size="small"
            checked={!value.includes(key)}
            onChange={(isOn) => turn(key, isOn)}
          />
        </div>
      ))}
    </div>
  );
}
