/*
 * Checks the order in which `calculateVisibleSettings` lists views, and which one it marks as
 * selected. Each case gives the views, the open view's id and the expected ids.
 */
import { expect, test } from 'vitest';
import type { SavedReportSetting } from '../../services/reports/reportViewRecords';
import { calculateVisibleSettings } from './savedSettings';

const view = (id: number, more: Partial<SavedReportSetting> = {}): SavedReportSetting => ({
  id,
  name: `View ${id}`,
  access: {},
  ...more,
});
const OWN = view(2, { default: true });
const OLD = view(4, { modified: '2024-01-01T10:00:00+02:00' });
/**
 * Later than `OLD`, although its clock time reads earlier: 09:00 UTC against 08:00 UTC. Sorting
 * the texts instead of the instants would put `OLD` first and break the first case.
 */
const NEW = view(5, { modified: '2024-01-01T09:00:00Z' });
const COMPANY = view(6, { access: { type: 'COMPANY_DEFAULT' } });

test.each<[string, SavedReportSetting[], number | string, number[]]>([
  ['all kinds', [OLD, NEW, view(7), OWN, view(-1)], '7', [-1, 2, 7, 5, 4]],
  ['the report’s own open', [OLD, COMPANY], 6, [6, 4]],
  ['the user’s own open', [OLD, OWN, COMPANY], 2, [6, 2, 4]],
  ['the company’s default beside the report’s own', [view(-1), OLD, COMPANY], 1, [6, -1, 4]],
])('views are listed with %s', (_, settings, selectedId, ids) => {
  const listed = calculateVisibleSettings(settings, selectedId);
  expect(listed.map(({ id }) => id)).toEqual(ids);
  const selected = listed.filter(({ isSelected }) => isSelected).map(({ id }) => id);
  expect(selected).toEqual(ids.filter((id) => id === Number(selectedId)));
});
