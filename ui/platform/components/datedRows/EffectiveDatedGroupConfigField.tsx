/*
 * Draws dated rows whose input is described by `renderConfig`, and marks each row with its own
 * errors. `ConfigFieldView` sorts its props into bundles and decides which rows are required.
 * `ConfigRow` then picks the errors for its index, builds the input's props and adds one date, or
 * two for a date range. New values go back by row index through `onComponentChange` and
 * `onDateChange`.
 */
import { memo } from 'react';
import type { FieldErrorsMap } from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { DatePickerUnified } from '../formControls/dates/DatePickerUnified';
import { DatedRow } from './DatedRow';
import { type DateField, describeDateInput } from './describeDateInput';
import { EffectiveDatedGroupLayout } from './EffectiveDatedGroupLayout';
import type { EffectiveDatedRenderConfig } from './EffectiveDatedRenderConfig';
import {
  EFFECTIVE_DATED_TYPE,
  type EffectiveDatedRow,
  type ErrorsShape,
} from './EffectiveDatedRow';
import {
  type ErrorsList,
  isRowRequired,
  type RowsRequiredProps,
  splitRowErrors,
} from './effectiveDatedValidators';
import { validateSimpleEffectiveDatedRows } from './validateEffectiveDatedRows';
import {
  type EffectiveDatesHandlers,
  type EffectiveDatesProps,
  withEffectiveDatesFunctionality,
} from './withEffectiveDatesFunctionality';

interface CommonProps extends Pick<EffectiveDatesProps, 'effectiveDatedType'> {
  /**
   * Best kept as one constant object: a new one on each render defeats the `memo` of the rows, and
   * a new `Component` in it would remount their inputs.
   */
  renderConfig: EffectiveDatedRenderConfig;
  /** The end of the date inputs' names, after the row's index: "wage" in "0_wage". */
  name?: string;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  errors?: FieldErrorsMap | ErrorsList | null;
  /** The shape of `errors`. Errors in another shape aren't shown. */
  errorsShape?: ErrorsShape;
  /**
   * Unless this is set, errors are replaced by null before they reach the rows.
   */
  isErrorVisible?: boolean;
}

interface ConfigFieldProps extends CommonProps, RowsRequiredProps, EffectiveDatesHandlers {
  title?: string;
  isDescending?: boolean;
}

function ConfigFieldView({
  title,
  isDescending,
  required,
  isRequired,
  isOnlyMostRecentRequired,
  rows,
  rowKeys,
  frame,
  onDeleteItem,
  onDateChange,
  onComponentChange,
  renderConfig,
  name,
  isDisabled,
  isReadOnly,
  errors,
  errorsShape,
  isErrorVisible,
  effectiveDatedType,
}: ConfigFieldProps) {
  // The bundles are spread into each row, so `memo` compares the single props and not these
  // objects, which are new on every render.
  const ofRows = { renderConfig, name, isDisabled, isReadOnly, effectiveDatedType };
  const ofErrors = { errors: isErrorVisible ? errors : null, errorsShape };
  const handlers = { onDeleteItem, onDateChange, onComponentChange };
  // Whether a row is required can depend on the other rows, so it is worked out here. The row
  // receives just the resulting boolean, which lets `memo` skip it when only another row has
  // changed.
  return (
    <EffectiveDatedGroupLayout
      {...frame}
      title={title}
      isAddDisabled={isDisabled || isReadOnly}
      isAlignByLayoutColumns
      effectiveDatedType={effectiveDatedType}
      isDescending={isDescending}
    >
      {rows.map((row, index) => (
        <ConfigRow
          key={rowKeys[index]}
          {...ofRows}
          {...ofErrors}
          {...handlers}
          row={row}
          index={index}
          isRequired={isRowRequired(row, rows, { required, isRequired, isOnlyMostRecentRequired })}
        />
      ))}
    </EffectiveDatedGroupLayout>
  );
}
ConfigFieldView.displayName = 'EffectiveDatedGroupConfigField';

/**
 * `isErrorVisible` is left out because the view has already applied it to `errors`.
 */
interface ConfigRowProps
  extends Omit<CommonProps, 'isErrorVisible'>,
    Pick<EffectiveDatesHandlers, 'onDeleteItem' | 'onDateChange' | 'onComponentChange'> {
  row: EffectiveDatedRow;
  index: number;
  isRequired: boolean;
}

/**
 * The rest `props` hold only `isDisabled`, which frees that name for the combined value below.
 */
const ConfigRow = memo(function ConfigRow({
  row,
  index,
  isRequired,
  renderConfig: { Component, ComponentPropsBuilder, Converters },
  name = '',
  isReadOnly,
  errors,
  errorsShape,
  effectiveDatedType,
  onDeleteItem,
  onDateChange,
  onComponentChange,
  ...props
}: ConfigRowProps) {
  const isDisabled = Boolean(props.isDisabled || row.isDisabled);
  const buildProps = (errorProps: object | null) =>
    ComponentPropsBuilder({ value: row.id, item: row }, errorProps, {
      isReadOnly,
      isDisabled,
      isRequired,
    });
  // Built without errors first, since `splitRowErrors` takes these props to find the errors of
  // this input. If the converter then returns props, the builder runs a second time with them, so
  // it must have no side effects.
  const inputProps = buildProps(null);
  const wrong = splitRowErrors(errors, index, inputProps, { errorsShape });
  // Falsy when the input has no errors or the config has no converter; the props built first are
  // then used as they are.
  const errorProps =
    wrong.componentErrors && Converters?.convertErrorsToProps?.(wrong.componentErrors);

  // A plain function rather than a component: a component defined here would be a new type on each
  // render, and React would remount the date inputs.
  const renderDate = (field: DateField) => {
    // Row 0 with the name "wage" gives "0_wage_effective_date", and "0_wage_effective_date_to" for
    // the last day.
    const input = describeDateInput(row, field, `${index}_${name}`);
    // Both dates are marked as invalid, but only the first one shows the reason.
    const errorCodes = field === 'date_from' ? wrong.dateErrors : [];
    return (
      <DatePickerUnified
        {...input}
        {...(wrong.hasDateErrors && describePartErrors({ errorCodes, fieldLabel: input.label }))}
        isReadOnly={isReadOnly}
        disabled={isDisabled}
        onChange={(date) => onDateChange(date, index, field)}
      />
    );
  };
  // A row with just `isDeleteDisabled` can't be deleted but can still be edited.
  return (
    <DatedRow
      index={index}
      isDeleteDisabled={isReadOnly || isDisabled || row.isDeleteDisabled}
      onDeleteItem={onDeleteItem}
    >
      <Component
        {...(errorProps ? buildProps(errorProps) : inputProps)}
        onChange={(value: unknown) => onComponentChange(value, index)}
      />
      {renderDate('date_from')}
      {effectiveDatedType === EFFECTIVE_DATED_TYPE.DATE_RANGE && renderDate('date_to')}
    </DatedRow>
  );
});

/** An editor for rows with a date, and an input that `renderConfig` describes. */
export const EffectiveDatedGroupConfigField = Object.assign(
  withEffectiveDatesFunctionality()(ConfigFieldView),
  { EFFECTIVE_DATED_TYPE, validate: validateSimpleEffectiveDatedRows },
);
