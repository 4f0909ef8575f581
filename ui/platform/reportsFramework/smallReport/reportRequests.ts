import type { ReportColumnFilter } from '../../components/advanceTable/searchedColumn';
import type {
  ReportBasedLookupEntryProps,
  ReportCellValue,
} from '../../components/lookupsReportBased/common/reportContract';
import type { RequestOptions } from '../../core/http/requestTypes';
import { KeySet } from '../../core/navigation/keySets/KeySet';
import { QueryKeySet } from '../../core/navigation/keySets/QueryKeySet';
import { a2hex } from '../../core/text/hexText';
import { DataService } from '../../services/DataService';

export interface ReportOrder {
  field_name: string;
  index?: string | number;
  is_descending?: boolean;
}

/** How a view shows its report. Further settings go back to the service as they came. */
export interface ReportViewSettings {
  /** The names of the columns, in order. */
  fields: string[];
  filters?: ReportColumnFilter[];
  orders?: ReportOrder[];
  parameters?: Record<string, unknown>;
  /** Pages count from 0. Without it all rows come at once. */
  page?: { number?: number; size: number; row_options?: number[] };
}

export interface ReportViewColumn {
  name: string;
  label?: string;
  sortable?: boolean;
  filterable?: boolean;
  /** It holds boxes, buttons and the like. */
  control?: boolean;
  alignment?: string;
  filter?: { operators?: { name: string }[] };
}

export interface ReportView {
  id: number;
  name?: string;
  settings: ReportViewSettings;
  report: { columns: ReportViewColumn[] };
}

/** What runs a view, and what names all of its rows. */
export type ReportExecution = Omit<ReportViewSettings, 'page'> & {
  id: number;
  page?: { number: number; size: number };
  groups: null;
};

export interface ReportServerRow {
  values?: ReportCellValue[];
  style?: object;
  row_id?: string | number;
  row_desc?: string;
}

export interface ReportAnswer {
  /** The report has failed. */
  messages?: { text: string }[];
  header?: { columns?: { name: string; label?: string; index?: number | string }[] };
  meta?: {
    current_page?: number;
    rows_on_page?: number;
    /** Missing where the service hasn't counted them. */
    total_rows?: number;
    is_last_page?: boolean;
  };
  body?: { rows?: ReportServerRow[] };
}

/** The user's own view, wherever none is named. */
const OWN_VIEW = -3;
/** The report itself tells what went wrong. */
const OWN_PLACE: RequestOptions = {
  isReturnErrors: true,
  canShowOfflineModal: false,
  fullResponse: false,
};

class ReportRequestsClass extends DataService {
  loadView(
    reportKey: string,
    { settingsId = OWN_VIEW, reportParams, additionalFields }: Partial<ReportBasedLookupEntryProps>,
  ) {
    const parameters = Object.entries(reportParams ?? {})
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([name, value]) => `${name}=${value}`);
    const query = {
      ...(parameters.length && { parameters: a2hex(parameters.join('&')) }),
      ...(additionalFields && { additional_fields: additionalFields.map(encodeURIComponent) }),
    };
    const path = `${toPath(reportKey)}/settings/${encodeURIComponent(settingsId)}`;
    return this.read<ReportView>(path, query, undefined, OWN_PLACE);
  }

  async loadRows(reportKey: string, execution: ReportExecution) {
    const path = `${toPath(reportKey)}/execution`;
    const answer = await this.post<ReportAnswer>(path, execution, undefined, OWN_PLACE);
    if (!answer.messages) return answer;
    throw { errors: answer.messages.map(({ text }) => ({ message: text })) };
  }

  /** All rows of the report, as a set that the service keeps. */
  async loadKeySet(reportKey: string, execution: ReportExecution) {
    const path = `${toPath(reportKey)}/keys`;
    const { ref, size } = await this.post<{ ref: number; size: number }>(
      path,
      execution,
      undefined,
      OWN_PLACE,
    );
    const keys = new QueryKeySet({ ref, pagination: { totalRows: size } });
    return new KeySet(await keys.init(OWN_PLACE));
  }
}

const toPath = (reportKey: string) => `/ui/reports/${encodeURIComponent(reportKey)}`;

export const ReportRequests = new ReportRequestsClass();

/** How the service knows a report. */
export const getReportKey = (uri: string, subId = '') => `;${uri.replaceAll('/', '|')};${subId}`;
