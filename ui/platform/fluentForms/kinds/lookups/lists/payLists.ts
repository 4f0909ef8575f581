/*
 * Describes the lookup lists for payroll: banks, vendors, invoice generators, pay grades and their
 * steps, pay periods, rates and compensation codes. Settings of the field become query parameters
 * through getFilter, and cell renderers turn raw amounts, flags and dates into text for the user.
 * Pay periods take one more step: toRow adds a display_name built by describePayPeriod, which then
 * serves as part of the stored value.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { readField } from '../../../../components/table/TableColumn';
import { formatDateTime, getUserDatePattern } from '../../../../core/dates/dateFormatUtils';
import { formatToUserDate } from '../../../../core/dates/userDates';
import { fnum } from '../../../../core/numbers/userNumbers';
import { BARE, type LookupFieldKind, SORTED, SORTED_BELOW } from '../LookupFieldKind';
import { markupCell } from '../markupCell';
import '../texts';

/**
 * Shared by both vendor kinds, which differ only in their list and filter. It has no list itself,
 * so each entry that spreads it must add one.
 */
const VENDOR = {
  ...BARE,
  name: 'WithVendorLookup',
  title: 'core.browseAndSelectVendor',
  labelField: 'name',
  columns: createColumns(
    { name: 'core.name', payee: 'core.payee', vendor_code: 'core.vendorCode' },
    SORTED_BELOW,
  ),
  highlighted: ['name'],
  sortedBy: 'id',
};

/**
 * The amount, its currency and its precision all come with the row, so steps in different
 * currencies can stand in one table.
 */
interface PayStep {
  payChange?: number;
  currencySymbol?: string;
  amountPrecision?: number;
}

/**
 * A period as the service sends it, without display_name. The employer is a nested object that can
 * be null.
 */
interface PayPeriod {
  id: number | string;
  profile_name?: string;
  start_date?: string;
  end_date?: string;
  pay_date?: string;
  ein?: { display_name?: string } | null;
}

