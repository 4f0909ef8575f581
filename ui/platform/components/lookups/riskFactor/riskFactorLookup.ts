import { localize } from '@tovu/i18n';
import { getLookupListLoader } from '../../../services/lookups/getLookupListLoader';
import type { LookupAnswer } from '../../../services/lookups/lookupTypes';
import { createColumns } from '../entities/columns';
import type { LookupTableSearchRequest } from '../lookupTable';
import '../texts';

/** A value that a risk factor of money laundering can have, with its score. */
export interface RiskFactorValue {
  factor_value_id: number | string;
  factor_name: string;
  factor_value_name: string;
  assigned_score?: number;
  is_assigned_score_overridden?: boolean;
  default_score?: number;
}

const COLUMNS = {
  ID: 'factor_value_id',
  RISK_FACTOR: 'factor_name',
  FACTOR_VALUE_DEFAULT: 'default_score',
  FACTOR_VALUE: 'factor_value_name',
  ASSIGNED_SCORE: 'assigned_score',
  IS_ASSIGNED_SCORE_OVERRIDDEN: 'is_assigned_score_overridden',
} as const;

export const RISK_FACTOR_LOOKUP = {
  LOOKUP_ENDPOINT: 'aml/risk-factor-values',
  /** The search parameter for the risk factor by which the table is filtered. */
  SELECT_NAME: 'factor_id',
  COLUMNS,
  TABLE_SETTINGS: {
    columns: createColumns({
      [COLUMNS.RISK_FACTOR]: 'aml.riskFactor',
      [COLUMNS.FACTOR_VALUE]: 'aml.factorValue',
    }),
    rowKey: COLUMNS.ID,
    highlightColumns: [COLUMNS.RISK_FACTOR, COLUMNS.FACTOR_VALUE],
  },
  UI_PROPS: {
    get POPUP_TITLE() {
      return localize('aml.browseAndSelectRiskFactorValue');
    },
    listLabelFieldName: COLUMNS.FACTOR_VALUE,
    listValueFieldName: COLUMNS.ID,
  },
} as const;

export const RiskFactorLookupMapper = {
  mapToUI({ items, _total_count }: LookupAnswer<RiskFactorValue>) {
    const data = (items ?? []).map(
      (item) =>
        Object.fromEntries(
          Object.values(COLUMNS).map((name) => [name, item[name]]),
        ) as unknown as RiskFactorValue,
    );
    return { data, pagination: { totalRows: _total_count } };
  },

  mapToDTO({ q, factor_id, pagination, sorting, ...others }: LookupTableSearchRequest) {
    const [order] = sorting ?? [];
    return {
      q: q ?? '',
      factor_id,
      page: pagination.pageNumber,
      size: pagination.rowsOnPage,
      sort: order && (order.isDescending ? `-${order.name}` : order.name),
      ...others,
    };
  },
};

export const searchRiskFactors = (request: LookupTableSearchRequest) =>
  getLookupListLoader(
    RISK_FACTOR_LOOKUP.LOOKUP_ENDPOINT,
    RiskFactorLookupMapper.mapToUI,
  )(RiskFactorLookupMapper.mapToDTO(request));
