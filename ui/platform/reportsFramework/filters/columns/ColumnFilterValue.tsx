/*
 * Buffers a filter's value between the editor and the owner. `change` puts the value into `newest`
 * and `typed`, tells the checker that something is pending and starts the timer. `handOver` is the
 * only way out, whether the timer, the Enter key, a lost focus or the checker calls it, and it
 * empties the buffer so that a value is passed on once. Afterwards the editor shows
 * `props.filterValue` again, so the owner has to store what it gets.
 */
import { type KeyboardEvent, useEffect, useId, useImperativeHandle, useRef, useState } from 'react';
import type { FieldElement } from '../../../components/formControls/baseInput/BaseInputProps';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { OPERATORS_BY_DATA_TYPE } from '../../model/filters/operatorsByDataType';
import { getOperatorName } from '../../model/filters/reportFilterUtils';
import { ColumnFilterEditorFactory } from './ColumnFilterEditorFactory';
import type { ColumnFilterValueProps } from './columnFilterProps';
import type { FilterEditValue } from './filterValueTypes';

/** How long the user has to stop typing before `onChange` is called, in ms. */
const PAUSE = 500;

/**
 * The value of a filter. While the user is typing, only this component renders. `onChange` is called after a
 * pause, when the field loses the focus, or when another component waits for the value.
 */
export function ColumnFilterValue({ ref, ...props }: ColumnFilterValueProps) {
  const { filterOperator, columnDataType, columnName, filtersAppliedChecker: checker } = props;
  const operator = getOperatorName(filterOperator) ?? '';
  const input = useRef<FieldElement>(null);
  // Identifies this input to the checker. The column's name wouldn't do if two filters of the same
  // column shared a checker.
  const inputName = useId();
  const timer = useTimer();
  /** The typed value, until `onChange` has been called with it. */
  const [typed, setTyped] = useState<FilterEditValue>();
  // Needed besides the state because `handOver` can run before the next render. When changes apply
  // immediately, `typed` isn't even set.
  const newest = useRef<FilterEditValue>(undefined);
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }));

  const handOver = useEvent(() => {
    const value = newest.current;
    // Nothing is pending, for example when the field loses the focus after Enter has already
    // handed the value over.
    if (!value) return;
    newest.current = undefined;
    timer.cancel();
    setTyped(undefined);
    props.onChange(value);
    // Must follow `onChange`: whoever waits for the checker expects the owner to have the value by
    // then, as `apply` in `ColumnFilter` does.
    checker?.setHasUnappliedChanges(inputName, false);
  });
  // Withdraws the pending mark when the input goes away, so that nobody keeps waiting for it.
  useEffect(() => () => checker?.setHasUnappliedChanges(inputName, false), [checker, inputName]);

  const change = (value: FilterEditValue) => {
    newest.current = value;
    if (props.isApplyOnChangeImmediately) {
      handOver();
      return;
    }
    setTyped(value);
    checker?.setHasUnappliedChanges(inputName, true, handOver);
    timer.start(handOver, PAUSE);
  };

  useEffect(() => {
    // A mismatch is only logged, and the editor still renders. An empty operator isn't checked,
    // since none has been chosen.
    if (!operator || OPERATORS_BY_DATA_TYPE[columnDataType]?.includes(operator)) return;
    console.error(
      'This data type is incompatible with given operator. Data type:',
      columnDataType,
      operator,
      columnName,
    );
  }, [operator, columnDataType, columnName]);

  return ColumnFilterEditorFactory.getColumnFilter(operator, {
    value: typed ?? props.filterValue,
    dataType: columnDataType,
    serverDataType: props.serverDataType,
    name: columnName,
    disabled: props.disabled,
    allowEmpty: props.allowEmpty,
    error: props.error,
    isInline: props.isInline,
    ariaLabelledBy: props.ariaLabelledBy,
    inputRef: input,
    onChange: change,
    onFocusChange(focus) {
      // The value goes first, so that the errors a parent shows once the focus has left belong to
      // the latest text.
      if (!focus.isInFocus) handOver();
      props.onFocusChange?.(focus);
    },
    onKeyDown(event: KeyboardEvent) {
      // While an input method is composing text, Enter confirms the composition and mustn't submit
      // the filter.
      if (event.key !== 'Enter' || event.nativeEvent.isComposing) return;
      event.preventDefault();
      // Skips the rest of the pause, so that `onKeyPress` runs when the owner already has the
      // value.
      handOver();
      props.onKeyPress?.(event);
    },
  });
}
