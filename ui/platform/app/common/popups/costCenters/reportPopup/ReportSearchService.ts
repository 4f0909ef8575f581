import type {
  ReportPage,
  ReportPageRequest,
} from '../../../../../components/advanceTable/reportPage';
import { DataService } from '../../../../../services/DataService';

/** The address and the parameters with which a report is run. */
export interface ReportApi {
  endpoint: string;
  parameters: Record<string, unknown>;
}

interface ReportSearch {
  reportColumns: readonly string[];
  reportApi: ReportApi;
  query: ReportPageRequest;
}

interface ReportReply {
  /** Error messages, set if the report has failed. */
  messages?: { text: string }[];
  header?: { columns?: ReportPage['columns'] };
  body?: { rows?: ReportPage['data'] };
  /** The response counts the report's pages from 0. */
  meta?: { current_page: number; total_rows?: number; rows_on_page: number };
}

export const ReportPayloadMapper = {
  mapToReportPayload: ({ reportColumns, reportApi, query }: ReportSearch) => ({
    fields: reportColumns,
    filters: query.q && [query.q],
    page: { number: query.pagination.pageNumber - 1, size: query.pagination.rowsOnPage },
    orders: query.sorting?.map(({ name, isDescending = false }) => ({
      field_name: name,
      is_descending: isDescending,
    })),
    parameters: reportApi.parameters,
  }),

  mapReportResponse: ({ header, body, meta }: ReportReply): ReportPage => ({
    data: body?.rows ?? [],
    columns: header?.columns ?? [],
    pagination: meta && {
      pageNumber: meta.current_page + 1,
      totalRows: meta.total_rows,
      rowsOnPage: meta.rows_on_page,
    },
  }),
};

/** Runs a report page by page. */
class ReportSearchServiceClass extends DataService {
  async search(search: ReportSearch) {
    const reply = await this.post<ReportReply>(
      encodeURI(search.reportApi.endpoint),
      ReportPayloadMapper.mapToReportPayload(search),
      undefined,
      // Opens no dialog for errors, since the report's table shows the error of a failed request itself.
      { isReturnErrors: true, canShowOfflineModal: false },
    );
    if (!reply.messages) return ReportPayloadMapper.mapReportResponse(reply);
    throw { errors: reply.messages.map(({ text }) => ({ message: text })) };
  }
}

export const ReportSearchService = new ReportSearchServiceClass();
