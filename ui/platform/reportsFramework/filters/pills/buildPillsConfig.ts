import type { ComponentType } from 'react';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import {
  type FilterMap,
  hasAppliedFilters,
  toAppliedFilters,
} from '../../model/filters/reportFilterUtils';
import type { ReportState } from '../../model/ReportState';
import type { PillProps } from '../../selectors/SelectorProps';
import { SelectorsRules } from '../../selectors/SelectorsRules';
import { getPillComponent } from '../../selectors/selectorComponents';

/** All that can filter a report. */
export type ReportFilters = Pick<ReportState, 'selectors' | 'filters' | 'custom_filter'>;

export interface PillsConfig {
  selectorPills: readonly { Component: ComponentType<PillProps>; selector: ReportSelector }[];
  isShowColumnsPill: boolean;
  isShowCustomFilterPill: boolean;
  hasAtLeastOnePill: boolean;
}

/** Which pills a report has now. Parameters that can be seen elsewhere have none. */
export function buildPillsConfig(
  { selectors, filters, custom_filter }: ReportFilters,
  seenElsewhere: readonly string[] = [],
): PillsConfig {
  const messages: string[] = [];
  const shown = SelectorsRules.getSortedVisibleSelectors(selectors).filter(
    ({ name }) => !seenElsewhere.includes(name),
  );
  const selectorPills = shown.flatMap((selector) => {
    const Component = getPillComponent(selector, messages);
    return Component ? [{ Component, selector }] : [];
  });
  if (messages.length) console.error(messages.join('\n'));
  const isShowColumnsPill = hasAppliedFilters(filters);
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

/** For the filters button. */
export const countFilters = ({ selectors, filters, custom_filter }: ReportFilters) =>
  SelectorsRules.countEnabledSelectors(selectors) +
  countColumnFilters(filters) +
  Number(Boolean(custom_filter?.filter && custom_filter.enabled));
