/*
 * Describes the lookup lists for incidents and workers' claims as data: where the rows come from,
 * how they are filtered, which columns the table shows and what the field stores. Shared settings
 * are spread first, so the name, list and title after them complete or override them. The
 * functions receive the field's settings or a row and keep no state of their own. The satisfies
 * clause checks the entries against LookupFieldKind but keeps the exact keys for code that indexes
 * the object.
 */
import { createColumns } from '../../../../components/lookups/entities/columns';
import { readField } from '../../../../components/table/TableColumn';
import { formatToUserDate } from '../../../../core/dates/userDates';
import { BARE, type LookupFieldKind, SORTED, SORTED_BELOW, UNEXPLAINED } from '../LookupFieldKind';
import '../texts';

/**
 * Nearly all fields are optional because rows can lack them, and status can also be null, so code
 * that reads a claim has to allow for gaps.
 */
interface Claim {
  id: number | string;
  number?: string;
  status?: string | null;
  ein?: string;
  ein_id?: number | string;
}

/**
 * Finds the value through the column's own name, so one renderer serves injury_date here and both
 * start_date and end_date in the policy list.
 */
const dateCell = {
  cellRender: ({ data, column }: { data: object; column: { name: string } }) =>
    formatToUserDate(readField(data, column.name) as string | undefined),
};

/** Settings that the lists about incidents share. */
const INCIDENT = {
  ...UNEXPLAINED,
  columns: [
    ...createColumns({ display_name: 'core.name' }, SORTED),
    ...createColumns({ description: 'core.description', code: 'core.code' }, SORTED_BELOW),
  ],
  keeps: ['id', 'display_name'],
};

/** Lists about incidents and insurance claims. */
export const caseLists = {
  'incident-resolutions-lookup': {
    ...INCIDENT,
    name: 'WithIncidentResolutionLookup',
    list: 'incident-resolutions',
    title: 'core.browseAndSelectResolution',
  },
  'incident-violation-lookup': {
    ...INCIDENT,
    name: 'WithIncidentViolationLookup',
    list: 'incident-violations',
    title: 'core.browseAndSelectViolation',
  },
  'points-category-lookup': {
    ...UNEXPLAINED,
    name: 'WithPointsCategoryLookup',
    list: 'points-categories',
    title: 'core.browseAndSelectPointsCategory',
    columns: createColumns({ display_name: 'core.name', description: 'core.description' }, SORTED),
    sortedBy: null,
    keeps: ['id', 'display_name'],
  },
  'incident-workers-claims': {
    ...BARE,
    name: 'WithIncidentWorkersClaimsLookup',
    list: 'workers-claims',
    getFilter: ({ account_id }) => ({ account_id }),
    title: 'core.browseAndSelectClaim',
    labelField: 'number',
    // A function, because the EIN column depends on the loaded rows. One row with a non-empty ein
    // is enough to add the column for the whole table; before the rows are there, or when none has
    // an ein, it is left out.
    columns: ({ listOptions }) => [
      ...createColumns({ number: 'core.internalClaimNumber' }, SORTED),
      ...createColumns(
        { status: 'core.claimStatus' },
        {
          ...SORTED,
          cellClasses: 'capitalize to-right',
          // CSS capitalization raises first letters but does not lower the others, so "OPEN" has
          // to become "open" first to show as "Open". A null status gives an empty cell.
          cellRender: ({ data }: { data: Partial<Claim> }) => data.status?.toLowerCase(),
        },
      ),
      ...((listOptions as Claim[] | undefined)?.some(({ ein }) => ein)
        ? createColumns({ ein: 'core.ein' }, { isTransformOnMobile: true })
        : []),
      ...createColumns({ injury_date: 'core.injuryDate' }, { ...SORTED_BELOW, ...dateCell }),
      ...createColumns({ injury_cause: 'core.injuryCause' }, SORTED_BELOW),
    ],
    highlighted: ['number'],
    // Renames number to display_name and drops the other columns: { id: 7, number: 'C-12', ein_id:
    // 3, status: 'OPEN' } is stored as { id: 7, display_name: 'C-12', ein_id: 3 }.
    toValue: ({ id, number, ein_id }: Claim) => ({ id, display_name: number, ein_id }),
  },
  'worker-claims-carrier-lookup': {
    ...UNEXPLAINED,
    name: 'WithCarrierLookup',
    list: 'workers-comp-carriers',
    title: 'core.browseAndSelectCarrier',
    columns: createColumns({ display_name: 'core.carrierName' }, SORTED),
    sortedBy: 'id',
  },
  'worker-claim-carrier-policy-lookup': {
    name: 'WithCarrierPolicyLookup',
    list: 'workers-comp-policies',
    // The setting is carrierId but the query parameter is carrier_id; keep both spellings when
    // changing either side.
    getFilter: ({ carrierId }) => ({ carrier_id: carrierId }),
    title: 'core.browseAndSelectPolicy',
    columns: [
      ...createColumns({ display_name: 'core.policyName' }, SORTED),
      ...createColumns(
        { start_date: 'core.startDate', end_date: 'core.endDate' },
        { ...SORTED_BELOW, ...dateCell },
      ),
    ],
    highlighted: ['display_name'],
    keeps: ['id'],
  },
} satisfies Record<string, LookupFieldKind>;
