import { useMemo, useState } from 'react';
import { createTestTable } from '../table/createTestTable';
import { PivotGrid } from './PivotGrid';

const noop = () => {};

export function DepartmentsByMonth() {
  const [table] = useState(() => createTestTable({ rows: 2000 }));
  return (
    <div style={{ height: 480 }}>
      <PivotGrid table={table} onFilterButtonClick={noop} />
    </div>
  );
}

/** The slice can be typed. */
export function AnySlice() {
  const [table] = useState(() => createTestTable({ rows: 50_000 }));
  const first = useMemo(() => JSON.stringify(table.getReport().slice, null, 2), [table]);
  const [text, setText] = useState(first);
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
    <>
      <textarea
        aria-label="Slice"
        rows={12}
        style={{ width: '100%', fontFamily: 'monospace' }}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <p>
        <button type="button" onClick={show}>
          Show
        </button>{' '}
        {error}
      </p>
      <div style={{ height: 480 }}>
        <PivotGrid table={table} onFilterButtonClick={noop} />
      </div>
    </>
  );
}
