import { localize } from '@tovu/i18n';
import { isValidElement, type ReactNode } from 'react';
import { containsIgnoreCase, foldCase } from '../../core/text/stringUtils';
import { isEmptyValue } from '../formControls/control/checks';
import { readField, toText } from '../selection/selectEntries';
import { ComboBoxConstants } from './ComboBoxConstants';
import './texts';

/** An entry of a combobox. Its label and value stand in fields that the owner names. */
export type ComboOption = object;

/** What an entry may say of itself. */
export interface ComboOptionFlags {
  key?: string | number;
  /** Its label never has the typed text marked in it. */
  skipHighlighting?: boolean;
  /** The entry for no value, which is never drawn as selected. */
  isEmpty?: boolean;
}

/** Texts, numbers and booleans; they are compared as texts. */
export type ComboValue = string | number | boolean | null | undefined;

export interface ComboFields {
  labelFieldName?: string;
  valueFieldName?: string;
}

/** Where the option of a value is looked for. */
export interface ComboSource extends ComboFields {
  options?: readonly ComboOption[];
  /** Any text can be the value. */
  isAllowNew?: boolean;
  /** Stands in for a text that names nothing. */
  defaultValue?: ComboValue;
}

const NONE: readonly ComboOption[] = [];

/** Whether nothing was chosen; 0 and false are values. */
export const isEmptyComboValue = isEmptyValue;

export function getOptionLabel(option: ComboOption | undefined, { labelFieldName }: ComboFields) {
  return option
    ? toText(readField(option, labelFieldName ?? ComboBoxConstants.LABEL_FIELD_NAME))
    : '';
}

export function getOptionValue(option: ComboOption, { valueFieldName }: ComboFields) {
  return readField(option, valueFieldName ?? ComboBoxConstants.VALUE_FIELD_NAME) as ComboValue;
}

/** The option with a value; one is made up for a value that needs none. */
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
 * The option that a typed text names: as it is written or, if there is none, whatever its case. A name that
 * several have stands for the one among them that is chosen already, or for none.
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

/** What a combobox holds and shows for a value. */
export function getStateFromValue(value: ComboValue, source: ComboSource) {
  return { value, inputValue: getOptionLabel(findOptionByValue(source, value), source) };
}

/** The options with a text anywhere in their labels, in any case. */
export function filterOptions(source: ComboSource, text: string): readonly ComboOption[] {
  const { options = NONE } = source;
  if (!text) return options;
  return options.filter((option) => containsIgnoreCase(getOptionLabel(option, source), text));
}

/** The name of a button that browses what a field is for: "Browse", without dots, and the label. */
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
