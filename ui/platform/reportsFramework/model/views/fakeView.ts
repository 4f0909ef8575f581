/*
 * Builds test data: a service answer for a view, and the client state that follows from it.
 * `createView` makes new objects at each call, so a test can change its view without affecting
 * another. `loadView` runs the view through the real `loadedSettings` and lays the result over the
 * initial state; `more` comes last and wins. In the sample, `Hidden` is a column that isn't
 * selected, and `Hours` repeats with indexes 0 and 1, each with its own filter. Page number 2
 * loads as page 3.
 */
import type {
  ReportSettingsResponse,
  ServerColumn,
} from '../../../services/reports/reportViewRecords';
import { INITIAL_REPORT_STATE, type ReportState } from '../ReportState';
import { loadedSettings } from './loadedSettings';

/**
 * Builds a column in the service's format, with its name as the label and text as its type. `more`
 * is spread last, so it can replace these. The first `Hours` column keeps the label `Hours` and
 * has `Week 1` only inside its format.
 */
const column = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  name,
  label: name,
  data_type: 'string',
  ...more,
});

/** For tests: a view with unknown fields (`future`), which shows a column that no longer exists. */
export const createView = (): ReportSettingsResponse & Record<string, unknown> => ({
  id: 7,
  name: 'Overtime',
  future: 'top',
  access: { type: 'PERSONAL', employee_selector: { id: 3, display_name: 'Ann' }, future: 'right' },
  owner: { account_id: 1 },
  _links: { edit: '/7' },
  locked: false,
  report_height: 40.5,
  schedule: { enabled: true, days: ['monday'] },
  settings: {
    future: 'settings',
    fields: ['Name', 'Gone', 'Hours', 'Boxes'],
    page: { number: 2, size: 20, row_options: [10, 20] },
    filters: [
      { field_name: 'Name', operator: { name: 'like' }, values: ['a'], future: 'filter' },
      { field_name: 'Hours', index: 0, operator: { name: '>' }, values: ['1'] },
      { field_name: 'Hours', index: 1, operator: { name: '>' }, values: ['2'] },
    ],
    formats: [
      { field_name: 'Name', format: { label: 'Who', later: true }, future: 'entry' },
      { field_name: 'Gone', format: { label: 'Was here' } },
      { field_name: 'Hidden', format: { label: 'Later' } },
    ],
    orders: [{ field_name: 'Name', is_descending: true, future: 'order' }],
    selectors: [{ name: 'Day', parameters: { date: '' }, future: 'selector' }],
    groups: [{ level: 0, name: 'Name', future: 'group', columns: ['Name'] }],
    extra_settings: { watermark: 'Draft', future: 'extra' },
    column_settings: [{ field_name: 'Name', settings: { photo: true } }],
    run_immediately: true,
    filter_collapsed: true,
  },
  report: {
    id: 42,
    column_based: true,
    schedulable: true,
    columns: [
      column('Boxes', { control: true, control_support: ['OTHER'] }),
      column('Hours', { index: 0, format: { label: 'Week 1' } }),
      column('Hours', { index: 1, format: { label: 'Week 2', alignment: 'center', width: 200 } }),
      column('Hidden'),
      column('Name', { format: { label: 'Who', future: 'format' } }),
    ],
    selectors: [
      { name: 'Day', type: 'OneDay', parameters: {}, options: { default_date: 'today' } },
    ],
  },
});

/** For tests: the state of a report right after the view was loaded. */
export const loadView = (view = createView(), more: Partial<ReportState> = {}): ReportState => ({
  ...INITIAL_REPORT_STATE,
  ...loadedSettings('42', view),
  ...more,
});
