/*
 * Describes how accrual parameters appear outside their editors: which editor belongs to each, and
 * which words its pill shows. The pills receive stored ids and codes, and turn them into readable
 * text through the report's options or the period types. If nothing readable is found, the
 * category and period pills return undefined instead of words.
 */
import { localize } from '@tovu/i18n';
import { formatDate } from '../../../../core/dates/dateFormatUtils';
import { readRecords, readText } from '../../parameterValues';
import type { PillRow, SelectorRows } from '../../SelectorRow';
import { ON_DATE, PERIOD_TYPES, readDay } from './accrualPeriods';
import './texts';

interface Category {
  id: string;
  display_name?: string;
}

interface CategoryPill {
  /**
   * The report parameter that holds the selected id. Resetting the pill empties this same
   * parameter.
   */
  parameter: string;
  /** The key in the report parameter's `options` under which the service lists the accrual categories. */
  list: string;
  /**
   * Puts the category's name into the pill's sentence.
   */
  getText: (name: string) => string;
}

/**
 * Builds the pill for a parameter that stores a category id. With the id "2" and a list where 2 is
 * "Overtime", the bank category pill reads "Bank category: Overtime".
 */
const categoryPill = ({ parameter, list, getText }: CategoryPill): PillRow => ({
  getWords({ options, parameters }) {
    const id = readText(parameters[parameter]);
    const name = readRecords<Category>(options[list]).find(
      (category) => readText(category.id) === id,
    )?.display_name;
    // An id that isn't in the list, or a category without a name, gives no words.
    return name ? { value: getText(name) } : undefined;
  },
  getReset: () => ({ [parameter]: '' }),
});

const periodPill: PillRow = {
  getWords({ parameters: { Type, Date: day } }) {
    const type = readText(Type);
    const labels: Record<string, string> = PERIOD_TYPES;
    // The stored type can be any text, so only own keys count. A type such as "toString" would
    // otherwise find an inherited member.
    const label = Object.hasOwn(labels, type) && labels[type];
    // For a given day, the pill shows the date itself instead of the type's label: "20260131" is
    // first read as "2026-01-31", then formatted.
    const value = type === ON_DATE ? formatDate(readDay(day)) : label && localize(label);
    return value ? { value: localize('reports.accrualPeriodsValue', [value]) } : undefined;
  },
};

export const accrualsRows = {
  GLVariance: {
    editor: 'VarianceAccount',
    pill: { getWords: () => ({ value: localize('core.varianceAccount') }) },
  },
  GL: {
    editor: 'AccrualMultiplier',
    pill: { getWords: () => ({ value: localize('core.accrualMultiplier') }) },
  },
  Accruals2BankCategory: {
    editor: 'Accruals2BankCategory',
    // Counts as one selection as soon as an id is stored, whether or not the list contains it.
    counter: ({ BankCategoryId }) => (readText(BankCategoryId) ? 1 : 0),
    pill: categoryPill({
      parameter: 'BankCategoryId',
      list: 'bankCategories',
      getText: (name) => localize('core.bankCategoryValue', [name]),
    }),
  },
  Accruals2Category: {
    editor: 'Accruals2Category',
    counter: ({ CategoryId }) => (readText(CategoryId) ? 1 : 0),
    pill: categoryPill({
      parameter: 'CategoryId',
      list: 'categories',
      getText: (name) => localize('core.categoryValue', [name]),
    }),
  },
  Accruals2Period: { editor: 'Accruals2Period', pill: periodPill },
} satisfies SelectorRows;
