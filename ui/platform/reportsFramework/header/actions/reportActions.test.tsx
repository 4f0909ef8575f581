import { expect, test, vi } from 'vitest';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ShareButton } from '../../../components/share/ShareButton';
import { Router } from '../../../core/router/Router';
import type { ReportActionProps } from '../../api/ReportActionProps';
import type { ReportColumn } from '../../model/reportRecords';
import { buildActionItems, getReportAction, type ReportActionId } from './reportActions';

const column = (name: string, more: Partial<ReportColumn>) => ({ name, ...more }) as ReportColumn;
const columns = [
  column('Team', { groupable: true }),
  column('Edit', { groupable: true, control: true }),
  column('Hours', {}),
];
const exported = {
  exportSettings: { exportable: true, export_types: [{ type: 'CSV' }] },
  access: { export_enabled: true },
};
const phone = { isRenderMobileVersion: true, isColumnBased: true, columns };

test.each<[ReportActionId, Partial<ReportActionProps>, boolean]>([
  ['SORT', { isColumnBased: true }, true],
  ['SORT', {}, false],
  ['GROUP', phone, true],
  ['GROUP', { ...phone, isRenderMobileVersion: false }, false],
  ['GROUP', { ...phone, isGroupingAllowed: false }, false],
  ['GROUP', { ...phone, columns: columns.slice(1) }, false],
  ['COLUMN_SETTING', phone, true],
  ['COLUMN_SETTING', { isColumnBased: true }, false],
  ['EXPORT_REPORT', exported, true],
  ['EXPORT_REPORT', { ...exported, exportSettings: { exportable: true, export_types: [] } }, false],
  ['EXPORT_REPORT', { ...exported, access: {} }, false],
  ['EXPORT_SETTINGS', { ...exported, isColumnBased: true, showCustomSettings: true }, true],
  ['EXPORT_SETTINGS', { ...exported, isColumnBased: true }, false],
  ['DEBUG', { access: { debug_queries_available: true } }, true],
  ['DEBUG', { access: {} }, false],
])('%s with %o is offered: %s', (id, props, isOffered) => {
  expect(getReportAction(id)?.isVisible?.(props)).toBe(isOffered);
});

test('while a report runs, its debug data can be looked at, but nothing can be changed', () => {
  const access = { debug_information_available: true };
  const items = buildActionItems({ ...phone, access, isExecuting: true } as never);
  const isDisabled = Object.fromEntries(items.map(({ props }) => [props.key, props.disabled]));
  expect(isDisabled).toMatchObject({ SORT: true, GROUP: true, COLUMN_SETTING: true, debug: false });
  const debug = items.find(({ props }) => props.key === 'debug');
  expect(debug?.children?.map(({ props }) => props.label)).toEqual(['Information']);
});

test('a line stands before what leaves the report, and only there', () => {
  const build = (props: object) =>
    buildActionItems(props as never).map(({ props: { key, disabled } }) =>
      key ? disabled : 'line',
    );
  const always = [false, true, false];
  expect(build({})).toEqual(always);
  expect(build({ access: { print_enabled: true } })).toEqual([...always, 'line', false]);
});

test.each([
  [-1, '#reports/library/people?tab=2', 'people?tab=2'],
  [9, '#reports/library/people?tab=2&settingsId=7', 'people?tab=2&settingsId=9'],
])('a link to the view %i of %s ends with %s', async (settingsId, route, end) => {
  vi.spyOn(Router, 'getFullPath').mockReturnValue(route);
  const open = vi.spyOn(ShareButton, 'openSharePopup').mockReturnValue(() => {});
  const report = {
    settingsId,
    reportTitle: 'People',
    reportViewName: 'Mine',
    isScheduleEnabled: false,
    isDeliverWithPayrollEnabled: false,
    onGetCurrentSettingsPersisted: vi.fn(),
    onSaveReportSettings: vi.fn(),
  };
  getReportAction('SHARE_LINK_TO_REPORT').triggerAction(report);
  await vi.waitFor(() => expect(open).toHaveBeenCalledOnce(), { timeout: 10_000 });
  const [[shown] = []] = open.mock.lastCall ?? [];
  expect(shown?.link.split('/').at(-1)).toBe(end);
  vi.restoreAllMocks();
});

test('groups are offered only of columns that can have some', async () => {
  const show = vi.spyOn(SidePanelService, 'showSidePanel').mockImplementation(() => {});
  const report = { columns, groups: [], onReplaceGroups: () => {}, uniqueReportInstanceId: 'one' };
  getReportAction('GROUP').triggerAction(report);
  await vi.waitFor(() => expect(show).toHaveBeenCalledOnce(), { timeout: 10_000 });
  const [panel] = show.mock.lastCall ?? [];
  expect(panel?.id).toBe('one_GROUP');
  expect(panel?.componentElement.props).toMatchObject({ columns: [columns[0]] });
});
