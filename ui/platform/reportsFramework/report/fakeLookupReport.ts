import { fakeService } from '../../core/http/fakeService';
import type { ReportExecutionSettings } from '../../services/reports/reportViewRecords';

interface FakeLookupReport {
  /** The key and the name of each row. */
  rows: readonly (readonly [string, string])[];
  /** Settings of the report's view, which are added to the default settings or replace them. */
  settings?: object;
  /** Can respond to a request in place of the fake service. */
  answer?: (request: Request) => Response | undefined | Promise<Response | undefined>;
}

/** For tests: a report with one column and two rows on a page. Records the requests. */
export function fakeLookupReport({ rows, settings, answer }: FakeLookupReport) {
  const executions: ReportExecutionSettings[] = [];
  const requests = fakeService(async (request) => {
    const own = await answer?.(request.clone());
    if (own) return own;
    if (request.url.includes('/settings/')) {
      const page = { number: 0, size: 2, row_options: [2, 10] };
      return Response.json({
        id: 71,
        settings: {
          fields: ['Name'],
          view_mode: 'DATA',
          run_immediately: true,
          page,
          ...settings,
        },
        report: {
          column_based: true,
          selectors: [{ name: 'Search', type: 'TextSearch', parameters: {}, options: {} }],
          columns: [
            {
              name: 'Name',
              label: 'Name',
              data_type: 'string',
              sortable: true,
              filterable: true,
            },
          ],
        },
      });
    }
    if (request.url.endsWith('/keys')) return Response.json({ ref: 9, size: rows.length });
    if (request.url.includes('/keysets/')) return Response.json({ keys: rows.map(([key]) => key) });
    const execution: ReportExecutionSettings = await request.json();
    executions.push(execution);
    const { number = 0, size = 100 } = execution.page ?? {};
    const text = execution.selectors?.[0]?.parameters?.SearchText;
    const found = rows.filter(([, name]) => name.includes(String(text ?? '')));
    return Response.json({
      header: { columns: [{ name: 'Name', label: 'Name', data_type: 'string' }] },
      meta: { current_page: number, rows_on_page: size, total_rows: found.length },
      body: {
        rows: found
          .slice(number * size, (number + 1) * size)
          .map(([row_id, name]) => ({ row_id, row_desc: name, values: [name] })),
      },
    });
  });
  return { requests, executions };
}
