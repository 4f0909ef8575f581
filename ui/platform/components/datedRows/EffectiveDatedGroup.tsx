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
  /** Draws the input of a row, which gives a new value to `select`. */
  renderComponent: (
    row: EffectiveDatedRow,
    isDisabled: boolean,
    select: (value: unknown) => void,
    items: readonly EffectiveDatedRow[],
    isReadOnly: boolean,
  ) => ReactNode;
}

function DrawnGroup({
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
        const isLocked = isDisabled || row.isDisabled;
        const date = {
          rows,
          index,
          name,
          effectiveDatedType,
          isReadOnly,
          isDisabled: isLocked,
          onDateChange,
        };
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
DrawnGroup.displayName = 'EffectiveDatedGroup';

/** The same in a form, which learns of wrong dates from their inputs. */
export const EffectiveDatedGroup = Object.assign(withEffectiveDatesFunctionality()(DrawnGroup), {
  EFFECTIVE_DATED_TYPE,
});

/** By this name forms know it. */
export const EffectiveDatedGroupControl = EffectiveDatedGroup;
