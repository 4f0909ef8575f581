/*
 * Fetches the columns that a view could show and turns them into a lookup by column name. The
 * cached method builds a key, lets the cache run the plain load where needed, and derives the
 * visible columns, the templates and the labels of repeated columns anew on each call. The cache
 * therefore holds answers with the hidden columns included, and callers of the exported instance
 * share it.
 */
import { unique } from '../../../core/collections/listUtils';
import { readRecords } from '../../../core/collections/readRecords';
import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { LimitedCache } from '../../../services/reports/LimitedCache';
import { getViewPath } from '../../../services/reports/reportAddresses';
import {
  type ReportParameters,
  serializeReportParameters,
  toParametersQuery,
} from '../../../services/reports/reportParamsCodec';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import { isVisibleColumn } from '../columns/columnVisibility';
import { normalizeColumnLabels } from '../columns/reportColumnUtils';
import type { AvailableFields } from '../columns/selectedColumns';

interface FieldsAnswer {
  fields?: ServerColumn[];
  /** Templates for new advanced custom columns. */
  template_fields?: ServerColumn[] | null;
}

interface FieldsRequest {
  reportKey: string;
  settingId: number | string;
  parameters?: ReportParameters;
}

/** Loads all columns that a view could show. */
export class AvailableFieldsServiceClass extends DataService {
  private readonly cache = new LimitedCache<FieldsAnswer>();

  async loadAvailableFields({ reportKey, settingId, parameters }: FieldsRequest) {
    const answer = await this.read<FieldsAnswer>(
      `${getViewPath(reportKey, settingId)}/fields`,
      toParametersQuery(parameters),
      undefined,
      EXPLAINED_IN_PLACE,
    );
    // The spread passes `template_fields` on as it came; only `fields` is replaced by its
    // normalized form.
    return { ...answer, fields: normalizeColumnLabels(readRecords(answer.fields)) };
  }

  /** The columns that can be visible, by name. */
  async loadAvailableFieldsWithCache(
    reportKey: string,
    settingId: number | string,
    parameters?: ReportParameters,
  ): Promise<AvailableFields> {
    // The parameters belong to the key, so a view with `PayPeriod` 2 is loaded apart from the same
    // view without parameters.
    const key = [reportKey, settingId, serializeReportParameters(parameters)].join('_');
    const { fields = [], template_fields: templateFields = null } = await this.cache.loadWithCache(
      key,
      () => this.loadAvailableFields({ reportKey, settingId, parameters }),
    );
    // Lists columns that repeat only once, since "Job 1", "Job 2" and so on are added with the rows.
    const visible = fields.filter(isVisibleColumn);
    const first = unique(visible, ({ name }) => name);
    // Two visible columns "Hours" labelled "Job 1" and "Job 2" give the entry "Hours" with both
    // labels in their order. A name that occurs once gives no entry, and a missing label counts as
    // empty text.
    const labels = [...Map.groupBy(visible, ({ name }) => name)]
      .filter(([, parts]) => parts.length > 1)
      .map(([name, parts]) => [name, parts.map(({ label }) => label ?? '')]);
    return {
      fields: Object.fromEntries(first.map((f) => [f.name, f])),
      templateFields,
      repeatedLabels: Object.fromEntries(labels),
    };
  }
}

export const AvailableFieldsService = new AvailableFieldsServiceClass();
