/*
 * Shows two buttons that open the popup for custom columns with sample data, and one whole report.
 * Both buttons go through `show`, which passes the same fields and limits and differs only in the
 * columns it gets. Applied columns are just logged, so these examples store nothing.
 */
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { CustomColumn } from '../../model/reportRecords';
import { GenericReport } from '../../report/GenericReport';
import { showManageCustomColumnsPopup } from './showManageCustomColumnsPopup';

/**
 * `custom_column` is spread after `enabled: true` and can override it. `more` comes last and can
 * replace the label too.
 */
const column = (index: number, label: string, custom_column: object, more = {}): CustomColumn => ({
  name: `CustomColumn${index}`,
  position: index,
  format: { label, custom_column: { enabled: true, ...custom_column }, ...more },
});

const fields = Object.fromEntries(
  [
    ['BaseSalary', 'Base salary', true],
    ['Hired', 'Hired on', true],
    ['JobTitle', 'Job title', false],
  ].map(([name, label, supports_sql_runtime]) => [
    name,
    { name, label, supports_sql_runtime, enabled: true, data_type: 'varchar' },
  ]),
);

const show = (customColumns: CustomColumn[]) =>
  showManageCustomColumnsPopup({
    customColumns,
    // The cast lets these short field records pass for the provider's full result type.
    fieldsProvider: async () => ({ fields }) as never,
    isAdvancedCustomColumnEnabled: true,
    customColumnsSettings: {
      maxCustomColumnsPerReport: 5,
      maxAdvancedCustomColumnsPerReport: 2,
      maxAdvancedCustomColumnExpressionLength: 60,
    },
    onSave: (columns) => console.log(columns),
  });

/**
 * The indexes 0, 1 and 5 leave a gap, so the names in this list aren't consecutive.
 */
export const SeveralColumns = () => (
  <StyledButton
    label="Custom columns"
    onClick={() =>
      show([
        column(0, 'Monthly salary', {
          data_type: 'double',
          expression: 'Round(BaseSalary / 12, 2)',
        }),
        column(1, 'Years with us', { data_type: 'double', expression: 'Years(Hired, Today)' }),
        column(5, 'Title and name', { data_type: 'char', expression: 'JobTitle + " " + Name' }),
      ])
    }
  />
);

/**
 * With an empty list, the popup starts with its template column.
 */
export const FirstColumn = () => (
  <StyledButton label="First custom column" onClick={() => show([])} />
);

/** A report whose amounts have two currencies. */
export const InReport = () => <GenericReport reportId="PAYROLL_REGISTER" />;
