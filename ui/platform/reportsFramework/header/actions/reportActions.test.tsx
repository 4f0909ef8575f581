/*
 * Checks which actions a report's menu offers, which of them are disabled, and what the share and
 * group actions hand on when triggered. The reports are fakes that open builds from a partial
 * state and host, so a case names just the fields that matter to it. Actions load code through
 * dynamic imports, so the last two tests wait for a spied method to be called before they read its
 * arguments.
 */
import { expect, test, vi } from 'vitest';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ShareButton } from '../../../components/share/ShareButton';
import { Router } from '../../../core/router/Router';
import { fakeOwnedReport } from '../../api/fakeOwnedReport';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { ReportLoadingState, type ReportState } from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { buildActionItems, getReportAction, type ReportActionId } from './reportActions';

const column = (name: string, more: Partial<ReportColumn>) => ({ name, ...more }) as ReportColumn;
/**
 * Team alone can form groups: Edit is groupable but a control, and Hours isn't groupable. So
 * columns.slice(1) stands for a table with nothing to group by.
 */
const columns = [
  column('Team', { groupable: true }),
  column('Edit', { groupable: true, control: true }),
  column('Hours', {}),
];
const exported = {
  exportSettings: { exportable: true, export_types: [{ type: 'CSV' }] },
  access: { export_enabled: true },
};
const table = { isColumnBased: true, columns };
/**
 * GROUP and COLUMN_SETTING are expected for the mobile version and not without it, so their cases
 * come in pairs with and without this host.
 */
const phone = { isRenderMobileVersion: true };
const open = (state: object, host?: Partial<ReportApiInputProps>) =>
  fakeOwnedReport(state, { host }).report;

test.each<[ReportActionId, Partial<ReportState>, Partial<ReportApiInputProps>, boolean]>([
  ['SORT', { isColumnBased: true }, {}, true],
  ['SORT', {}, {}, false],
  ['GROUP', table, phone, true],
  ['GROUP', table, {}, false],
  ['GROUP', { ...table, groupable: false }, phone, false],
  ['GROUP', { ...table, columns: columns.slice(1) }, phone, false],
  ['COLUMN_SETTING', table, phone, true],
  ['COLUMN_SETTING', table, {}, false],
  ['EXPORT_REPORT', exported, {}, true],
  [
    'EXPORT_REPORT',
    { ...exported, exportSettings: { exportable: true, export_types: [] } },
    {},
    false,
  ],
  ['EXPORT_REPORT', { ...exported, access: {} }, {}, false],
  ['EXPORT_SETTINGS', { ...exported, isColumnBased: true, showCustomSettings: true }, {}, true],
  ['EXPORT_SETTINGS', { ...exported, isColumnBased: true }, {}, false],
  ['DEBUG', { access: { debug_queries_available: true } }, {}, true],
  ['DEBUG', { access: {} }, {}, false],
])('%s with %o and %o is offered: %s', (id, state, host, isOffered) => {
  // For an action without isVisible this would be undefined, which toBe accepts neither as true
  // nor as false.
  expect(getReportAction(id).isVisible?.(open(state, host))).toBe(isOffered);
});

test('while a report runs, its debug data can be looked at, but nothing can be changed', () => {
  const access = { debug_information_available: true };
  const items = buildActionItems(
    open({ ...table, access, loadingState: ReportLoadingState.LOADING }, phone),
  );
  // Maps the key of an entry to its disabled flag. The comparison with toMatchObject then ignores
  // entries that aren't named.
  const isDisabled = Object.fromEntries(items.map(({ props }) => [props.key, props.disabled]));
  expect(isDisabled).toMatchObject({ SORT: true, GROUP: true, COLUMN_SETTING: true, debug: false });
  const debug = items.find(({ props }) => props.key === 'debug');
  // The right to see queries isn't set, so the submenu has just the information entry.
  expect(debug?.children?.map(({ props }) => props.label)).toEqual(['Information']);
});

test('a line stands before what leaves the report, and only there', () => {
  // A separator made without text has empty props, so a missing key tells it apart from the
  // actions.
  const build = (state: object) =>
    buildActionItems(open(state)).map(({ props: { key, disabled } }) => (key ? disabled : 'line'));
  // The disabled flags of refresh, reset and share, in the order of the menu. Reset is disabled
  // because the fake report has no changes.
  const always = [false, true, false];
  expect(build({})).toEqual(always);
  expect(build({ access: { print_enabled: true } })).toEqual([...always, 'line', false]);
});

test.each([
  [-1, '#reports/library/people?tab=2', 'people?tab=2'],
  [9, '#reports/library/people?tab=2&settingsId=7', 'people?tab=2&settingsId=9'],
])('a link to the view %i of %s ends with %s', async (settingsId, route, end) => {
  // With -1 the route stays as it is. With 9, the settingsId=7 in the route is replaced, while
  // tab=2 is kept.
  vi.spyOn(Router, 'getFullPath').mockReturnValue(route);
  // The action calls what openSharePopup returns, so the mock has to return a function.
  const openShare = vi.spyOn(ShareButton, 'openSharePopup').mockReturnValue(() => {});
  const report = open({ settingsId, reportTitle: 'People', name: 'Mine' });
  getReportAction('SHARE_LINK_TO_REPORT').triggerAction(report);
  await vi.waitFor(() => expect(openShare).toHaveBeenCalledOnce(), { timeout: 10_000 });
  const [[shown] = []] = openShare.mock.lastCall ?? [];
  // Comparing what follows the last slash keeps the test independent of the address that
  // makeAppLink puts in front.
  expect(shown?.link.split('/').at(-1)).toBe(end);
  vi.restoreAllMocks();
});

test('groups are offered only of columns that can have some', async () => {
  const show = vi.spyOn(SidePanelService, 'showSidePanel').mockImplementation(() => {});
  getReportAction('GROUP').triggerAction(open({ columns }, { uniqueReportInstanceId: 'one' }));
  // The panel's code is imported first, which can take longer than the default timeout of waitFor.
  await vi.waitFor(() => expect(show).toHaveBeenCalledOnce(), { timeout: 10_000 });
  const [panel] = show.mock.lastCall ?? [];
  expect(panel?.id).toBe('one_GROUP');
  expect(panel?.componentElement.props).toMatchObject({ columns: [columns[0]] });
});
