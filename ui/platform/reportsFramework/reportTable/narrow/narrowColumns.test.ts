/*
 * Checks which columns `layOutNarrowTable` keeps in a row, which it folds below, and what widths
 * it gives them. The helpers build the columns A to E, and `lay` turns a width and a few words
 * into the parameters. The first table of cases runs without measured needs, so it covers the
 * estimates by width. The later ones pass needs and cover how these correct the estimates.
 */
import { expect, test } from 'vitest';
import type { ReportColumn } from '../../model/reportRecords';
import { type ColumnNeed, layOutNarrowTable } from './narrowColumns';

const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  ...more,
});
const columns = ['A', 'B', 'C', 'D', 'E'].map((name) => column(name));
const menus = column('menus', { label: '' });
const getNames = (list: readonly ReportColumn[]) => list.map(({ name }) => name).join(' ');

/**
 * `more` is searched for the words `boxes`, `groups` and `menus`. Needs go by column name, and a
 * column without one counts as unmeasured.
 */
const lay = (width: number, more: string, needs?: Record<string, ColumnNeed>) => {
  const hasMenuColumn = more.includes('menus');
  return layOutNarrowTable({
    width,
    needs,
    hasMenuColumn,
    visibleColumns: hasMenuColumn ? [...columns, menus] : columns,
    hasRowSelectionColumn: more.includes('boxes'),
    hasGroups: more.includes('groups'),
  });
};

/**
 * An unmeasured column has a least width of 0 and a natural one of 100, which caps its share: at
 * 400 px with boxes, 400 - 2 - 44 - 40 = 314 px would offer three columns about 105 each.
 */
const EACH = 'minmax(0px, 100fr)';
const times = (count: number) => Array(count).fill(EACH).join(' ');

// At 150 px the estimate has no room for two columns, but the minimum of two holds. 150 - 2 - 44 -
// 40 = 64 px are split into 32fr each, because unmeasured columns share one need object and so get
// the same weight.
test.each([
  ['boxes, at 400 px', 400, 'boxes', 'A B C', 'D E', `44px ${times(3)} 40px`],
  ['groups', 400, 'groups', 'A B C', 'D E', `${times(3)} 40px`],
  ['groups, all fit', 560, 'groups', 'A B C D E', '', `${times(5)} 40px`],
  ['all fit', 520, '', 'A B C D E', '', times(5)],
  ['no room for what opens a row', 500, 'boxes', 'A B C D', 'E', `44px ${times(4)} 40px`],
  ['menus take less than a column', 360, 'boxes menus', 'A menus', 'B C D E', '44px 40px'],
  [
    'two at least',
    150,
    'boxes groups',
    'A B',
    'C D E',
    '44px minmax(0px, 32fr) minmax(0px, 32fr) 40px',
  ],
  ['wider columns on a tablet', 800, '', 'A B C D', 'E', '40px'],
])('%s', (_, width, more, shown, folded, lastTracks) => {
  const layout = lay(width, more);
  expect(getNames(layout.shownColumns)).toBe(shown);
  expect(getNames(layout.foldedColumns)).toBe(folded);
  expect(layout.hasDataRowOverflow).toBe(folded !== '');
  // Compares just the end of the string, so a case can leave out the tracks before it.
  expect(layout.tracks.slice(-lastTracks.length)).toBe(lastTracks);
});

const figure = (width: number) => ({ least: width, natural: width, isFixed: true });
const text = (least: number, natural: number) => ({ least, natural });

// At 358 px the borders and the arrow leave 316 px. Three amounts need 408, so C is folded. Beside
// a date of 104, two texts share 212: C takes its full 70, and B gets the other 142.
test.each([
  ['a date, names and hours', [104, 0, 62], [0, 400, 0], 'A B C', '104px minmax(60px, 150fr) 62px'],
  ['amounts of nine digits', [136, 136, 136], [], 'A B', 'minmax(0, 136fr) minmax(0, 136fr)'],
  [
    'a short text is whole',
    [104, 0, 0],
    [0, 300, 70],
    'A B C',
    'minmax(60px, 142fr) minmax(60px, 70fr)',
  ],
])('%s: no figure is cut', (_, figures, texts, shown, tracks) => {
  const needs = Object.fromEntries(
    figures.map((width, index) => [
      'ABC'[index] ?? '',
      width ? figure(width) : text(60, texts[index] ?? 0),
    ]),
  );
  const layout = lay(358, '', needs);
  expect(getNames(layout.shownColumns)).toBe(shown);
  expect(layout.tracks).toContain(tracks);
});

// The estimate gives two columns. The third is added if 104 + 104 + 58 = 266 px fit, as 104 px of
// the text are enough to read it. At 308 px, 308 - 2 - 40 leaves exactly 266.
test.each([
  ['a day, a name and hours', 326, '', 'A B C'],
  ['a name has just enough', 308, '', 'A B C'],
  ['a name would be cut to nothing', 290, '', 'A B'],
  ['boxes leave no room', 326, 'boxes', 'A B'],
])('on the narrowest phones: %s', (_, width, more, shown) => {
  const needs = { A: figure(104), B: text(60, 270), C: figure(58) };
  expect(getNames(lay(width, more, needs).shownColumns)).toBe(shown);
});

// C needs 400 px, so it is folded in each case, and A and B remain. At 460 px A would get 460 - 2
// - 40 - 98 = 320 px, above the limit of 240 for labels. A figure of 60 px is less than the 88
// that the values need.
test.each([
  ['a name, a day', 328, 'boxes', text(60, 270), figure(98), 328 - 2 - 44 - 40 - 98],
  ['a day, a name', 328, '', figure(104), text(60, 270), 104],
  ['no room below the figure', 328, 'boxes', text(60, 270), figure(60), undefined],
  ['too far from the labels', 460, '', text(60, 270), figure(98), undefined],
])('values of an expanded row begin below the second column: %s', (...row) => {
  const [, width, more, first, second, labelWidth] = row;
  const needs = { A: first, B: second, C: text(400, 400) };
  expect(lay(width, more, needs).labelWidth).toBe(labelWidth);
});
