/*
 * Derives from a report's selectors, column filters and custom filter which pills to show, what
 * the column pill says and how many filters are active. The functions are pure apart from one that
 * logs errors, and keep no state. Having a pill and being counted are separate questions: a custom
 * filter that is switched off has a pill, but isn't counted. Column filters go through the same
 * notion of an applied filter everywhere, so one that was only begun neither shows nor counts.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import {
  defaultOperator,
  type FilterMap,
  getFilterKey,
  getOperatorName,
  hasAppliedFilters,
  takesNoValue,
  toAppliedFilters,
} from '../../model/filters/reportFilterUtils';
import type { ReportState } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import type { PillProps } from '../../selectors/SelectorProps';
import type { PillWords } from '../../selectors/SelectorRow';
import { SelectorsRules } from '../../selectors/SelectorsRules';
import { getPillComponent } from '../../selectors/selectorComponents';
import '../texts';

/** All that can filter a report. */
export type ReportFilters = Pick<ReportState, 'selectors' | 'filters' | 'custom_filter'>;

/**
 * The pills to render. The last flag sums up the other three members, so that a caller can leave
 * out the whole list.
 */
export interface PillsConfig {
  selectorPills: readonly { Component: ComponentType<PillProps>; selector: ReportSelector }[];
  isShowColumnsPill: boolean;
  isShowCustomFilterPill: boolean;
  hasAtLeastOnePill: boolean;
}

/** The pills above a report, which show its filters. Selectors visible elsewhere on the page have none. */
export function buildPillsConfig(
  { selectors, filters, custom_filter }: ReportFilters,
  seenElsewhere: readonly string[] = [],
): PillsConfig {
  // Collects the messages of all selectors, so that they are logged as one error and the remaining
  // pills still appear.
  const messages: string[] = [];
  const shown = SelectorsRules.getSortedVisibleSelectors(selectors).filter(
    ({ name }) => !seenElsewhere.includes(name),
  );
  // A selector for which no pill component is found is left out, without a gap in the list.
  const selectorPills = shown.flatMap((selector) => {
    const Component = getPillComponent(selector, messages);
    return Component ? [{ Component, selector }] : [];
  });
  if (messages.length) console.error(messages.join('\n'));
  const isShowColumnsPill = hasAppliedFilters(filters);
  // Whether the filter is enabled plays no part here, so the user can switch it on again from its
  // pill.
  const isShowCustomFilterPill = Boolean(custom_filter?.filter);
  return {
    selectorPills,
    isShowColumnsPill,
    isShowCustomFilterPill,
    hasAtLeastOnePill: selectorPills.length > 0 || isShowColumnsPill || isShowCustomFilterPill,
  };
}

export const countColumnFilters = (filters: FilterMap) =>
  Object.keys(toAppliedFilters(filters)).length;

/** Describes the column filter, or returns the number of filters if there are several. */
export function describeColumnFilters(
  filters: FilterMap,
  columns: readonly ReportColumn[],
): Pick<PillWords, 'label' | 'value'> {
  // Only applied filters are looked at. With filters on Name and Job, key is 'Name' and others is
  // ['Job'], which gives the number 2 below.
  const [key, ...others] = Object.keys(toAppliedFilters(filters));
  const column = columns.find(
    ({ name, index }) => getFilterKey({ field_name: name, index }) === key,
  );
  // One filter can be described only if its column still exists. Otherwise the text has the number
  // and no label.
  if (!key || !column || others.length) {
    return { value: localize('reports.columnsPill', [others.length + 1]) };
  }
  const { operator, rawValues, values = [] } = filters[key] ?? {};
  const operators = column.filter?.operators;
  const chosen = operators?.find(({ name }) => name === getOperatorName(operator));
  // The default operator isn't named: 'like' with Ann and Bea gives 'Ann; Bea', but 'not like'
  // with Ann gives 'not like Ann'. An operator that takes no value leaves only its description,
  // and the empty word is dropped before joining, so no stray space remains.
  const words = [
    chosen === defaultOperator(operators) ? '' : chosen?.description,
    takesNoValue(operator) ? '' : (rawValues ?? values).join('; '),
  ];
  return { label: getColumnLabel(column), value: words.filter(Boolean).join(' ') };
}

/** The number of active filters, for the filters button. */
export const countFilters = ({ selectors, filters, custom_filter }: ReportFilters) =>
  SelectorsRules.countEnabledSelectors(selectors) +
  countColumnFilters(filters) +
  Number(Boolean(custom_filter?.filter && custom_filter.enabled));
