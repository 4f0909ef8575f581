import type { ReactNode } from 'react';
import { DatePickerUnified } from '../formControls/dates/DatePickerUnified';
import { DatedRow } from './DatedRow';
import { describeDateInput } from './describeDateInput';
import { EffectiveDatedGroupLayout } from './EffectiveDatedGroupLayout';
import type { EffectiveDatedRow } from './EffectiveDatedRow';
import { validateSimpleEffectiveDatedRows } from './validateEffectiveDatedRows';
import {
  type EffectiveDatesHandlers,
  withEffectiveDatesFunctionality,
} from './withEffectiveDatesFunctionality';

/** Its owner checks the rows, and marks those whose date is wrong. */
export interface CheckedRow extends EffectiveDatedRow {
  isHasEffectedDatedError?: boolean;
}

interface GroupFieldProps extends EffectiveDatesHandlers {
  name?: string;
  title?: string;
  isDisabled?: boolean;
  /** The dates are text to read, and the rows stay as they are. */
  isReadOnly?: boolean;
  /** Draws the input of a row, which gives a new value to `select`. */
  renderComponent: (
    row: CheckedRow,
    isDisabled: boolean,
    select: (value: unknown) => void,
    items: readonly CheckedRow[],
  ) => ReactNode;
}

function DrawnGroupField({
  name = '',
  title,
  isReadOnly = false,
  isDisabled = isReadOnly,
  renderComponent,
  rows,
  rowKeys,
  frame,
  onDeleteItem,
  onDateChange,
  onComponentChange,
}: GroupFieldProps) {
  return (
    <EffectiveDatedGroupLayout
      {...frame}
      title={title}
      isAddDisabled={isDisabled}
      isAlignByLayoutColumns
    >
      {rows.map((row: CheckedRow, index) => {
        const isLocked = isDisabled || row.isDisabled;
        return (
          <DatedRow
            key={rowKeys[index]}
            index={index}
            isDeleteDisabled={isLocked}
            onDeleteItem={onDeleteItem}
          >
            {renderComponent(row, isDisabled, (value) => onComponentChange(value, index), rows)}
            <DatePickerUnified
              {...describeDateInput(row, 'date_from', `${index}_${name}`)}
              disabled={isLocked}
              isReadOnly={isReadOnly}
              error={row.isHasEffectedDatedError}
              onChange={(date) => onDateChange(date, index)}
            />
          </DatedRow>
        );
      })}
    </EffectiveDatedGroupLayout>
  );
}
DrawnGroupField.displayName = 'EffectiveDatedGroupField';

/** Rows of the owner's own input and the date from which its value holds. */
export const EffectiveDatedGroupField = Object.assign(
  withEffectiveDatesFunctionality()(DrawnGroupField),
  { validate: validateSimpleEffectiveDatedRows },
);
