import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { InlineMessages } from '../../../../components/messages/InlineMessages';
import { FilterActionsPopover } from '../../../../components/popovers/menus/FilterActionsPopover';
import { readField } from '../../../../components/table/TableColumn';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import { createEntitiesEditor } from '../../entities/createEntitiesEditor';
import { readText } from '../../parameterValues';
import { getEmptyCountersText } from './timeRows';
import './texts';

interface Counter {
  id: number;
  name: string;
  description?: string;
  /** What the counter adds up for each employee: "TIME", "QUANTITY" or "AMOUNT". */
  type: string;
  cumulative?: boolean;
}

const loadList = getLookupListLoader<Counter[]>('counters');
let counters: Promise<Counter[]> | undefined;

/** Caches the counters, such as "Overtime" and "Vacation", as there are many. A failure isn't cached. */
function loadCounters() {
  counters ??= loadList({ use_in_reports: true }).catch((error) => {
    counters = undefined;
    throw error;
  });
  return counters;
}

const showFlag = (isOn: boolean | undefined) => localize(isOn ? 'core.yes' : 'core.no');

const toRow = ({ id, name, description, type, cumulative }: Counter) => ({
  id,
  name,
  description,
  time: showFlag(type === 'TIME'),
  quantity: showFlag(type === 'QUANTITY'),
  amount: showFlag(type === 'AMOUNT'),
  cumulative: showFlag(cumulative),
});

const ALL_TYPES = 'allTypes';
const TRACKING_ID = '9956b785-8b4f-480f-b9b1-e16e40a42009';

/** The types by which the user filters counters, such as "Overtime". All but the first are column keys. */
const listTypes = () => [
  { value: ALL_TYPES, name: localize('reports.allCounterTypes'), trackingId: TRACKING_ID },
  { value: 'time', name: localize('reports.customColumnTypeTime'), trackingId: TRACKING_ID },
  { value: 'quantity', name: localize('reports.quantity'), trackingId: TRACKING_ID },
  { value: 'amount', name: localize('core.amount'), trackingId: TRACKING_ID },
];

function TypeFilter({ value, onChange }: { value: unknown; onChange: (type: string) => void }) {
  const types = listTypes();
  const chosen = types.find((type) => type.value === value) ?? types[0];
  return (
    chosen && (
      <FilterActionsPopover
        options={types}
        selectedItem={chosen}
        onFilterChange={(_, type) => onChange(type.value)}
      />
    )
  );
}

function warnOfMissing(rows: readonly object[], chosen: readonly string[]) {
  const known = new Set(rows.map((row) => readText(readField(row, 'id'))));
  const { length } = chosen.filter((id) => !known.has(id));
  return length > 0 ? (
    <InlineMessages isIncludeMargin>
      <InlineMessages.Warning>
        {localize('reports.countersSecurityWarning', [length])}
      </InlineMessages.Warning>
    </InlineMessages>
  ) : null;
}

const flagColumn = (name: string, label: string) => ({
  name,
  label,
  notSearchable: true,
  isSortable: true,
  isWidthByContent: true,
  isTransformOnMobile: true,
});

/**
 * Selects a report's counters, which add up employees' time, quantities or amounts. The service may limit
 * them to one of these types.
 */
export const CountersSelector = createEntitiesEditor('CountersSelector', {
  parameter: 'taCounters',
  isLockable: true,
  getTexts: (options) => ({
    allEntities: getEmptyCountersText(options),
    nEntitiesSelected: (count) => localize('reports.nCountersSelected', [count]),
    browseAndSearchEntity: localize('reports.browseAndSearchCoutner'),
    searchEntity: localize('reports.searchCounter'),
  }),
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['name', 'description'],
    columns: [
      { name: 'name', label: localize('reports.name'), isSortable: true },
      {
        name: 'description',
        label: localize('reports.manageViewsColumnDescription'),
        isSortable: true,
        isTransformOnMobile: true,
      },
      flagColumn('time', localize('reports.customColumnTypeTime')),
      flagColumn('quantity', localize('reports.quantity')),
      flagColumn(
        'amount',
        `${localize('core.amount')} ${User.locale?.currency_symbol ?? ''}`.trim(),
      ),
      flagColumn('cumulative', localize('reports.cumulative')),
    ],
  }),
  loadRows: loadCounters,
  getWindow: ({ counter_force_type: onlyType }) => ({
    transformEntities: (rows) =>
      (rows as readonly Counter[]).filter(({ type }) => !onlyType || type === onlyType).map(toRow),
    renderErrors: warnOfMissing,
    // With `null`, the user can filter the counters, such as "Overtime", by type. Otherwise, they can't.
    ...(onlyType === null && {
      selectedFilterValue: ALL_TYPES,
      renderFilter: (value, onChange) => <TypeFilter value={value} onChange={onChange} />,
      filterFn: (rows, type) =>
        type === ALL_TYPES
          ? rows
          : rows.filter((row) => readField(row, String(type)) === localize('core.yes')),
    }),
  }),
});
