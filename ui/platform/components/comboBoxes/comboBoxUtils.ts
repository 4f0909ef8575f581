import { localize } from '@tovu/i18n';
import { isValidElement, type ReactNode } from 'react';
import { containsIgnoreCase, foldCase } from '../../core/text/stringUtils';
import { isEmptyValue } from '../formControls/control/checks';
import { readField, toText } from '../selection/selectEntries';
import { ComboBoxConstants } from './ComboBoxConstants';
import './texts';

/** An option of a combobox. Props name the fields that contain its label and value. */
export type ComboOption = object;

export interface ComboOptionFlags {
  key?: string | number;
  /** Set if the option isn't a match for typed text, such as the option "Browse…". */
  skipHighlighting?: boolean;
  /** Whether this is the option for no value, which is never marked as selected. */
  isEmpty?: boolean;
}

/** A value of a combobox. Values are compared as texts. */
export type ComboValue = string | number | boolean | null | undefined;

export interface ComboFields {
  labelFieldName?: string;
  valueFieldName?: string;
}

/** The options in which a value is looked up, and the rules for a value without an option. */
export interface ComboSource extends ComboFields {
  options?: readonly ComboOption[];
  /** Whether any typed text can be the combobox's value, and not only an option. */
  isAllowNew?: boolean;
  /** Replaces typed text that matches no option. */
  defaultValue?: ComboValue;
}

const NONE: readonly ComboOption[] = [];

/** Whether no value is selected. 0 and false are values. */
export const isEmptyComboValue = isEmptyValue;

export function getOptionLabel(option: ComboOption | undefined, { labelFieldName }: ComboFields) {
  return option
    ? toText(readField(option, labelFieldName ?? ComboBoxConstants.LABEL_FIELD_NAME))
    : '';
}

export function getOptionValue(option: ComboOption, { valueFieldName }: ComboFields) {
  return readField(option, valueFieldName ?? ComboBoxConstants.VALUE_FIELD_NAME) as ComboValue;
}

/** Finds the option with a value. If any text is allowed, or there is a default value, creates one. */
export function findOptionByValue(source: ComboSource, value: ComboValue): ComboOption | undefined {
  const { options = NONE, isAllowNew, defaultValue } = source;
  const text = toText(value);
  const found = options.find((option) => toText(getOptionValue(option, source)) === text);
  if (found || !(isAllowNew || !isEmptyComboValue(defaultValue))) return found;
  const {
    labelFieldName = ComboBoxConstants.LABEL_FIELD_NAME,
    valueFieldName = ComboBoxConstants.VALUE_FIELD_NAME,
  } = source;
  return { [labelFieldName]: value, [valueFieldName]: value };
}

/**
 * Finds the option whose label is the typed text, preferably in the same case. If several options have this
 * label, returns the selected one of them, or none.
 */
export function findNamedOption(source: ComboSource, text: string, value?: ComboValue) {
  const { options = NONE } = source;
  const find = (read: (label: string) => string) => {
    const wanted = read(text);
    return options.filter((option) => read(getOptionLabel(option, source)) === wanted);
  };
  const asWritten = find((label) => label);
  const named = asWritten.length ? asWritten : find((label) => foldCase(label.trim()));
  if (named.length === 1) return named[0];
  return named.find((option) => toText(getOptionValue(option, source)) === toText(value));
}

/** A combobox's selected value, and the text that the field shows for it. */
export function getStateFromValue(value: ComboValue, source: ComboSource) {
  return { value, inputValue: getOptionLabel(findOptionByValue(source, value), source) };
}

/** The options whose labels contain the text, ignoring upper and lower case. */
export function filterOptions(source: ComboSource, text: string): readonly ComboOption[] {
  const { options = NONE } = source;
  if (!text) return options;
  return options.filter((option) => containsIgnoreCase(getOptionLabel(option, source), text));
}

/** The accessible name of the button that browses a field's options: "Browse" and the field's label. */
export function getBrowseAriaLabel(label: ReactNode) {
  const browse = localize('core.browse').replace(/\s*(\.\.\.|…)$/, '');
  const name = listTexts(label).join(' ');
  return name ? `${browse} ${name}` : browse;
}

function listTexts(node: ReactNode): string[] {
  if (typeof node === 'string') return node.trim() ? [node.trim()] : [];
  if (Array.isArray(node)) return node.flatMap(listTexts);
  return isValidElement<{ children?: ReactNode }>(node) ? listTexts(node.props.children) : [];
}
