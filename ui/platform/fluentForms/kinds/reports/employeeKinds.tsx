import { EmployeeSingleSelectReportLookup } from '../../../components/lookupsReportBased/catalog/EmployeeReportLookups';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { READ_ONLY_FORMATTERS } from '../../frame/readOnlyFormatters';

type Employee = Parameters<
  NonNullable<Parameters<typeof EmployeeSingleSelectReportLookup>[0]['onChange']>
>[0];

export const RenderSingleSelectEmployeeLookupComp = buildFieldComponent<
  Employee,
  { filter?: Record<string, unknown> }
>({
  name: 'RenderSingleSelectEmployeeLookupComp',
  formatReadOnlyValue: READ_ONLY_FORMATTERS.DEFAULT,
  Component: ({ input, settings: { filter } }) => (
    <EmployeeSingleSelectReportLookup {...input} filter={filter} />
  ),
});
