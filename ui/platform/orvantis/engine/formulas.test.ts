/*
 * Checks formulas from their text to the cells of a table. The first tests parse a formula and
 * evaluate it against a fixed list of metric values, with or without the value of a cell. The next
 * ones check which fault is reported for unreadable text, and at which position. The last group
 * builds a small pivot table whose metrics refer to each other, then compares both the cell values
 * and the errors kept for metrics that can't be calculated.
 */
import { describe, expect, test } from 'vitest';
import { TOTAL_PLACE } from './axis';
import { evaluateFormula } from './evaluateFormula';
import { PivotData } from './PivotData';
import { buildPivotTable } from './PivotTable';
import { FormulaError, parseFormula } from './parseFormula';

/**
 * The keys are the aggregation and the field name. A reference without an aggregation, such as
 * "metric", is looked up as "undefined metric", because the template text spells out the missing
 * value.
 */
const METRICS: Record<string, number> = {
  'sum hours': 8.2,
  'sum other': 8.1,
  'min hours': 2,
  '%differenceofrow hours': 25,
  'sum none': Number.NaN,
  'undefined metric': 3,
};

const evaluate = (formula: string, cell?: number) =>
  evaluateFormula(parseFormula(formula), {
    // A lookup that finds nothing gives -1 rather than NaN, so a wrongly parsed reference isn't
    // mistaken for an empty cell.
    readMetric: ({ uniqueName, aggregation }) => METRICS[`${aggregation} ${uniqueName}`] ?? -1,
    cell,
  });

test.each<[string, number]>([
  ['1 + 2 * 3 ^ 2', 19],
  ['-2^2 + .5', -3.5],
  ['2 ^ 3 ^ 2', 512],
  ['10 - 4 - 3', 3],
  ['(1 + 2) * -3', -9],
  ['1e3 / 0', Number.POSITIVE_INFINITY],
  ['sum("hours") - SUM("other")', 0.1],
  ['min("hours") + min("metric", 1) ', 3],
  ['%differenceofrow("hours") / 100', 0.25],
  ['"metric" == 3', 1],
  ['1 < 2 and 2 > 3 or 1 != 2', 1],
  ['if(sum("hours") >= 8, abs(-1), 0)', 1],
  // Empty values add nothing to a sum, but aren't 0: a sum of only empty values is empty.
  ['sum("hours") + sum("none")', 8.2],
  ['sum("none") + sum("none")', Number.NaN],
  ['sum("none") * 2', Number.NaN],
  ['if(sum("none") = 0, 1, 2)', 2],
  ['max(sum("none"), -5)', -5],
])('%s is %d', (formula, expected) => {
  // `toBe` treats NaN as equal to itself, so empty results can be expected like numbers. It also
  // demands exactly 0.1 for 8.2 - 8.1, without a rounding error.
  expect(evaluate(formula)).toBe(expected);
});

test.each<[string, number, number]>([
  ['#value = 0', Number.NaN, 0],
  ['#value != 5', Number.NaN, 0],
  ['isNaN(#value)', Number.NaN, 1],
  ['isNaN(#value)', 0, 0],
  ['AND(#value > -2.5, #value < 10)', 10, 0],
  ['AND(#value > -2.5, #value < 10)', 9.99, 1],
  ['#value > 10', Number.POSITIVE_INFINITY, 1],
])('the condition %s for %d', (formula, cell, expected) => {
  expect(evaluate(formula, cell)).toBe(expected);
});

