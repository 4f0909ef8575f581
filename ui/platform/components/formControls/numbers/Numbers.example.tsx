/*
 * Shows the amount and number fields in their various states, for trying them out. Small wrappers
 * keep each value in local state, so that the fields can be edited without a form. Two layouts
 * then set up one case per field.
 */
import { useState } from 'react';
import { LayoutColumns } from '../../layout/LayoutColumns';
import { CurrencyInput, type CurrencyInputProps } from './CurrencyInput';
import { DecimalInput } from './DecimalInput';
import { NumInput, type NumInputProps } from './NumInput';

/**
 * The value prop is only the starting amount; later changes to it are ignored. The state and its
 * setter come after the spread props, so an onChange from outside has no effect.
 */
function Money({ value = null, ...props }: CurrencyInputProps) {
  const [amount, setAmount] = useState(value);
  return <CurrencyInput {...props} value={amount} onChange={setAmount} />;
}

function Count({ value = null, ...props }: NumInputProps) {
  const [count, setCount] = useState(value);
  return <NumInput {...props} value={count} onChange={setCount} />;
}

/**
 * Errors and warnings are fixed texts here, not results of a check: the bonus has no max. The
 * stock price needs four decimals, as 0.0042 would vanish with two. The severance has no value, so
 * its read-only placeholder appears.
 */
export const Amounts = () => (
  <LayoutColumns isForm noPadding>
    <Money label="Salary" value={48250} isRequired />
    <Money label="Hourly rate" value={12.5} min={0} underneathText="Before taxes" />
    <Money label="Travel budget" currencyCode="SEK" placeholder="0.00" />
    <Money
      label="Bonus"
      value={250000}
      isError
      errors={['At most 100,000.00']}
      isErrorIconShown
      decimalLength={0}
    />
    <Money
      label="Overtime pay"
      value={820.75}
      hasWarning
      isWarningIconShown
      warnings={['Twice as much as in June']}
    />
    <Money label="Deposit" value={1200} isDisabled />
    <Money label="Last raise" value={1850.4} isReadOnly currencyCode="EUR" />
    <Money label="Severance" isReadOnly placeholderReadOnly="--" />
    <Money label="Points" value={1200} isCurrencyIconHidden decimalLength={0} />
    <Money label="Stock price" value={0.0042} decimalLength={4} currencyCode="BBD" />
  </LayoutColumns>
);

/**
 * With min 1, an emptied page number becomes 1 when the field is left, while the dependents may
 * stay empty, because 0 is within their range. The exchange rate has no state around it, and keeps
 * all six decimals.
 */
export const Counts = () => (
  <LayoutColumns isForm noPadding>
    <Count label="Weekly hours" value={38.5} min={0} max={60} underneathText="Up to 60" />
    <Count label="Dependents" value={2} fraction={0} min={0} max={9} required />
    <Count label="Page" value={4} fraction={0} min={1} textAlign="center" />
    <Count label="Share" placeholder="0.00" error errors={['Enter a share']} isErrorIconShown />
    <Count label="Correction" value={-1.25} disabled />
    <Count label="Floor" value={3} fraction={0} readOnly />
    <DecimalInput label="Exchange rate" value={0.918462} />
  </LayoutColumns>
);
