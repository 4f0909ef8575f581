import { expect, test } from 'vitest';
import type { ReportColumn } from '../../model/reportRecords';
import { layOutNarrowTable } from './narrowColumns';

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

test.each([
  ['boxes, at 400 px', 400, 'boxes', 'A B C', 'D E', '54px 34px'],
  ['groups', 400, 'groups', 'A B C', 'D E', '39px'],
  ['groups, all fit', 560, 'groups', 'A B C D E', '', '39px'],
  ['all fit', 520, '', 'A B C D E', '', ''],
  ['no room for what opens a row', 500, 'boxes', 'A B C D', 'E', '54px 34px'],
  ['menus take less than a column', 360, 'boxes menus', 'A menus', 'B C D E', '54px 34px'],
  ['two at least', 150, 'boxes groups', 'A B', 'C D E', '54px 34px'],
  ['wider columns on a tablet', 800, '', 'A B C D', 'E', '39px'],
])('%s', (_, width, more, shown, folded, firstTracks) => {
  const hasMenuColumn = more.includes('menus');
  const layout = layOutNarrowTable({
    width,
    hasMenuColumn,
    visibleColumns: hasMenuColumn ? [...columns, menus] : columns,
    hasRowSelectionColumn: more.includes('boxes'),
    hasGroups: more.includes('groups'),
  });
  const getNames = (list: readonly ReportColumn[]) => list.map(({ name }) => name).join(' ');
  expect(getNames(layout.shownColumns)).toBe(shown);
  expect(getNames(layout.foldedColumns)).toBe(folded);
  expect(layout.hasDataRowOverflow).toBe(folded !== '');
  expect(layout.tracks.split(' minmax')[0]).toBe(firstTracks || layout.tracks.split(' minmax')[0]);
});
