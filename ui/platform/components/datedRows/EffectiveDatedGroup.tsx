/*
 * Renders rows that pair an input from the caller with one date or a date range. `GroupView` keeps
 * no state: the rows, their keys and the handlers come from `withEffectiveDatesFunctionality`, and
 * each edit goes back through `onComponentChange` or `onDateChange` with the row's index. The
 * layout adds the frame around the rows, and `DatedRow` adds the delete button.
 */
import type { ReactNode } from 'react';
import { DatedRow } from './DatedRow';
import { EffectiveDatedGroupLayout } from './EffectiveDatedGroupLayout';
import {
  EFFECTIVE_DATED_TYPE,
  type EffectiveDatedRow,
  type EffectiveDatedType,
} from './EffectiveDatedRow';
import { RowDateControl } from './RowDateControl';
import {
  type EffectiveDatesHandlers,
  withEffectiveDatesFunctionality,
} from './withEffectiveDatesFunctionality';

interface EffectiveDatedGroupProps extends EffectiveDatesHandlers {
  name?: string;
  title?: string;
  effectiveDatedType?: EffectiveDatedType;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  /** Renders the input of a row, which calls `select` with each new value. */
  renderComponent: (
    row: EffectiveDatedRow,
    isDisabled: boolean,
    select: (value: unknown) => void,
    items: readonly EffectiveDatedRow[],
    isReadOnly: boolean,
  ) => ReactNode;
}

function GroupView({
  name,
  title,
  effectiveDatedType,
  isDisabled = false,
  isReadOnly = false,
  renderComponent,
  rows,
  rowKeys,
  frame,
  onDeleteItem,
  onDateChange,
  onComponentChange,
}: EffectiveDatedGroupProps) {
  return (
    <EffectiveDatedGroupLayout
      {...frame}
      title={title}
      isAddDisabled={isDisabled || isReadOnly}
      isAlignByLayoutColumns
      effectiveDatedType={effectiveDatedType}
    >
      {rows.map((row, index) => {
        // Locks the row's dates and its delete button. `renderComponent` receives only the group's
        // `isDisabled`, so it has to read `row.isDisabled` itself.
        const isLocked = isDisabled || row.isDisabled;
        // Shared by both date inputs. For a range, the second one differs only in its `field`.
        const date = {
          rows,
          index,
          name,
          effectiveDatedType,
          isReadOnly,
          isDisabled: isLocked,
          onDateChange,
        };
        // `rowKeys` runs parallel to `rows`. With the index as key, deleting a row would leave its
        // inputs' internal state to the row that moves up.
        return (
          <DatedRow
            key={rowKeys[index]}
            index={index}
            isDeleteDisabled={isLocked || isReadOnly || row.isDeleteDisabled}
            onDeleteItem={onDeleteItem}
          >
            {renderComponent(
              row,
              isDisabled,
              (value) => onComponentChange(value, index),
              rows,
              isReadOnly,
            )}
            <RowDateControl {...date} />
            {effectiveDatedType === EFFECTIVE_DATED_TYPE.DATE_RANGE && (
              <RowDateControl {...date} field="date_to" />
            )}
          </DatedRow>
        );
      })}
    </EffectiveDatedGroupLayout>
  );
}
GroupView.displayName = 'EffectiveDatedGroup';

/** An editor for rows with dates. In a form, its date inputs report invalid dates. */
export const EffectiveDatedGroup = Object.assign(withEffectiveDatesFunctionality()(GroupView), {
  EFFECTIVE_DATED_TYPE,
});

/** `EffectiveDatedGroup` under the name that forms use. */
export const EffectiveDatedGroupControl = EffectiveDatedGroup;
