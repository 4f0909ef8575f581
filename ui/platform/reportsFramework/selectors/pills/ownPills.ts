import type { ComponentType } from 'react';
import { DATE_SELECTOR, PAYROLL_DATE_SELECTOR } from '../../model/selectors/dateSelectorConstants';
import { DateSelectorPill } from '../kinds/dates/DateSelectorPill';
import type { PillContentProps } from './PillContent';

/** The types whose pills do more than a row can say. They draw `PillContent` for all else. */
export const ownPills: ReadonlyMap<string, ComponentType<PillContentProps>> = new Map([
  [DATE_SELECTOR, DateSelectorPill],
  [PAYROLL_DATE_SELECTOR, DateSelectorPill],
]);
