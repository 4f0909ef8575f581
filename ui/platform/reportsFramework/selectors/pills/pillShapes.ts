import { localize } from '@tovu/i18n';
import { readFlag, readIds } from '../parameterValues';
import type { PillRow, PillSource } from '../SelectorRow';

/* Pills show a report's parameters above its rows. The following ones suit most parameters. Their texts
   are functions, looked up while rendering. */

interface ListPill {
  /** The report parameter that stores the ids of the selected records. */
  parameter: string;
  icon?: string;
  allText(source: PillSource): string;
  chosenText(count: number, source: PillSource): string;
}

/** A pill such as "All genders", or "Genders: 2" with a button that clears the selection. */
export const listPill = ({ parameter, icon, allText, chosenText }: ListPill): PillRow => ({
  getWords(source) {
    const { length } = readIds(source.parameters[parameter]);
    return { icon, value: length ? chosenText(length, source) : allText(source) };
  },
  getReset: ({ parameters }) =>
    readIds(parameters[parameter]).length ? { [parameter]: '' } : undefined,
});

interface ChoicePill {
  icon?: string;
  /** The label of the parameter's selected value. If `undefined`, no pill is rendered. */
  findLabel(source: PillSource): string | undefined;
}

/** A pill such as "Date type: Hired", where "Date type" is the label of the report parameter. */
export const choicePill = ({ icon, findLabel }: ChoicePill): PillRow => ({
  getWords(source) {
    const value = findLabel(source);
    return value ? { icon, label: source.label, value } : undefined;
  },
});

interface FlagsPill {
  /** Text keys of the checkboxes' labels, by the parameter that stores each checkbox. */
  labels: Readonly<Record<string, string>>;
  getLabel(): string;
}

/** A pill such as "Category: Clock in" or "Category (2)". A button clears all checkboxes. */
export const flagsPill = ({ labels, getLabel }: FlagsPill): PillRow => ({
  getWords({ parameters }) {
    const [first, ...others] = Object.keys(labels).filter((name) => readFlag(parameters[name]));
    if (!first) return undefined;
    return others.length
      ? { value: `${getLabel()} (${others.length + 1})` }
      : { label: getLabel(), value: localize(labels[first] ?? '') };
  },
  getReset: () => Object.fromEntries(Object.keys(labels).map((name) => [name, false])),
});
