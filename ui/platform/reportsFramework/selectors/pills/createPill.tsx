import { Component } from 'react';
import type { PillProps } from '../SelectorProps';
import type { PillRow } from '../SelectorRow';
import { ownPills } from './ownPills';
import { PillContent } from './PillContent';
import { withPillWrapper } from './withPillWrapper';

/** The pill of one type of parameter. */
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
