/*
 * Builds a large report in memory, shows it with `GridOfState`, and registers measurements of it
 * on `window`. `Wide` hands its state setter to the module, and the measurements use it to change
 * the report from outside React. Each one first calls `renderAnew`, directly or through
 * `measureChange`, so that it starts from the same rows and columns. `Wide` must therefore have
 * rendered before any of them runs.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import {
  nextFrame,
  round,
  time,
  timeEach,
} from '../../components/table/longTable/measureFrames.example';
import { FreezeSide } from '../../services/reports/reportTypes';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { toggleFreezeColumn, updateColumnSettings } from '../model/changes/columnChanges';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from '../model/ReportState';
import type { ReportColumn, ReportDataRow } from '../model/reportRecords';
import { type Change, GridOfState } from './GridOfState.example';

const convert = new convertersFactoryBuilder().get() as ConvertersFactory;

const OPERATORS = ['like', '=', 'in', 'between', 'is null'].map((name) => ({
  name,
  description: name,
}));
/**
 * Columns 0 to 2 hold text and are pinned on the left in that order. The other 27 hold numbers,
 * from "Day 1" at index 3 to "Day 27" at index 29.
 */
const WIDE_COLUMNS = Array.from({ length: 30 }, (_, index): ReportColumn => {
  const isNumber = index > 2;
  return {
    name: `Column${index}`,
    label: isNumber ? `Day ${index - 2}` : ['Person', 'Department', 'Job'][index] || '',
    data_type: 'STRING',
    server_data_type: isNumber ? 'int' : 'string',
    alignment: isNumber ? 'right' : 'left',
    isFixed: false,
    isVisible: true,
    sortable: true,
    hideable: true,
    filterable: true,
    filter: { operators: OPERATORS },
    ...(index < 3 && { format: { freeze: { side: FreezeSide.LEFT, order: index } } }),
  } as ReportColumn;
});
const WIDE_ROWS = Array.from({ length: 500 }, (_, rowKey): ReportDataRow => {
  const cells = WIDE_COLUMNS.map(({ name }, index) => {
    // From index 3 on there is no text, so the cell gets a number from 400 to 489. Row 0 has 400 +
    // 39 = 439 in column 3. Nothing is random, so every run renders the same content.
    const text = [`Person ${rowKey + 1}`, 'Logistics Gdańsk', 'Crane operator'][index];
    return [name, text ?? String(400 + ((rowKey * 7 + index * 13) % 90))];
  });
  const __rowSelectionParams = {
    isRowSelectionEnabled: true,
    rowSelectionKeyValue: { name: 'id', value: rowKey },
  };
  return { ...Object.fromEntries(cells), rowKey, __rowSelectionParams };
});

const STATE: ReportState = {
  ...INITIAL_REPORT_STATE,
  columns: WIDE_COLUMNS,
  fields: WIDE_COLUMNS.map(({ name }) => name),
  data: WIDE_ROWS,
  __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: true },
  loadingState: ReportLoadingState.LOADED,
};
const NO_ROWS: ReportState = { ...STATE, data: [] };

/**
 * Set whenever `Wide` renders. React keeps a state setter the same between renders, so it stays
 * valid while `Wide` is mounted.
 */
let change: (change: Change) => void;

/** A report of 500 rows by 30 columns, three of them pinned. */
export function Wide() {
  const [state, setState] = useState(STATE);
  change = setState;
  return <GridOfState reportId="WIDE" state={state} change={change} convert={convert} />;
}

const countRows = () => document.querySelectorAll('tbody .c-grid-row').length;
/**
 * `flushSync` makes React update the DOM before it returns, so the timed call includes the
 * rendering.
 */
const apply = (apply: Change) => flushSync(() => change(apply));
/**
 * Empties the table and fills it again. The rows may arrive over several frames, so it waits until
 * all 500 are in the DOM.
 */
async function renderAnew() {
  apply(() => NO_ROWS);
  const first = await time(() => apply(() => STATE));
  const start = performance.now();
  let [last, slowest] = [start, 0];
  while (countRows() < WIDE_ROWS.length) {
    await nextFrame();
    slowest = Math.max(slowest, performance.now() - last);
    last = performance.now();
  }
  // `last - start` is the wait after the first rendering. If that took 50 ms and the rest 200 ms,
  // "all" is 250 ms. If all rows were there at once, the wait is 0.
  return `${round(first)} the first, ${round(first + last - start)} all, ${round(slowest)} the slowest frame in between`;
}

async function measureScrolling() {
  await renderAnew();
  const box = document.querySelector('.c-table-box');
  let slowest = 0;
  // Moves 20 px right and 250 px down per step, ending at 1200 and 15000 px unless the table ends
  // before.
  for (let step = 1; step <= 60; step++) {
    const frame = await time(() => box?.scrollTo(step * 20, step * 250));
    slowest = Math.max(slowest, frame);
  }
  box?.scrollTo(0, 0);
  return `${round(slowest)} the slowest frame`;
}

/**
 * React tracks the value set on an input element itself. The prototype's setter goes past that, so
 * React sees a difference at the `input` event and calls `onChange`.
 */
const setText = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

/** Measures typing in the filter row: each key, and leaving the field, which passes its text on. */
async function measureTyping() {
  await renderAnew();
  const input = document.querySelectorAll<HTMLInputElement>('.c-inline-filter-cell input')[3];
  input?.focus();
  const type = (text: string) => () => {
    setText?.call(input, text);
    input?.dispatchEvent(new InputEvent('input', { bubbles: true }));
  };
  const keys = await timeEach(['a', 'an', 'ann', 'anna', 'ann', 'an', 'a'].map(type));
  // Typing is awaited first, so that only leaving the field is timed.
  const leave = async (text: string) => {
    input?.focus();
    await time(type(text));
    return time(() => input?.blur());
  };
  const handedOver = [await leave('b'), await leave('bo'), await leave('bob')].map(round);
  return `${keys}; handed over ${handedOver.join(', ')}`;
}

async function measureTicks() {
  await renderAnew();
  const boxes = [...document.querySelectorAll<HTMLElement>('tbody .c-grid-row input')];
  return timeEach(boxes.slice(0, 15).map((box) => () => box.click()));
}

/**
 * The column at index 3, which is the first that isn't pinned at the start.
 */
const [, , , column] = WIDE_COLUMNS as [unknown, unknown, unknown, ReportColumn];
/**
 * Moves the column at index 5 to index 11, behind the six that followed it. Repeated, it moves
 * another column each time.
 */
const move: Change = ({ columns, ...state }) => ({
  ...state,
  columns: [
    ...columns.slice(0, 5),
    ...columns.slice(6, 12),
    ...columns.slice(5, 6),
    ...columns.slice(12),
  ],
});
/**
 * The six steps build on each other, as the report is reset only before the first. Only the width
 * uses `step`, going from 160 to 210.
 */
const measureChange = (change: (step: number) => Change) => async () => {
  await renderAnew();
  return timeEach([1, 2, 3, 4, 5, 6].map((step) => () => apply(change(step))));
};

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'Report of 500 rows by 30 columns': renderAnew,
    'Scrolling there, both ways at once': measureScrolling,
    'A tick there': measureTicks,
    'A key in its filter row': measureTyping,
    'A column moved': measureChange(() => move),
    'A column pinned or unpinned': measureChange(
      () => (state) => toggleFreezeColumn(state, column),
    ),
    'A column pulled wider': measureChange(
      (step) => (state) =>
        updateColumnSettings(state, column, { width: 150 + step * 10 }, ['width']),
    ),
  },
});