// Positions count from 0. Unfinished formulas are reported at the end of the text, a wrong number
// of arguments at the closing bracket: 4 in "if(1)".
test.each<[string, string, number]>([
  ['', 'unfinished', 0],
  ['sum("Hours") /', 'unfinished', 14],
  ['1,5', 'unexpected', 1],
  ['1 2', 'unexpected', 2],
  ['1 + $', 'unexpected', 4],
  ['(1 + 2', 'unfinished', 6],
  ['2 * sum("Hours', 'unclosedName', 8],
  ['1 + summe("Hours")', 'unknownFunction', 4],
  ['sum(5)', 'missingField', 4],
  ['sum(', 'unfinished', 4],
  ['if(1)', 'argumentCount', 4],
  ['if(, , )', 'unexpected', 3],
])('%j is refused: %s at %d', (formula, fault, position) => {
  // Stays undefined if the formula is parsed without an error, which then fails the first
  // expectation below.
  let error: unknown;
  try {
    parseFormula(formula);
  } catch (thrown) {
    error = thrown;
  }
  expect(error).toBeInstanceOf(FormulaError);
  expect(error).toMatchObject({ fault, position });
});

describe('in a table', () => {
  const data = new PivotData(
    ['team', 'a', 'b'].map((uniqueName, position) => ({ uniqueName, position })),
  );
  data.addPage([
    { values: ['x', 1, 2] },
    { values: ['x', 3, 2] },
    { values: ['y', 0.1, 0] },
    { values: ['y', null, null] },
  ]);
  // "first" and "second" form a circle, "outside" only leads into it, and "own" refers to itself.
  // There is no field "c".
  const measures = Object.entries({
    ratio: 'sum("a") / sum("b")',
    twice: '2 * "ratio"',
    first: '"second" + 1',
    second: 'abs("first")',
    outside: '"first" + 5',
    gone: 'sum("a") + sum("c")',
    own: 'sum("a") + "own"',
    broken: 'sum("a") +',
    above: '1 + "broken"',
  }).map(([uniqueName, formula]) => ({ uniqueName, formula }));
  // Kept apart from `measures`, so the list of expected errors below has no entry for it.
  const individual = { uniqueName: 'each', formula: '"ratio" + 0.2', individual: true };
  const { cube, formulas } = buildPivotTable(
    data,
    { rows: [{ uniqueName: 'team' }], measures: [...measures, individual] },
    { compareTexts: () => 0, today: '2024-01-01', firstWeekDayNumber: 1 },
  );

  test.each<[string, number[]]>([
    // The results for the total and the teams x and y. The total's ratio is calculated from its own sums.
    ['ratio', [4.1 / 4, 1, Number.POSITIVE_INFINITY]],
    ['twice', [4.1 / 2, 2, Number.POSITIVE_INFINITY]],
    // The metric "each" adds up the formula's results for single rows: (0.5 + 0.2) + (1.5 + 0.2) = 2.4.
    ['each', [Number.POSITIVE_INFINITY, 2.4, Number.POSITIVE_INFINITY]],
    ['first', [Number.NaN, Number.NaN, Number.NaN]],
    ['outside', [Number.NaN, Number.NaN, Number.NaN]],
    // A formula whose field no longer exists has no result, as any number would be wrong.
    ['gone', [Number.NaN, Number.NaN, Number.NaN]],
    ['broken', [Number.NaN, Number.NaN, Number.NaN]],
  ])('%s', (uniqueName, expected) => {
    const places = [TOTAL_PLACE, { level: 1, group: 0 }, { level: 1, group: 1 }];
    expect(places.map((place) => cube.getValue({ uniqueName }, place, TOTAL_PLACE))).toEqual(
      expected,
    );
  });

  test('each metric knows why it is empty, and where', () => {
    // The order is that of `measures`. The position belongs to the metric's own formula: "above"
    // points to its reference at 4, not to the fault inside "broken".
    const errors = measures.map(({ uniqueName }) => formulas.getError(uniqueName));
    expect(errors.map((error) => error && [error.fault, error.position, error.piece])).toEqual([
      undefined,
      undefined,
      ['circular', 0, 'second'],
      ['circular', 4, 'first'],
      ['circular', 0, 'first'],
      ['unknownField', 15, 'c'],
      ['circular', 11, 'own'],
      ['unfinished', 10, ''],
      ['brokenMetric', 4, 'broken'],
    ]);
  });
});
