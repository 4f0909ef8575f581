import { readNumber, readRecords, readText } from '../../selectors/parameterValues';
import type { NamedList, Settings, SettingsOption } from './settingsFields';

/** The stored text of a setting, or an empty text if none is stored. */
export const readSetting = ({ parameters }: Settings, key: string) => readText(parameters[key]);

/** Whether the setting is active: its parameter has a value other than "0". */
export const isSet = (settings: Settings, key: string) =>
  !['', '0'].includes(readSetting(settings, key));

export const countSet = (settings: Settings, keys: readonly string[]) =>
  keys.filter((key) => isSet(settings, key)).length;

/** Whether a checkbox is selected whose parameter is a number: any number but 0 selects it. */
export const isNumberOn = ({ parameters }: Settings, key: string) =>
  Boolean(readNumber(parameters[key]));

/** An item of a list that a form offers, such as a counter. Its fields depend on the list. */
interface Entry {
  index?: string | number;
  id?: string | number;
  name?: string;
  field?: string;
  display_name?: string;
  count?: number;
}

/** The items of a list that a form offers. A list that the service hasn't sent counts as empty. */
export const readEntries = ({ options }: Settings, name: string) =>
  readRecords<Entry>(options?.[name]).map((entry) => ({
    index: readText(entry.index),
    id: readText(entry.id),
    name: readText(entry.name),
    field: readText(entry.field),
    label: readText(entry.display_name),
  }));

export const listOptions = (
  settings: Settings,
  name: string,
  valueField: 'id' | 'index',
): SettingsOption[] =>
  readEntries(settings, name).map((entry) => ({ value: entry[valueField], label: entry.label }));

export const readLists = ({ options }: Settings, name: string): NamedList[] =>
  readRecords<Entry>(options?.[name]).map(({ id, display_name, count }) => ({
    id: readText(id),
    display_name: readText(display_name),
    count: Number(count) || 0,
  }));

export const splitIds = (text: string, separator: string) => (text ? text.split(separator) : []);

/** Adds or removes one of a setting's selected ids. The ids stay in the order of selection. */
export function toggleIdInList(text: string, id: string, isTicked: boolean, separator: string) {
  const others = splitIds(text, separator).filter((each) => each !== id);
  return (isTicked ? [...others, id] : others).join(separator);
}

/** A setting's options in the order that the user has set, or else in the service's order. */
export function orderOptions(options: readonly SettingsOption[], order: string) {
  const ordered = splitIds(order, ORDER_SEPARATOR).flatMap(
    (id) => options.find(({ value }) => value === id) ?? [],
  );
  return ordered.length ? ordered : options;
}
export const ORDER_SEPARATOR = ',';
