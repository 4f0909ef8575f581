import { localize } from '@tovu/i18n';
import { readFlag, readIds } from '../parameterValues';
import type { PillRow, PillSource } from '../SelectorRow';

/* The pills that most kinds have. Texts come as functions, since they are looked up when they are drawn. */

interface ListPill {
  /** Holds the chosen ids. */
  parameter: string;
  icon?: string;
  allText(source: PillSource): string;
  chosenText(count: number, source: PillSource): string;
}

/** "All genders", or "Genders: 2" with a cross. */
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
  /** The name of what is chosen; nothing draws no pill. */
  findLabel(source: PillSource): string | undefined;
}

/** "Date type: Hired", after the selector's own label. */
export const choicePill = ({ icon, findLabel }: ChoicePill): PillRow => ({
  getWords(source) {
    const value = findLabel(source);
    return value ? { icon, label: source.label, value } : undefined;
  },
});

interface FlagsPill {
  /** The parameters that hold the ticks, with the keys of their labels. */
  labels: Readonly<Record<string, string>>;
  getLabel(): string;
}

/** "Category: Clock in", or "Category (2)". The cross clears all ticks. */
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
