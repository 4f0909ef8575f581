/*
 * Renders the operator's select, the value's editor and the error messages for one column. It
 * keeps no copy of the filter: edits go up through `onOperatorChange` and `onChange`, and the
 * result returns in `filterValue` and `selectedOperator`. Both callbacks receive the same kind of
 * change, with operator, values and index, so an owner can pass one handler for both. The only
 * state is whether the value has the focus, which holds errors back while the user is typing.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useMemo, useRef, useState } from 'react';
import type { FieldElement } from '../../../components/formControls/baseInput/BaseInputProps';
import { INPUT_STYLE, INPUT_WIDTH_SETTINGS } from '../../../components/LibraryConstants';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { ReportFilterOperatorOption } from '../../../services/reports/reportViewRecords';
import { getOperatorName } from '../../model/filters/reportFilterUtils';
import { ColumnFilterValue } from './ColumnFilterValue';
import type { ColumnFilterChange } from './columnFilterEdits';
import type { ColumnFilterLabelValueProps, ColumnFilterValueHandle } from './columnFilterProps';
import { chooseByOperatorKind } from './filterOperatorKinds';
import { carryFilterText, FilterInputConverterFactory } from './filterValueConverters';
import '../texts';
import './columnFilters.css';

/**
 * Defined outside the component so that the default is the same array on each render. A new `[]`
 * would make `useMemo` below compute the options again every time.
 */
const NO_OPERATORS: readonly ReportFilterOperatorOption[] = [];

/** The operator and the value of a column's filter. */
export function ColumnFilterLabelValue(props: ColumnFilterLabelValueProps) {
  const { name, parentName, index, dataType, serverDataType, filterValue, isInline } = props;
  const { allSupportedOperators = NO_OPERATORS, isDisabled, isFocused } = props;
  const operator = getOperatorName(props.selectedOperator);
  const select = useRef<FieldElement>(null);
  const value = useRef<ColumnFilterValueHandle>(null);
  const [isInFocus, setIsInFocus] = useState(false);
  const field = { fieldName: name, fieldParentName: parentName };
  const errors = filterValue.rawValuesErrors ?? [];
  // If `isOnFocusChangeDisabled` is set, `isInFocus` stays false, and the owner alone decides
  // through `isErrorHiddenFromOuterScope` when errors appear.
  const isErrorShown = !props.isErrorHiddenFromOuterScope && !isInFocus && errors.length > 0;
  const options = useMemo(() => allSupportedOperators.map(toOption), [allSupportedOperators]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a later change of the operator doesn't move the focus.
  useEffect(() => {
    if (!isFocused) return undefined;
    // The refs are read when the timer fires, after the select and the editor have been mounted.
    // The operator's kind decides which of the two gets the focus. The cleanup cancels the timer
    // if the filter disappears first.
    const timer = setTimeout(() =>
      chooseByOperatorKind(operator, select.current, value.current)?.focus(),
    );
    return () => clearTimeout(timer);
  }, [isFocused]);

  const changeOperator = (chosen: string) => {
    const data = { dataType, serverDataType };
    // Keeps what the user has entered when the operator changes. The text is carried over from the
    // old operator and then converted by the rules of the chosen one, so the converter below must
    // be created with `chosen`, not `operator`.
    const text = carryFilterText({ ...data, filterValue, before: operator, chosen });
    const typed = { ...data, valueObtainedFromUiControl: text };
    const converter = FilterInputConverterFactory.getFormatter(chosen, typed);
    // The errors are reset because they were found by the rules of the previous operator.
    const change: ColumnFilterChange = {
      operator: { name: chosen },
      values: converter.getValueConvertedToServerFormat() ?? [],
      rawValues: [text],
      rawValuesErrors: undefined,
      index,
    };
    props.onOperatorChange(field, change);
  };

  // The editor reports a value without an operator, so its `onChange` adds the current one.
  // `index` is spread in last, so that a change can't replace the column's own index.
  return (
    <div className={isInline ? 'c-column-filter m-inline' : 'c-column-filter'}>
      <SelectUnified
        label={props.label}
        labelId={props.labelId}
        id={props.selectId}
        value={operator}
        options={options}
        valueFieldName="name"
        inputStyle={isInline ? INPUT_STYLE.MINIMIZED : undefined}
        widthSettings={INPUT_WIDTH_SETTINGS.FULL_WIDTH}
        labelledBy={props.selectAriaLabelledBy}
        disabled={isDisabled}
        inputRef={select}
        onChange={changeOperator}
        onEnterPress={props.onEnterPress}
      />
      <ColumnFilterValue
        ref={value}
        filterValue={filterValue}
        filterOperator={props.selectedOperator}
        columnDataType={dataType}
        serverDataType={serverDataType}
        columnName={name}
        filtersAppliedChecker={props.filtersAppliedChecker}
        isApplyOnChangeImmediately={props.isApplyOnChangeImmediately}
        isInline={isInline}
        disabled={isDisabled}
        ariaLabelledBy={props.inputAriaLabelledBy}
        onFocusChange={
          props.isOnFocusChangeDisabled ? undefined : (focus) => setIsInFocus(focus.isInFocus)
        }
        onKeyPress={props.onEnterPress}
        onChange={(change) =>
          props.onChange(field, { operator: { name: operator ?? '' }, ...change, index })
        }
      />
      {isErrorShown && (
        <div className="column-filter-inline-error" role="alert">
          {errors.map((error) => (
            <div key={error}>{error}</div>
          ))}
        </div>
      )}
    </div>
  );
}

const toOption = ({ name, label, description }: ReportFilterOperatorOption) => {
  // Uses `||`, so an empty label also falls through to the description and then to the name. An
  // option with only the name and description 'like' shows 'like'.
  const text = label || description || name;
  // Screen readers can't read this symbol.
  const ariaLabel = text === '!=' ? localize('insights_explorer.filter.notEqual') : undefined;
  // The select finds an option's value in its `name` field, as set by `valueFieldName`. That makes
  // `changeOperator` receive the operator's name.
  return { name, label: text, ariaLabel };
};
