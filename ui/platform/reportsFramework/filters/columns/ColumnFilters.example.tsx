/*
 * Shows the filters tab with sample columns and measures how fast it renders. `Filters` plays the
 * owner: it keeps the filter map in state and runs each edit through
 * `FiltersPanelState.setColumnFilter`. The measurements work from outside React, opening the list
 * through the module variable `open` and typing through DOM events. `TwoHundred` must therefore be
 * mounted before one of them runs, because its render assigns `open`.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { round, time, timeEach } from '../../../components/table/longTable/measureFrames.example';
import type { ReportColumnDataType } from '../../../services/reports/reportTypes';
import { OPERATORS_BY_DATA_TYPE } from '../../model/filters/operatorsByDataType';
import type { ReportColumn } from '../../model/reportRecords';
import { ColumnFiltersTab } from './ColumnFiltersTab';
import { FiltersPanelState } from './FiltersPanelState';
import type { PanelFilterMap } from './panelFilters';

/**
 * Without explicit operators the column gets all those of its data type, or none if the type has
 * no entry. Names double as labels and descriptions.
 */
const column = (name: string, data_type: ReportColumnDataType, operators?: readonly string[]) =>
  ({
    name,
    label: name,
    data_type,
    server_data_type: 'string',
    filterable: true,
    filter: {
      operators: (operators ?? OPERATORS_BY_DATA_TYPE[data_type] ?? []).map((operator) => ({
        name: operator,
        description: operator,
      })),
    },
  }) as ReportColumn;

function Filters({ columns, groups = [] }: { columns: ReportColumn[]; groups?: string[] }) {
  // The edits below use the updater form, so each one builds on the latest map even if several
  // arrive before a render.
  const [filters, setFilters] = useState<PanelFilterMap>({});
  return (
    <ColumnFiltersTab
      filters={filters}
      columns={columns}
      groups={[{ field_names: groups }]}
      onClearAll={() => setFilters({})}
      onChange={(field, filterConfig) =>
        setFilters((filtersConverted) =>
          FiltersPanelState.setColumnFilter({
            field,
            columns,
            params: { filterConfig, filtersConverted },
          }),
        )
      }
    />
  );
}

const TYPES = ['STRING', 'DATE', 'TIME', 'TIME_AMOUNT', 'NUMERIC', 'INT', 'MONEY', 'SSN'] as const;
const TYPED = TYPES.map((type) => column(type, type));
/**
 * The columns are called `Column 1` to `Column 200`. Their operators are a mix of those that take
 * one value, several or none.
 */
const MANY = Array.from({ length: 200 }, (_, index) =>
  column(`Column ${index + 1}`, 'STRING', ['like', '=', 'in', 'between', 'is null', 'is not null']),
);

export const OfEachType = () => <Filters columns={TYPED} groups={['INT']} />;
export const WithoutFilters = () => <Filters columns={[]} />;

let open: (isOpen: boolean) => void;
export function TwoHundred() {
  const [isOpen, setIsOpen] = useState(false);
  // React keeps a state setter the same for the life of a component, so assigning it on each
  // render changes nothing after the first.
  open = setIsOpen;
  return (
    <div id="two-hundred" style={{ height: 400, overflow: 'auto' }}>
      {isOpen ? <Filters columns={MANY} /> : null}
      <button type="button" onClick={() => setIsOpen(!isOpen)}>
        Open or close
      </button>
    </div>
  );
}

/**
 * React remembers the last value set through an input's own `value` property and ignores an input
 * event that brings no difference. Calling the prototype's setter goes round that memory, so the
 * event counts as typing.
 */
const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'Filters of 200 columns': async () => {
      // Closes the list first, so that the timed part mounts it anew. `flushSync` makes React
      // render before it returns, which puts the work inside the measured time. That covers the
      // first 20 filters; the tab adds the others later from timers.
      flushSync(() => open(false));
      return round(await time(() => flushSync(() => open(true))));
    },
    'A key in one of them': async () => {
      flushSync(() => open(true));
      const input = document.querySelectorAll<HTMLInputElement>('#two-hundred input')[5];
      // Returns a function instead of typing at once, so that `timeEach` can run and time each key
      // separately.
      const type = (text: string) => () => {
        setText?.call(input, text);
        input?.dispatchEvent(new InputEvent('input', { bubbles: true }));
      };
      // Each text differs from the one before by a single letter, up to 'anna' and back, as when a
      // user types and deletes.
      return timeEach(['a', 'an', 'ann', 'anna', 'ann', 'an', 'a'].map(type));
    },
  },
});
