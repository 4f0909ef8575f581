/*
 * Splits the items into plain figures, shown in one table, and groups, each shown as an accordion
 * item with a table of its own. An item is a group if it has `subItems`. The only state is which
 * groups the user has closed, and it holds just for the items it was made with.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { Accordion } from '../../../components/display/Accordion';
import { NoData } from '../../../components/display/NoData';
import { SimpleTable } from '../../../components/table/SimpleTable';
import type { TableColumn } from '../../../components/table/TableColumn';
import { TABLE_MAX_WIDTH } from '../../../components/table/tableConstants';
import type { TurnoverSummaryItem } from '../../model/reportSummary';
import './texts';

/**
 * `as const` keeps 'right' a literal type, which would otherwise widen to string.
 */
const FIGURE = {
  alignment: 'right',
  isWidthByContent: true,
  isTransformOnMobile: true,
} as const;

const TURNOVER_SUMMARY_COLUMNS: TableColumn[] = [
  {
    name: 'label',
    isHeaderOnMobile: true,
    isTransformOnMobile: true,
    // A getter, so that the text is looked up when the label is read and not once when the module
    // loads.
    get label() {
      return localize('reports.metrics');
    },
  },
  {
    name: 'count',
    ...FIGURE,
    get label() {
      return localize('core.count');
    },
  },
  {
    name: 'percent',
    ...FIGURE,
    get label() {
      return localize('core.percent');
    },
  },
  {
    name: 'averageLength',
    ...FIGURE,
    get label() {
      return localize('reports.avgLength');
    },
  },
];

const NONE: readonly number[] = [];

/** The figures of the whole report, followed by those of its groups, which are expanded at first. */
export function TurnoverSummaryContent({ items }: { items: readonly TurnoverSummaryItem[] }) {
  const [state, setState] = useState({ items, closed: NONE });
  // Closed groups count only while `items` is the same array. If group 5 is closed and a new array
  // arrives, `closed` is empty at once and the group is open again, with no effect needed. Callers
  // must therefore keep the array while the figures stay the same, or a render would open all
  // groups.
  const closed = state.items === items ? state.closed : NONE;
  const toggle = (id: number, isExpanded: boolean) => {
    // Taking the id out first prevents duplicates. With [1, 2], opening 2 gives [1], and closing 2
    // again gives [1, 2].
    const others = closed.filter((other) => other !== id);
    setState({ items, closed: isExpanded ? others : [...others, id] });
  };
  // An empty `subItems` list is truthy, so such an item stays a group and gets the message instead
  // of a table.
  const groups = items.filter(({ subItems }) => subItems);
  return (
    <div className="c-report-turnover-summary__content">
      <Figures items={items.filter(({ subItems }) => !subItems)} />
      {groups.length > 0 && (
        <Accordion isLight isNoSidePadding>
          {groups.map(({ id, label = '', subItems = [] }) => (
            <Accordion.Item
              key={id}
              title={label}
              isExpanded={!closed.includes(id)}
              onToggle={(isExpanded) => toggle(id, isExpanded)}
              height={0}
            >
              {subItems.length > 0 ? (
                <Figures items={subItems} />
              ) : (
                <NoData message={localize('reports.summaryGroupNoData', [label])} />
              )}
            </Accordion.Item>
          ))}
        </Accordion>
      )}
    </div>
  );
}

const Figures = ({ items }: { items: readonly TurnoverSummaryItem[] }) => (
  <SimpleTable
    columns={TURNOVER_SUMMARY_COLUMNS}
    data={items}
    rowKey="id"
    tableMaxWidth={TABLE_MAX_WIDTH.WIDTH_800}
  />
);
