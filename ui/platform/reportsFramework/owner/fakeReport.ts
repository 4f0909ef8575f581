import { vi } from 'vitest';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import { fakeService } from '../../core/http/fakeService';
import type { ReportExecutionSettings } from '../../services/reports/reportViewRecords';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { createView } from '../model/views/fakeView';
import { createReportOwner } from './createReportOwner';

interface FakeRun {
  sent: ReportExecutionSettings;
  /** Responds with two rows, whose keys begin with the number of the page. */
  succeed(): void;
  refuse(headers?: Record<string, string>): void;
}

/** A report's view with this id. By default, it has three columns, and loads its rows by itself. */
export const createViewOf = (id: number, settings: object = {}) => {
  const view = createView();
  const page = { number: 0, size: 20, row_options: [10, 20] };
  return {
    ...view,
    id,
    name: `View ${id}`,
    settings: {
      ...view.settings,
      fields: ['Name', 'Hours', 'Hidden'],
      groups: null,
      page,
      ...settings,
    },
  };
};

const REFUSAL = { user_messages: [{ text: 'Not today.' }] };

/** For tests: a service for reports. Requests for rows wait until the test responds to them. */
export function fakeReportService(answer: (request: Request) => unknown = () => undefined) {
  const runs: FakeRun[] = [];
  const requests = fakeService(async (request) => {
    const own = await answer(request.clone());
    if (own) return own instanceof Response ? own : Response.json(own);
    const { pathname } = new URL(request.url);
    if (pathname.endsWith('/execution')) return addRun(await request.json());
    if (pathname.endsWith('/fields')) return Response.json({ fields: [{ name: 'New' }] });
    if (pathname.endsWith('/settings') && request.method === 'GET') {
      return Response.json({ saved_settings: [] });
    }
    const id = request.method === 'POST' ? 9 : Number(pathname.split('/').at(-1));
    const view = createViewOf(id);
    if (request.method === 'GET') return Response.json(view);
    return Response.json({ ...view, ...(await request.json()), id });
  });

  function addRun(sent: ReportExecutionSettings) {
    return new Promise<Response>((resolve) => {
      const { number: page = 0 } = sent.page ?? {};
      const rows = [1, 2].map((n) => ({
        row_id: (page + 1) * 10 + n,
        row_desc: `Row ${n}`,
        values: [`Row ${n}`],
      }));
      const meta = { current_page: page, rows_on_page: 20, total_rows: 200 };
      const header = { columns: [{ name: 'Name', data_type: 'string' }] };
      runs.push({
        sent,
        succeed: () => resolve(Response.json({ header, meta, body: { rows } })),
        refuse: (headers) => resolve(Response.json(REFUSAL, { status: 400, headers })),
      });
    });
  }

  /** Waits until the report has requested rows `count` times, and returns the last of these requests. */
  const getRun = async (count: number) => {
    await vi.waitFor(() => {
      if (runs.length < count) throw new Error(`${runs.length} runs`);
    });
    return runs[count - 1] as FakeRun;
  };
  return { runs, requests, getRun };
}

/** For tests: opens a report without rendering it. Its service is a `fakeReportService`. */
export async function openReport(
  more: Partial<ReportApiInputProps> = {},
  answer?: (request: Request) => unknown,
) {
  const service = fakeReportService(answer);
  const dialogs = {
    showSaving: vi.fn((saving: Promise<unknown>) => void saving.catch(() => {})),
    offerBackgroundRun: vi.fn(async () => true),
    openSave: vi.fn(),
    openSaveAs: vi.fn(),
    askBeforeLeaving: vi.fn(),
    print: vi.fn(async () => {}),
  };
  let props: ReportApiInputProps = {
    reportKey: '42',
    settingsId: 7,
    uniqueReportInstanceId: 'one',
    isEmbeddedReport: true,
    abortableContext: new AbortableCollection(),
    onOpenSavedSettingsById: async ({ newSettingId }) => setProps({ settingsId: newSettingId }),
    ...more,
  };
  const owner = createReportOwner(props, dialogs);
  function setProps(changed: Partial<ReportApiInputProps>) {
    props = { ...props, ...changed };
    owner.update(props);
  }
  owner.runner.start();
  return {
    ...service,
    ...owner,
    ...owner.report.actions,
    reportContext: owner.report.reportContext,
    dialogs,
    setProps,
    get state() {
      return owner.store.state;
    },
    settle: () => owner.runner.whenSettled(),
  };
}

/** For tests: opens a report without rendering it, and waits until its first rows have loaded. */
export async function openRunReport(...options: Parameters<typeof openReport>) {
  const report = await openReport(...options);
  (await report.getRun(1)).succeed();
  await report.settle();
  return report;
}
