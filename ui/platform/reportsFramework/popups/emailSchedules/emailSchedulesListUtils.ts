/*
 * Filters and sorts the list of email schedules in memory, without changing the array it gets.
 * `sortEmailConfigs` looks up a comparison for each sorted column, and the first one that finds a
 * difference decides.
 */
import type { TableSortItem } from '../../../components/table/TableColumn';
import { compareTexts } from '../../../core/text/compareTexts';
import { containsIgnoreCase } from '../../../core/text/stringUtils';
import type { EmailConfig } from './emailConfigs';

type Compare = (a: EmailConfig, b: EmailConfig) => number;

/** The schedules whose name contains the text, in upper or lower case. */
export const filterEmailConfigsByName = (configs: readonly EmailConfig[], text: string) =>
  configs.filter(({ name }) => containsIgnoreCase(name ?? '', text));

/**
 * Missing texts are compared as empty ones.
 */
const byText =
  (read: (config: EmailConfig) => string | undefined): Compare =>
  (a, b) =>
    compareTexts(read(a) ?? '', read(b) ?? '');

/**
 * Comparisons by column name. The schedule column sorts by the type's key, not by its translated
 * label.
 */
const COMPARE: Record<string, Compare | undefined> = {
  name: byText(({ name }) => name),
  description: byText(({ description }) => description),
  schedule: byText(({ schedule }) => schedule?.type),
  expiration_date: byText(({ expiration_date }) => expiration_date ?? undefined),
  created: (a, b) => getTime(a) - getTime(b),
  active: (a, b) => Number(a.active) - Number(b.active),
};

/**
 * A schedule without a creation time counts as created in 1970, before the others.
 */
const getTime = ({ created }: EmailConfig) =>
  created ? Temporal.Instant.from(created).epochMilliseconds : 0;

/** Sorts email schedules. Equal ones stay in the order of their creation, in either direction. */
export const sortEmailConfigs = (
  configs: readonly EmailConfig[],
  sorting: readonly TableSortItem[],
) =>
  configs.toSorted((a, b) => {
    for (const { name, isDescending } of sorting) {
      // A column without a comparison counts as equal, so the next one decides.
      const order = COMPARE[name]?.(a, b) ?? 0;
      if (order !== 0) return isDescending ? -order : order;
    }
    // Outside the loop, so that a descending column doesn't reverse it.
    return (a.id ?? 0) - (b.id ?? 0);
  });
