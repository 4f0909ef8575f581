import { localize } from '@tovu/i18n';
import { CheckBox } from '../../components/selection/CheckBox';
import { SelectUnified } from '../../components/selection/SelectUnified';
import './PayrollFrequency.css';
import './texts';

/** How often a report is delivered with payroll. Which other fields are set depends on `type`. */
export interface PayrollFrequencyRecord {
  type?: string;
  /** The month in which the report is delivered, from 1 to 12. */
  month?: number;
  /** With which payroll of the month the report is delivered, such as "FIRST". */
  payroll_number?: string;
  /** The month of the quarter in which the report is delivered, from 1 to 3. */
  quarter_month?: number;
  /** Whether the report isn't delivered with the month's last payroll. */
  block_last?: boolean;
}

type FieldName = Exclude<keyof PayrollFrequencyRecord, 'type'>;

interface Option {
  label: string;
  value: string | number;
}

interface PayrollFrequencyProps {
  payrollFrequency: PayrollFrequencyRecord;
  onChange: (payrollFrequency: PayrollFrequencyRecord) => void;
  payrollFrequencyOptions?: readonly Option[];
  monthOptions?: readonly Option[];
  payrollOptions?: readonly Option[];
  quarterMonthOptions?: readonly Option[];
}

/** The fields that each type of payroll frequency has, in their order on the screen. */
const FIELDS: Record<string, readonly FieldName[]> = {
  ANNUAL: ['month', 'payroll_number'],
  MONTHLY: ['payroll_number'],
  EVERY_PAY: [],
  EVERY_SCHEDULED_MONTH_EVEN_PAY: [],
  EVERY_SCHEDULED_MONTH_ODD_PAY: [],
  EVERY_SCHEDULED_PAY: ['block_last'],
  QUARTERLY: ['quarter_month', 'payroll_number'],
};

const LABELS = {
  month: 'employee.month',
  payroll_number: 'employee.payroll_number',
  quarter_month: 'employee.quarterMonth',
};

/** Selects the payrolls with which a report is delivered. */
export function PayrollFrequency({
  payrollFrequency,
  onChange,
  payrollFrequencyOptions = toOptions(Object.keys(FIELDS)),
  monthOptions = countTo(12),
  payrollOptions = toOptions(['FIRST', 'SECOND', 'THIRD', 'FOURTH', 'LAST']),
  quarterMonthOptions = countTo(3),
}: PayrollFrequencyProps) {
  const { type = '' } = payrollFrequency;
  const options = {
    month: monthOptions,
    payroll_number: payrollOptions,
    quarter_month: quarterMonthOptions,
  };
  const chooseType = (next: string) => {
    const first = (FIELDS[next] ?? []).map((name) => [
      name,
      name === 'block_last' ? false : options[name][0]?.value,
    ]);
    onChange({ type: next, ...Object.fromEntries(first) });
  };
  const change = (name: FieldName, value: unknown) =>
    onChange({ ...payrollFrequency, [name]: value });

  return (
    <div className="c-payroll-frequency">
      <SelectUnified
        name="type"
        label={localize('employee.frequency')}
        options={payrollFrequencyOptions}
        value={type}
        // The empty option shows that no type is selected. The user can't select it.
        allowEmpty
        hideEmpty
        onChange={chooseType}
      />
      {(FIELDS[type] ?? []).map((name) =>
        name === 'block_last' ? (
          <CheckBox
            key={name}
            name={name}
            label={localize('employee.blockLast')}
            checked={payrollFrequency.block_last}
            required
            modifiers="m-field-height"
            onChange={(isChecked) => change(name, isChecked)}
          />
        ) : (
          <SelectUnified
            key={name}
            name={name}
            label={localize(LABELS[name])}
            options={options[name]}
            value={payrollFrequency[name]}
            required
            onChange={(text) =>
              // The select field passes a text, but some options have numbers.
              change(name, options[name].find(({ value }) => String(value) === text)?.value)
            }
          />
        ),
      )}
    </div>
  );
}
PayrollFrequency.displayName = 'PayrollFrequency';

const toOptions = (values: readonly string[]) =>
  values.map((value) => ({ value, label: localize(`employee.${value}`) }));

const countTo = (last: number) =>
  Array.from({ length: last }, (_, index) => ({ value: index + 1, label: String(index + 1) }));
