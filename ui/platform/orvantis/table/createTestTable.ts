/*
 * Builds a pivot table with generated working hours and costs, for tests and examples. One list of
 * columns defines both the field mapping and the positions of the values in a generated row.
 * createTestTable first sets fields, formats and height in the data model, then renders a view
 * with the data. Nothing is random: the values follow from the row's index and the row count, so
 * equal counts give equal data.
 */
import type { PivotFieldEntry, PivotFieldMapping } from '../contract/fieldMapping';
import { MEASURES_FIELD, type SavedTableView } from '../contract/tableRecords';
import { PivotData } from '../engine/PivotData';
import { ExplorerTable } from './ExplorerTable';

const DEPARTMENTS: Record<string, string[]> = {
  Development: ['Zoë Ångström', 'Ben Carter', 'Chidi Okafor', 'Dana & Söhne', 'Élise Dubois'],
  'Human Resources': ['Frank O’Neill', 'Grace Kim', 'Hana Nováková'],
  'Quality <b>Assurance</b>': ['Ivan Petrov', 'Julia Rossi', 'Kofi Mensah'],
  Sales: ['Lena Müller', 'Marco Silva', 'Null', 'Noor Haddad', 'Olga Ivanova', 'Pedro Gómez'],
  Support: ['Quinn Murphy', 'Ravi Patel'],
};

const PROJECTS = ['Website', 'Mobile app', 'Payroll 2.0', 'Training', null];

/**
 * The first entry becomes the default aggregation in describeField, so numbers start with sum and
 * texts with count.
 */
const NUMBERS = ['sum', 'count', 'distinctcount', 'average', 'median', 'min', 'max', 'percent'];
const MORE_NUMBERS = [
  'percentofcolumn',
  'percentofrow',
  'percentofparentrowtotal',
  'runningtotalsofcolumn',
  'differenceofrow',
  '%differenceofrow',
  'stdevp',
  'product',
  'index',
];
const TEXTS = ['count', 'distinctcount'];

/**
 * The order is binding: createTestData lists the values of a row in it, and an entry's index is
 * the position of its column.
 */
const COLUMNS = [
  ['Department', 'Department', 'string'],
  ['Employee', 'Employee', 'string'],
  ['WorkDate', 'Work date', 'date string'],
  ['Project', 'Project', 'string'],
  ['Hours', 'Hours', 'time'],
  ['Overtime', 'Overtime', 'time'],
  ['Cost', 'Cost', 'money'],
  ['Utilization', 'Utilization', 'percent'],
  ['Entries', 'Entries', 'number'],
] as const;

export const TEST_FIELDS: PivotFieldMapping = Object.fromEntries(
  COLUMNS.flatMap(([uniqueName, caption, type]) => {
    const isNumber = !['string', 'date string'].includes(type);
    const field: PivotFieldEntry = {
      uniqueName,
      dataColumnName: uniqueName,
      type,
      caption,
      columnDefaultFormatType: type,
      availableAggregations: isNumber ? [...NUMBERS, ...MORE_NUMBERS] : TEXTS,
    };
    if (type !== 'date string') return [[uniqueName, field]];
    // A second field on the same data column. It stands for the parts of the date, which
    // describeDateParts names WorkDateSplit.Year, WorkDateSplit.Month and so on, as used in the
    // stored view below.
    const split: PivotFieldEntry = {
      uniqueName: `${uniqueName}Split`,
      dataColumnName: uniqueName,
      type: 'date',
      caption,
      isExtraColumn: true,
    };
    return [
      [uniqueName, field],
      [split.uniqueName, split],
    ];
  }),
);