export const payLists = {
  bank_lookup: {
    ...BARE,
    name: 'WithBankLookup',
    list: 'originating-banks',
    getFilter: ({ country_id }) => ({ country_id }),
    title: 'core.browseAndSelectBank',
    labelField: 'name',
    columns: createColumns({ name: 'core.name' }, SORTED),
    sortedBy: 'id',
  },
  vendor_lookup: {
    ...VENDOR,
    list: 'vendors',
    // Independent of the field's settings, unlike the master vendor list, which filters by the
    // state_code setting.
    getFilter: () => ({ hr_enabled: true }),
  },
  master_vendor_lookup: {
    ...VENDOR,
    list: 'master-vendor',
    getFilter: ({ state_code }) => ({ state_code }),
  },
  invoice_generator: {
    ...BARE,
    name: 'WithInvoiceGeneratorLookup',
    list: 'invoice-generators',
    getFilter: () => ({ generator_type: 'PayrollBased' }),
    title: 'core.invoiceGenerators',
    labelField: 'name',
    columns: [
      ...createColumns(
        {
          name: 'core.name',
          description: 'core.description',
          start_date: 'core.startDate',
          end_date: 'core.endDate',
          created: 'core.createdDate',
        },
        SORTED_BELOW,
      ),
      ...createColumns(
        { enabled: 'core.enabled' },
        {
          ...SORTED_BELOW,
          // Compares strictly with true, so a missing flag, or any value other than the boolean
          // true, shows as "no".
          cellRender: ({ data }: { data: { enabled?: boolean } }) =>
            localize(data.enabled === true ? 'core.yes' : 'core.no'),
        },
      ),
    ],
    highlighted: ['name'],
    keeps: ['id', 'name'],
  },
  pay_grade_lookup: {
    name: 'withPayGradeLookup',
    list: 'pay-grades',
    getFilter: ({ einId }) => ({ einId }),
    title: 'employee.payGradeLookupTitle',
    columns: createColumns(
      { display_name: 'employee.name', description: 'employee.description' },
      SORTED,
    ),
    keeps: ['id'],
  },
  pay_grade_auto_step_lookup: {
    name: 'withPayGradeAutoStepLookup',
    list: 'pay-grade-auto-steps',
    // Mind the spelling: the setting is payGradeId, but the parameter is paygrade_id, with no
    // underscore between pay and grade.
    getFilter: ({ payGradeId }) => ({ paygrade_id: payGradeId }),
    title: 'employee.payGradeAutoStepLookupTitle',
    labelField: 'name',
    columns: [
      ...createColumns({ name: 'employee.name', duration: 'core.duration' }, SORTED),
      ...createColumns(
        { payChange: 'core.rate' },
        {
          ...SORTED,
          // Without a currency symbol the cell stays empty, even if payChange has a value. Only a
          // missing precision falls back to 2; a precision of 0 is kept, because ?? replaces just
          // null and undefined.
          cellRender: ({ data }: { data: PayStep }) =>
            data.currencySymbol &&
            `${data.currencySymbol} ${fnum(data.payChange, true, data.amountPrecision ?? 2)}`,
        },
      ),
    ],
    sortedBy: 'index',
    keeps: ['id'],
  },
  pay_period_lookup: {
    ...BARE,
    name: 'WithPayPeriodLookup',
    list: 'payroll-pay-periods',
    // Uses || and not ??, so that an empty string from a blank form field also becomes undefined
    // and is not used as a filter value.
    getFilter: ({ einId, payDate }) => ({
      ein_id: einId || undefined,
      pay_date: payDate || undefined,
    }),
    // The spread comes first, so the built text replaces any display_name the row already had.
    // describePayPeriod can stand at the end because function declarations are hoisted. Since
    // keeps lists display_name, the text is stored with the id.
    toRow: (period: PayPeriod) => ({ ...period, display_name: describePayPeriod(period) }),
    title: 'core.payPeriod',
    // A function, so that User.ein is checked when the table is built and not when the module
    // loads.
    columns: () => [
      ...createColumns({ profile_name: 'core.profile' }, SORTED),
      ...(User.ein
        ? createColumns(
            { ein: 'core.ein' },
            {
              isTransformOnMobile: true,
              // The ein field holds an object, so the column needs its own renderer to reach the
              // name; a null employer leaves the cell empty.
              cellRender: ({ data }: { data: Partial<PayPeriod> }) => data.ein?.display_name,
            },
          )
        : []),
      ...createColumns(
        { start_date: 'core.startDate', end_date: 'core.endDate', pay_date: 'core.payDate' },
        {
          ...SORTED_BELOW,
          // Three columns share this renderer, and column.name tells it which of the three dates
          // to read.
          cellRender: ({ data, column }) =>
            formatToUserDate(readField(data, column.name) as string | undefined),
        },
      ),
    ],
    highlighted: ['profile_name'],
    sortedBy: 'profile_name',
    keeps: ['id', 'display_name'],
  },
  'rate-lookup': {
    ...BARE,
    name: 'WithRateLookup',
    list: 'rate-tables',
    getFilter: () => ({ exclude_personal: true }),
    title: 'core.rateLookupTitle',
    columns: [
      ...createColumns({ display_name: 'core.name' }, SORTED),
      ...createColumns({ description: 'core.description' }, markupCell),
    ],
    highlighted: ['display_name'],
  },
  worker_comp_code_lookup: {
    name: 'withWorkerCompCodeLookup',
    list: 'workers-comp-codes',
    title: 'core.workersCompensationCodeLookupTitle',
    labelField: 'name',
    columns: createColumns(
      {
        CountryId: 'employee.country',
        state: 'employee.state_province',
        code: 'employee.code',
        description: 'employee.description',
        external_id: 'core.externalId',
      },
      SORTED,
    ),
    sortedBy: 'code',
    keeps: ['id'],
  },
} satisfies Record<string, LookupFieldKind>;

/** Describes a pay period in the user's time zone: "03/01/2026 - 03/14/2026 ( Every two weeks )". */
function describePayPeriod({ start_date, end_date, profile_name }: PayPeriod) {
  // Both ends go through the same pattern. map keeps the order, so the first result is the start
  // and the second the end.
  const [start, end] = [start_date, end_date].map((date) =>
    formatDateTime(date, getUserDatePattern()),
  );
  return `${start} - ${end} ( ${profile_name} )`;
}
