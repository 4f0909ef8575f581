import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { InlineAlert } from '../../components/messages/InlineAlert';
import { MEASURES_FIELD, type PivotSlice, type SavedTableView } from '../contract/tableRecords';
import { createTestTable, TEST_TABLE_VIEW } from '../table/createTestTable';
import { PivotGrid } from './PivotGrid';

const HEIGHT = { height: 480 };
const openFilter = (_button: HTMLElement, uniqueName: string) => console.log(uniqueName);

function Example({ tableViewData, rows = 2000 }: { tableViewData: SavedTableView; rows?: number }) {
  const [table] = useState(() => createTestTable({ rows, tableViewData }));
  return (
    <div style={HEIGHT}>
      <PivotGrid table={table} onFilterButtonClick={openFilter} />
    </div>
  );
}

export const DepartmentsByMonth = () => <Example tableViewData={TEST_TABLE_VIEW} />;

const toFields = (names: string[]) => names.map((uniqueName) => ({ uniqueName }));

/** A column for each field, with the totals below. */
export const Classic = () => (
  <Example
    tableViewData={{
      grid: { type: 'classic', showTotals: 'on', showGrandTotals: 'on' },
      slice: {
        rows: toFields(['Department', 'Employee', 'Project']),
        columns: toFields(['WorkDateSplit.Year']),
        measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
        expands: {
          rows: { isOpen: false, except: [['Development'], ['Development', 'Ben Carter']] },
          columns: { isOpen: false, except: [] },
        },
      },
    }}
  />
);

export const MetricsAsLines = () => (
  <Example
    tableViewData={{
      slice: {
        rows: toFields(['Department', 'Employee', MEASURES_FIELD]),
        columns: toFields(['WorkDateSplit.Year']),
        measures: [
          { uniqueName: 'Hours', aggregation: 'sum' },
          { uniqueName: 'Cost', aggregation: 'average' },
        ],
      },
    }}
  />
);

const PEOPLE_BY_DAY: PivotSlice = {
  rows: toFields(['Employee', 'WorkDate']),
  measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
};

/** 50,000 rows, laid out as one types. */
export function AnySlice() {
  const [table] = useState(() =>
    createTestTable({ rows: 50_000, tableViewData: { slice: PEOPLE_BY_DAY } }),
  );
  const [text, setText] = useState(JSON.stringify(PEOPLE_BY_DAY, null, 2));
  const [error, setError] = useState('');
  const show = () => {
    try {
      table.setReport({ ...table.getReport(), slice: JSON.parse(text) });
      setError('');
    } catch (reason) {
      setError(String(reason));
    }
  };
  return (
    <div style={{ display: 'grid', gap: 12 }}>
      <textarea
        aria-label="Slice"
        rows={12}
        style={{ fontFamily: 'monospace' }}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <div>
        <StyledButton onClick={show}>Show</StyledButton>
      </div>
      {error && <InlineAlert>{error}</InlineAlert>}
      <div style={HEIGHT}>
        <PivotGrid table={table} onFilterButtonClick={openFilter} />
      </div>
    </div>
  );
}