/** A stored test table, with hours and their cost by department and month. */
export const TEST_TABLE_VIEW: SavedTableView = {
  grid: { type: 'compact', showTotals: 'on', showGrandTotals: 'on' },
  slice: {
    rows: [{ uniqueName: 'Department' }, { uniqueName: 'Employee' }],
    columns: [
      { uniqueName: 'WorkDateSplit.Year' },
      { uniqueName: 'WorkDateSplit.Month' },
      { uniqueName: MEASURES_FIELD },
    ],
    measures: [
      { uniqueName: 'Hours', aggregation: 'sum' },
      { uniqueName: 'Cost', aggregation: 'sum' },
      {
        uniqueName: 'CalculatedMetric-1',
        caption: 'Cost per hour',
        formula: 'sum("Cost") / sum("Hours")',
      },
    ],
    reportFilters: [{ uniqueName: 'Project' }],
  },
  conditions: [
    {
      id: '1',
      formula: '#value > 45',
      measure: 'CalculatedMetric-1',
      format: { backgroundColor: '#FDE8E8', color: '#9B1C1C' },
    },
  ],
  formats: [{ name: 'Cost', type: 'MONEY', isUseCompDefaults: true, decimalPlaces: 2 }],
  contentHeight: 8,
};

interface TestTable {
  rows?: number;
  /** `null` for a table without any fields. */
  tableViewData?: SavedTableView | null;
  isReadOnly?: boolean;
}

/** A filled table for tests and examples, the same each time. */
export function createTestTable({
  rows = 400,
  tableViewData = TEST_TABLE_VIEW,
  isReadOnly,
}: TestTable = {}) {
  const table = new ExplorerTable();
  table.setDataModelProp('metaFields', TEST_FIELDS);
  // Drops null entries. A table without a view gets an empty list.
  const formats = tableViewData?.formats?.filter((format) => format !== null) ?? [];
  table.setDataModelProp('formats', formats);
  table.setDataModelProp('contentHeight', tableViewData?.contentHeight);
  table.renderTable({ tableViewData, reportData: createTestData(rows), isReadOnly });
  return table;
}

/** Lists all employees for one day, then for the next one. With many rows, there are more employees. */
export function createTestData(rowCount: number) {
  // One set of 19 people for every 8000 rows begun: 8000 rows have 19 people, 8001 rows have 38.
  const teams = Math.ceil(rowCount / 8000);
  const people = Object.entries(DEPARTMENTS).flatMap(([department, names]) =>
    Array.from({ length: teams }, (_, team) =>
      names.map((name) => [department, team ? `${name} ${team + 1}` : name] as const),
    ).flat(),
  );
  const start = Temporal.PlainDate.from('2025-11-03');
  const dayCount = Math.ceil(rowCount / people.length);
  // Fewer days get wider steps, so that the dates still spread over many months. 400 rows with 19
  // people need 22 days, which gives steps of floor(420 / 22) = 19 days.
  const stepInDays = Math.max(1, Math.floor(420 / dayCount));
  const days = Array.from({ length: dayCount }, (_, day) =>
    start.add({ days: (day * stepInDays) % 730 }).toString(),
  );
  const rows = Array.from({ length: rowCount }, (_, i) => {
    const person = i % people.length;
    // Looks random, but follows from the index. Row 1 is person 1: (7919 + 104729) % 1000 = 648,
    // so chance is 0.648. This picks entry 3 of the hours, which is 6, at a rate of 28 + 3.5, so
    // the cost is 189. The project is entry 62 % 5 = 2.
    const chance = ((i * 7919 + person * 104_729) % 1000) / 1000;
    const hours = [8, 7.5, 8.2, 6, 4.25, 9][Math.floor(chance * 6)] ?? 8;
    // Null, not 0, for up to 8 hours. Rounding removes the noise of floating point numbers, as in
    // 8.2 - 8.
    const overtime = hours > 8 ? Number((hours - 8).toFixed(2)) : null;
    const cost = Number((hours * (28 + (person % 9) * 3.5)).toFixed(2));
    const project = PROJECTS[Math.floor(chance * 97) % PROJECTS.length] ?? null;
    const [department, name] = people[person] ?? [];
    const day = days[Math.floor(i / people.length)];
    return {
      values: [department, name, day, project, hours, overtime, cost, hours / 10, 1],
    };
  });
  const data = new PivotData(COLUMNS.map(([uniqueName], position) => ({ uniqueName, position })));
  data.addPage(rows);
  return data;
}
