import { Component, type ComponentType } from 'react';
import { DATE_SELECTOR, PAYROLL_DATE_SELECTOR } from '../../model/selectors/dateSelectorConstants';
import { DateSelectorPill } from '../kinds/dates/DateSelectorPill';
import type { PillProps } from '../SelectorProps';
import type { PillRow } from '../SelectorRow';
import { PillContent, type PillContentProps } from './PillContent';
import { withPillWrapper } from './withPillWrapper';

export function createPill(type: string, row: PillRow) {
  const Content = ownPills.get(type) ?? PillContent;

  class SelectorPill extends Component<PillProps> {
    static displayName = `${type}Pill`;

    override render() {
      return <Content {...this.props} row={row} />;
    }
  }
  return withPillWrapper(row)(SelectorPill);
}

/** Pills above a report that need their own component, such as for moving to the next pay period. */
const ownPills: ReadonlyMap<string, ComponentType<PillContentProps>> = new Map([
  [DATE_SELECTOR, DateSelectorPill],
  [PAYROLL_DATE_SELECTOR, DateSelectorPill],
]);
