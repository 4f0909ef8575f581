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

/** A row that the page validates. `isHasEffectedDatedError` marks rows whose date is invalid. */
export interface CheckedRow extends EffectiveDatedRow {
  isHasEffectedDatedError?: boolean;
}

interface GroupFieldProps extends EffectiveDatesHandlers {
  name?: string;
  title?: string;
  isDisabled?: boolean;
  /** Whether the dates are shown as text, and the rows can't be changed. */
  isReadOnly?: boolean;
  /** Renders the input of a row, which calls `select` with each new value. */
  renderComponent: (
    row: CheckedRow,
    isDisabled: boolean,
    select: (value: unknown) => void,
    items: readonly CheckedRow[],
  ) => ReactNode;
}

function GroupFieldView({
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
GroupFieldView.displayName = 'EffectiveDatedGroupField';

/** An editor for rows with a date, and an input that `renderComponent` renders. */
export const EffectiveDatedGroupField = Object.assign(
  withEffectiveDatesFunctionality()(GroupFieldView),
  { validate: validateSimpleEffectiveDatedRows },
);
