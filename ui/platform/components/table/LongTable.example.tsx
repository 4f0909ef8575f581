import { useState } from 'react';
import { flushSync } from 'react-dom';
import { nextFrame, round, time, timeEach } from './longTable/measureFrames.example';
import { Table } from './Table';
import type { TableColumn } from './TableColumn';

const DAYS = Array.from({ length: 28 }, (_, index) => index + 1);
const toHours = (minutes: number) =>
  `${Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

interface Sheet {
  id: string;
  name: string;
  total: number;
  [day: `day${number}`]: number;
}

/** The hours of 500 employees in a month, the same at each start. */
const SHEETS = Array.from({ length: 500 }, (_, index): Sheet => {
  const days = DAYS.map((day) => (day % 7 > 4 ? 0 : 420 + ((index * 7 + day * 13) % 9) * 15));
  return {
    id: `person ${index + 1}`,
    name: index === 480 ? 'Oyelaran-Fitzgerald, Oluwaseun' : `Person ${index + 1}`,
    total: days.reduce((sum, minutes) => sum + minutes, 0),
    ...Object.fromEntries(days.map((minutes, day) => [`day${day + 1}`, minutes])),
  };
});

const renderHours: TableColumn<Sheet>['cellRender'] = ({ data, column }) => {
  const minutes = Reflect.get(data, column.name);
  return minutes ? toHours(minutes) : '';
};
const COLUMNS: TableColumn<Sheet>[] = [
  { name: 'name', label: 'Employee', isSortable: true },
  ...DAYS.map((day) => ({
    name: `day${day}`,
    label: `${day}`,
    alignment: 'right' as const,
    isTransformOnMobile: true,
    cellRender: renderHours,
  })),
  { name: 'total', label: 'Total', alignment: 'right', cellRender: renderHours },
];

let show: (table: { isFrozen: boolean } | undefined) => void;

/** The hours of 500 employees, with a column for each day. */
export function AMonth() {
  const [table, setTable] = useState<{ isFrozen: boolean } | undefined>({ isFrozen: true });
  const [selected, setSelected] = useState<unknown[]>([]);
  show = setTable;
  return (
    table && (
      <Table
        columns={COLUMNS}
        data={SHEETS}
        rowKey="id"
        isSelectableRows
        selectedRows={selected}
        onRowSelectionChange={setSelected}
        isFirstColumnFreeze={table.isFrozen}
      />
    )
  );
}

const findBoxes = () => document.querySelectorAll<HTMLElement>('.div-table-row input');
async function renderAnew(isFrozen: boolean) {
  flushSync(() => show(undefined));
  return time(() => flushSync(() => show({ isFrozen })));
}

async function measureArrival() {
  const first = await renderAnew(true);
  const start = performance.now();
  let [last, slowest] = [start, 0];
  while (findBoxes().length <= SHEETS.length) {
    await nextFrame();
    slowest = Math.max(slowest, performance.now() - last);
    last = performance.now();
  }
  return `${round(first)} the first, ${round(first + last - start)} all, ${round(slowest)} the slowest frame in between`;
}

async function measureScrolling() {
  const box = document.querySelector('.c-table-box');
  const scroller = document.scrollingElement;
  let slowest = 0;
  for (let step = 1; step <= 60; step++) {
    const frame = await time(() => {
      if (scroller) scroller.scrollTop = step * 250;
      if (box) box.scrollLeft = step * 20;
    });
    slowest = Math.max(slowest, frame);
  }
  if (scroller) scroller.scrollTop = 0;
  return `${round(slowest)} the slowest frame`;
}

async function measureTicks(isFrozen: boolean) {
  await renderAnew(isFrozen);
  while (findBoxes().length <= SHEETS.length) await nextFrame();
  const boxes = [...findBoxes()].slice(1, 16);
  return timeEach(boxes.map((box) => () => box.click()));
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    '500 rows by 30 columns': measureArrival,
    'Scrolling there, both ways at once': measureScrolling,
    'A tick there': () => measureTicks(false),
    'A tick beside frozen columns': () => measureTicks(true),
    'A tick for all rows': async () => round(await time(() => findBoxes()[0]?.click())),
  },
});
