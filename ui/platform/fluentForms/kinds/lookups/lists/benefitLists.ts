/*
 * Describes two lookup fields for benefits as data, in the shape that `createLookupFields` takes.
 * The first flattens nested coverages into rows, which its columns, its label and its stored value
 * then read by plain field names. The second shows the service's records as they are. `satisfies`
 * checks both descriptions without losing their exact keys.
 */
import { createColumns } from '../../../../components/lookups/entities/columns';
import { readField } from '../../../../components/table/TableColumn';
import { formatDate } from '../../../../core/dates/dateFormatUtils';
import { BenefitsPlanDateSelector } from '../BenefitsPlanDateSelector';
import { BARE, type LookupFieldKind, SORTED } from '../LookupFieldKind';
import '../texts';

interface Coverage {
  id: number | string;
  name?: string;
  benefit_plan?: { name?: string; [field: string]: unknown };
  benefit_type?: { name?: string };
  [field: string]: unknown;
}

/** The fields of a benefit plan, and of its coverage, that a row contains. */
const OF_PLAN = ['effective_from', 'effective_to', 'number_of_earnings_deductions'];
/**
 * Both lists of names are used in `toRow` and in `keeps`. A name that is only added to `keeps`
 * would be stored as undefined, because the row wouldn't contain it.
 */
const OF_COVERAGE = [
  'is_num_unit_supported',
  'num_units_max',
  'num_units_min',
  'num_units_max_money',
  'num_units_min_money',
  'num_unit_symbol',
  'is_currency_unit_format',
];

/**
 * Every name gets a key, even if the record is undefined, so a coverage without a plan yields a
 * row of the same shape.
 */
const pick = (record: object = {}, names: readonly string[]) =>
  Object.fromEntries(names.map((name) => [name, readField(record, name)]));

const LABELED_DETAIL = { ...SORTED, isTransformOnMobile: true, isWidthByContent: true };

export const benefitLists = {
  benefit_plans_lookup: {
    ...BARE,
    name: 'withBenefitPlansLookup',
    list: 'benefits/coverages',
    // Replaces the default filter `q`: the typed text is matched as a plan name, and the date
    // comes from the field's settings.
    getSuggestionFilter: (text, { as_of_date }) => ({
      benefit_plan_name: text,
      as_of_date,
      sort: 'benefit_plan_name',
    }),
    // The plan "Dental" with the coverage "Family" gets the label "Dental (Family)". `keeps`
    // doesn't contain `label`, so a stored value whose row is no longer in `listOptions` is shown
    // as "Dental", from `benefit_plan_name`.
    toRow: ({ benefit_plan: plan, benefit_type: type, ...coverage }: Coverage) => ({
      id: coverage.id,
      benefit_plan_name: plan?.name,
      label: `${plan?.name} (${coverage.name})`,
      coverage_name: coverage.name,
      benefit_type_name: type?.name,
      ...pick(plan, OF_PLAN),
      ...pick(coverage, OF_COVERAGE),
    }),
    title: 'core.browseAndSelectBenefitPlan',
    labelField: 'label',
    columns: [
      ...createColumns(
        { benefit_plan_name: 'hr.benefitPlanName', coverage_name: 'hr.coverageName' },
        SORTED,
      ),
      ...createColumns({ benefit_type_name: 'hr.benefitType' }, LABELED_DETAIL),
      ...createColumns(
        {
          effective_from: 'hr.benefitPlanEffectiveFrom',
          effective_to: 'hr.benefitPlanEffectiveTo',
        },
        {
          ...LABELED_DETAIL,
          // Reads the field by the column's name, so one function serves both date columns.
          cellRender: ({ data, column }) =>
            formatDate(readField(data, column.name) as string | undefined),
        },
      ),
    ],
    highlighted: ['benefit_plan_name', 'coverage_name', 'benefit_type_name'],
    sortedBy: 'benefit_plan_name',
    // The name matches the parameter in `getSuggestionFilter`, so table and suggestions send the
    // date under the same name.
    createSelector: () => ({ name: 'as_of_date', component: BenefitsPlanDateSelector }),
    keeps: ['id', 'benefit_plan_name', ...OF_PLAN, ...OF_COVERAGE],
  },
  'benefit-profile-lookup': {
    ...BARE,
    name: 'withBenefitProfile',
    list: 'benefit-profiles',
    title: 'employee.benefitProfileLookup',
    columns: [
      ...createColumns({ display_name: 'core.name' }, SORTED),
      ...createColumns({ description: 'core.description' }),
    ],
    keeps: ['id', 'display_name'],
  },
} satisfies Record<string, LookupFieldKind>;
