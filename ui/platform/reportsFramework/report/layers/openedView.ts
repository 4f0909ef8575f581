import {
  decodeReportParameters,
  type ReportParameters,
} from '../../../services/reports/reportParamsCodec';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import { ReportKey } from '../../model/ReportKey';
import { SETTINGS_ID_PLACEHOLDER } from '../../model/reportConstants';

type RouteParams = Readonly<Record<string, string | undefined>>;

/** The props that identify a report with its own page. Values in the page's address take precedence. */
export interface PageOfReport {
  reportId?: string | number;
  subId?: string;
}

/** The props that a page sets for a report inside it. */
export interface InlineReportProps
  extends Pick<ReportApiInputProps, 'initialReportColumnFilters' | 'initialReportGlobalFilters'> {
  reportURI: string;
  subId?: string;
  settingsId?: number | string;
  ReportTitle?: string;
  showCharts?: string | boolean;
  parameters?: ReportParameters | (() => ReportParameters);
}

const getMode = (showCharts: unknown) =>
  String(showCharts) === 'true' ? ('DATA_CHARTS' as const) : undefined;

const readParameters = (srprms?: string) => decodeReportParameters(srprms) ?? undefined;

/** The view of a report with its own page, as the address describes it. */
export const openViewOfPage = ({ reportId, subId }: PageOfReport, route: RouteParams) => ({
  reportId: route.id || reportId,
  subId: route.subId || subId,
  settingsId: Number(route.settingsId) || SETTINGS_ID_PLACEHOLDER,
  initialReportMode: getMode(route.showCharts),
  initialReportFiltersMode:
    route.initialReportFiltersMode as ReportApiInputProps['initialReportFiltersMode'],
  initialReportColumnFilters: route.initialReportColumnFilters,
  initialReportGlobalFilters: route.initialReportGlobalFilters,
  parameters: readParameters(route.srprms),
});

/** The view of a report inside a page. Stored values come first, then the props, then the address. */
export const openViewInPage = (
  props: InlineReportProps,
  route: RouteParams,
  saved: { settingsId?: number } = {},
) => ({
  reportURI: props.reportURI,
  subId: props.subId || route.subId,
  settingsId:
    saved.settingsId ||
    Number(props.settingsId) ||
    Number(route.settingsId) ||
    SETTINGS_ID_PLACEHOLDER,
  reportTitle: props.ReportTitle || route.ReportTitle,
  initialReportMode: getMode(props.showCharts || route.showCharts),
  initialReportColumnFilters: props.initialReportColumnFilters || route.initialReportColumnFilters,
  initialReportGlobalFilters: props.initialReportGlobalFilters || route.initialReportGlobalFilters,
  parameters: readHostParameters(props) ?? readParameters(route.srprms),
});

export const readHostParameters = ({ parameters }: Pick<InlineReportProps, 'parameters'>) =>
  typeof parameters === 'function' ? parameters() : parameters;

/** Checks the props of a report inside a page. Such a report can't be identified by an id. */
export function checkReportPlace({
  reportId,
  reportURI,
  subId,
}: PageOfReport & { reportURI?: string }) {
  if (reportId !== undefined && reportId !== null) {
    throw new Error(
      `[InlineReport]: "reportId" property is not supported (${reportId}). Use "reportURI" instead.`,
    );
  }
  if (!reportURI) {
    throw new Error('[InlineReport]: mandatory property is absent - "reportURI"');
  }
  return new ReportKey({ reportURI, subId }).toString();
}
