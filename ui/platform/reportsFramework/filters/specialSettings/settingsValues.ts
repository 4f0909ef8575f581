import { readNumber, readRecords, readText } from '../../selectors/parameterValues';
import type { NamedList, Settings, SettingsOption } from './settingsFields';

/** The stored text; empty for a missing one. */
export const readSetting = ({ parameters }: Settings, key: string) => readText(parameters[key]);

/** Whether it counts: it is there, and neither empty nor "0". */
export const isSet = (settings: Settings, key: string) =>
  !['', '0'].includes(readSetting(settings, key));

export const countSet = (settings: Settings, keys: readonly string[]) =>
  keys.filter((key) => isSet(settings, key)).length;

/** Any number but 0. */
export const isNumberOn = ({ parameters }: Settings, key: string) =>
  Boolean(readNumber(parameters[key]));

/** What the service offers. Each list has some of these. */
interface Entry {
  index?: string | number;
  id?: string | number;
  name?: string;
  field?: string;
  display_name?: string;
  count?: number;
}

/** A list that the service didn't send is an empty one. */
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

/** The ids behind each other, in the order in which they were ticked. */
export function toggleIdInList(text: string, id: string, isTicked: boolean, separator: string) {
  const others = splitIds(text, separator).filter((each) => each !== id);
  return (isTicked ? [...others, id] : others).join(separator);
}

/** As they were moved. Without an order all stand as the service sends them. */
export function orderOptions(options: readonly SettingsOption[], order: string) {
  const ordered = splitIds(order, ORDER_SEPARATOR).flatMap(
    (id) => options.find(({ value }) => value === id) ?? [],
  );
  return ordered.length ? ordered : options;
}
export const ORDER_SEPARATOR = ',';
