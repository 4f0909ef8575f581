/*
 * Describes how lookups find, show and store applicants and areas of interest, and supplies the
 * filter scope that other lookup kinds build on. The field names and table settings are exported
 * as constants, and each kind's `describeTable` returns the matching constant whatever the rows or
 * scope. Searches run through `searchOnService`; its `load` trims the service's records to the
 * needed fields and turns their ids into text.
 */
import {
  ApplicantLookupService,
  type ApplicantRow,
  type AreaOfInterest,
  AreasOfInterestLookupService,
} from '../../../services/lookups/recruitmentLookups';
import type { LookupTableSettings } from '../lookupTable';
import { createColumns } from './columns';
import { type LookupKind, searchOnService } from './LookupKind';
import '../texts';

export interface FilterScope {
  /** Search parameters that limit which records can be found. */
  filter?: object;
}

/**
 * The default applies only if `filter` is undefined. An empty object counts as a filter and is
 * returned as it is, without `allOrNothing`.
 */
export const getFilter = ({ filter = { allOrNothing: false } }: FilterScope) => filter;

const LOOK = { isSortable: true, isTransformOnMobile: true, headerCellClasses: 'fluid-width' };

/**
 * The id column is created separately because it alone overrides `isTransformOnMobile`. That
 * override must follow the spread of `LOOK` to take effect.
 */
export const APPLICANT_LOOKUP_FIELDS = {
  LABEL: 'display_name',
  VALUE: 'account_id',
  TABLE_SETTINGS: {
    columns: [
      ...createColumns(
        {
          first_name: 'applicant.first_name',
          last_name: 'applicant.last_name',
          username: 'employee.username',
        },
        LOOK,
      ),
      ...createColumns(
        { account_id: 'recruitment.applicantId' },
        { ...LOOK, isTransformOnMobile: false },
      ),
    ],
    rowKey: 'account_id',
    highlightColumns: ['first_name', 'last_name', 'username', 'account_id'],
  },
} as const satisfies Record<string, string | LookupTableSettings>;

/**
 * A value may have null as its id, which `toRow` below turns into `undefined`.
 */
export type ApplicantValue = Pick<ApplicantRow, 'display_name'> & {
  account_id: ApplicantRow['account_id'] | null;
};

export const applicantLookupKind: LookupKind<ApplicantRow, ApplicantValue, FilterScope> = {
  valueField: 'account_id',
  labelField: 'display_name',
  // Replaces the id 0, which no applicant has, by `undefined`.
  toRow: ({ account_id, display_name }) => ({ account_id: account_id || undefined, display_name }),
  // Picks the two fields by name, so that names and username of the row don't end up in the stored
  // value.
  toValue: ({ account_id, display_name }) => ({ account_id, display_name }),
  scope: ['filter'],
  describeTable: () => APPLICANT_LOOKUP_FIELDS.TABLE_SETTINGS,
  ...searchOnService<ApplicantRow, FilterScope>({
    getFilter,
    async load(search) {
      const { applicants, totalCount } = await ApplicantLookupService.getApplicants(search);
      // Only `account_id` is read from the rest of the record. As text, id 5 becomes "5", so a
      // strict comparison with a numeric id fails.
      const rows = applicants.map(({ first_name, last_name, display_name, username, ...row }) => ({
        first_name,
        last_name,
        display_name,
        username,
        account_id: String(row.account_id),
      }));
      return { rows, total: totalCount };
    },
  }),
};

export const AREAS_OF_INTEREST_LOOKUP_FIELDS = {
  LABEL: 'display_name',
  VALUE: 'id',
  TABLE_SETTINGS: {
    columns: createColumns({ display_name: 'core.name' }, LOOK),
    rowKey: 'id',
    highlightColumns: ['display_name'],
  },
} as const satisfies Record<string, string | LookupTableSettings>;

export const areaOfInterestLookupKind: LookupKind<AreaOfInterest, AreaOfInterest, FilterScope> = {
  valueField: 'id',
  labelField: 'display_name',
  // Rows and values have the same type here, so a stored area already serves as a row.
  toRow: (area) => area,
  toValue: ({ id, display_name }) => ({ id, display_name }),
  scope: ['filter'],
  describeTable: () => AREAS_OF_INTEREST_LOOKUP_FIELDS.TABLE_SETTINGS,
  ...searchOnService<AreaOfInterest, FilterScope>({
    getFilter,
    async load(search) {
      const { areasOfInterest, totalCount } =
        await AreasOfInterestLookupService.getAreasOfInterests(search);
      // Ids become text here too, and fields other than these two are dropped.
      const rows = areasOfInterest.map(({ id, display_name }) => ({
        id: String(id),
        display_name,
      }));
      return { rows, total: totalCount };
    },
  }),
};
