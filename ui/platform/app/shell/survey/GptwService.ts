/*
 * Gathers the requests about the workplace survey. Nearly all go through one shared `BaseService`
 * and differ in path and parameters, which `withQuery` joins. Articles are the exception: their
 * text comes by a plain `fetch` and is sanitized before it is returned. Apart from the tabs and
 * the articles' text, answers are passed on as they come.
 */
import { readRecords } from '../../../core/collections/readRecords';
import { sanitizeHtml } from '../../../core/dom/sanitizeHtml';
import { BaseService } from '../../../core/http/BaseService';
import { encodeQueryParams } from '../../../core/text/urlUtils';

type Id = string | number;

interface SurveyTab {
  tab_id: Id;
  label: string;
  /**
   * Optional, like the data center. `getTabs` omits the key altogether if the value is empty.
   */
  gptw_gateway_url?: string;
  data_center?: string;
}

/**
 * Filters for the statements of the results. Those left undefined don't appear in the address.
 */
interface StatementsQuery {
  type: string;
  order: string;
  count?: number;
  focusArea?: string;
  applicationSurveyIdentifier?: string;
}

/** How long loading an article may take, in ms. */
const ARTICLE_TIMEOUT = 60_000;

const service = new BaseService();

/** Adds parameters to a path. Missing values are left out. */
function withQuery(path: string, parameters: Record<string, unknown>) {
  const query = encodeQueryParams(parameters);
  // No question mark remains when all values are missing: `getArticles()` requests plain
  // `/ui/gptw-articles`.
  return query ? `${path}?${query}` : path;
}

/** Requests for the survey that certifies a company as a workplace, with its articles and results. */
export const GptwService = {
  async getTabs() {
    const answer = await service.get<{ tabs: SurveyTab[] }>('/ui/gptw-tabs', undefined, undefined, {
      isReturnErrors: true,
    });
    // Turns the service's field names into those of the client, such as `tab_id` into `tabId`.
    return readRecords(answer?.tabs).map(
      ({ tab_id: tabId, label, gptw_gateway_url, data_center }) => ({
        tabId,
        label,
        ...(gptw_gateway_url && { gptwGatewayURL: gptw_gateway_url }),
        ...(data_center && { dataCenter: data_center }),
      }),
    );
  },

  getTabData: (tabId: Id) => service.get(`/ui/gptw-tab/${encodeURIComponent(tabId)}`),

  getArticles: (count?: number) => service.get(withQuery('/ui/gptw-articles', { count })),

  // Uses the same path as `getArticles`; the parameter alone tells the two apart.
  getArticleBlobLinks: (articleId?: Id) =>
    service.get(withQuery('/ui/gptw-articles', { articleId })),

  /** Loads an article from another site, which must not receive any session data. */
  async getHtmlContent(address: string) {
    // `service` would add the client's own headers, such as the XSRF token. The signal also covers
    // reading the body, so a reply that stalls halfway ends after 60,000 ms too.
    const response = await fetch(address, { signal: AbortSignal.timeout(ARTICLE_TIMEOUT) });
    // `fetch` resolves for a 404 or 500 as well, and without this check the error page would be
    // shown as the article.
    if (!response.ok) throw new Error(`${response.status} ${response.statusText}`);
    // The markup comes from elsewhere, so scripts and handlers such as `onerror` are removed
    // before a caller sees it.
    return sanitizeHtml(await response.text());
  },

  saveRecentLink: (linkId: Id) =>
    service.post('/ui/gptw-tab/overview/recentvisit', { linkId }, undefined, {
      isBackground: true,
    }),

  getSurveyResultsStatements: ({
    type,
    order,
    focusArea,
    count,
    applicationSurveyIdentifier,
  }: StatementsQuery) =>
    service.get(
      withQuery('/ui/gptw/survey-statements', {
        type,
        order,
        focusArea,
        count,
        applicationSurveyIdentifier,
      }),
    ),

  // Pass the focus area as plain text, because it is encoded here: `Pay & benefits` becomes
  // `Pay%20%26%20benefits`. Encoding it beforehand would do so twice.
  getFocusAreaCards: (focusArea?: string, applicationSurveyIdentifier?: string) =>
    service.get(
      withQuery('/ui/gptw/survey-focus-areas', {
        'focus-area': focusArea,
        applicationSurveyIdentifier,
      }),
    ),

  getDemographicsFilters: (applicationSurveyIdentifier: string) =>
    service.get(withQuery('/ui/gptw/survey-demographics-filter', { applicationSurveyIdentifier })),

  getStatementChartData: ({
    statement_id,
    filter,
    applicationSurveyIdentifier,
  }: {
    statement_id: Id;
    /**
     * Plain text as well: `a=b` is sent as `a%3Db`, so its equals sign doesn't split the
     * parameter.
     */
    filter: string;
    applicationSurveyIdentifier?: string;
  }) =>
    service.get(
      withQuery('/ui/gptw/statement-by-filter', {
        statement_id,
        filter,
        applicationSurveyIdentifier,
      }),
    ),

  // Differs from `getBadgeDataList` only in the `default` parameter.
  getBadgeData: () => service.get('/ui/gptw/certification-badge?default=true'),

  getBadgeDataList: () => service.get('/ui/gptw/certification-badge'),

  getBenchmarkData: () =>
    service.get('/ui/gptw/survey-benchmarks', undefined, undefined, { isReturnErrors: true }),

  postBenchmarkData: (benchmarkId: Id) => service.post('/ui/gptw/set-benchmark', { benchmarkId }),
};
