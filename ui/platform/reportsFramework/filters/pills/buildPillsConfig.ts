import type { ComponentType } from 'react';
import type {
  ReportCustomFilter,
  ReportSelector,
} from '../../../services/reports/reportViewRecords';
import {
  type FilterMap,
  hasAppliedFilters,
  toAppliedFilters,
} from '../../model/filters/reportFilterUtils';
import type { PillProps } from '../../selectors/SelectorProps';
import { SelectorsRules } from '../../selectors/SelectorsRules';
import { getPillComponent } from '../../selectors/selectorComponents';

/** All that can filter a report. */
export interface ReportFilters {
  selectors: readonly ReportSelector[];
  filters: FilterMap;
  customFilter?: ReportCustomFilter | null;
}

export interface PillsConfig {
  selectorPills: readonly { Component: ComponentType<PillProps>; selector: ReportSelector }[];
  isShowColumnsPill: boolean;
  isShowCustomFilterPill: boolean;
  hasAtLeastOnePill: boolean;
}

/** Which pills a report has now. */
export function buildPillsConfig({ selectors, filters, customFilter }: ReportFilters): PillsConfig {
  const messages: string[] = [];
  const selectorPills = SelectorsRules.getSortedVisibleSelectors(selectors).flatMap((selector) => {
    const Component = getPillComponent(selector, messages);
    return Component ? [{ Component, selector }] : [];
  });
  if (messages.length) console.error(messages.join('\n'));
  const isShowColumnsPill = hasAppliedFilters(filters);
  const isShowCustomFilterPill = Boolean(customFilter?.filter);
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
export const countFilters = ({ selectors, filters, customFilter }: ReportFilters) =>
  SelectorsRules.countEnabledSelectors(selectors) +
  countColumnFilters(filters) +
  Number(Boolean(customFilter?.filter && customFilter.enabled));
