/*
 * Shows the selects of this folder in their usual forms and states. The plain ones go through a
 * small local `Select`, which keeps the chosen value in its state, since `SelectUnified` gets its
 * value from its owner. The currency and yes/no examples hold their values in `Currencies` itself.
 */
import { useState } from 'react';
import { CurrencySelect } from './CurrencySelect';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';
import { CurrencyOverrideSelect } from './withCurrencyOverrideInput';
import { YesNoControl } from './YesNoControl';

/**
 * `min(100%, 240px)` lets a column shrink in a container narrower than 240px instead of
 * overflowing it. A width of 800px fits three columns, as 3 × 240 + 2 × 24 = 768.
 */
const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fit, minmax(min(100%, 240px), 1fr))',
  gap: 24,
} as const;

/**
 * The values run from 1 to 4, so `value={2}` below is 'Every two weeks'.
 */
const SCHEDULES = ['Every week', 'Every two weeks', 'Twice a month', 'At the end of the month'].map(
  (label, index) => ({ label, value: index + 1 }),
);
const PLACES = [
  { label: 'Head office', value: 'office' },
  {
    groupLabel: 'Warehouses',
    options: ['Den Bosch', 'Den Haag', 'Łódź', 'Zürich'].map((label) => ({ label, value: label })),
  },
  {
    groupLabel: 'Shops',
    options: ['Amélie & Co', 'Göteborg', 'São Paulo'].map((label) => ({ label, value: label })),
  },
];
/**
 * A long list with values from 0 to 999. The value 310 has the label '1310 Packing', as 310 % 4 is
 * 2.
 */
const COST_CENTERS = Array.from({ length: 1000 }, (_, index) => ({
  label: `${index + 1000} ${['Assembly', 'Maintenance', 'Packing', 'Transport'][index % 4]}`,
  value: index,
}));

/**
 * The given `value` is just the initial one; later changes of that prop have no effect.
 */
function Select({ value: first, ...props }: SelectUnifiedProps) {
  const [value, setValue] = useState(first);
  return <SelectUnified {...props} value={value} onChange={setValue} />;
}

export const Selects = () => (
  <div style={grid}>
    <Select label="Pay schedule" options={SCHEDULES} value={2} required />
    <Select label="Place of work" options={PLACES} allowEmpty emptyLabel="Not chosen" />
    <Select label="Cost center" options={COST_CENTERS} value={310} />
    <Select label="Shift" options={[]} placeHolder="There are no shifts yet" />
  </div>
);

export const States = () => (
  <div style={grid}>
    <Select label="Disabled" options={SCHEDULES} value={1} disabled />
    <Select label="Only to read" options={SCHEDULES} value={1} isReadOnly />
    <Select label="Wrong" options={PLACES} error errors={['Choose a place.']} isErrorIconShown />
    <Select
      label="With a warning"
      options={SCHEDULES}
      value={3}
      hasWarning
      warnings={['This changes the pay day.']}
    />
  </div>
);

export function Currencies() {
  const [currency, setCurrency] = useState('EUR');
  // The select takes `currencyCode` but reports `currency_code`. A missing code is kept as an
  // empty text.
  const [pay, setPay] = useState('CAD');
  const [isTaxed, setIsTaxed] = useState<string | boolean | null>(true);
  return (
    <div style={grid}>
      <CurrencySelect label="Currency" value={currency} onChange={setCurrency} />
      <CurrencyOverrideSelect
        label="Paid in"
        value={{ parentCurrencyCode: 'USD', currencyCode: pay }}
        onChange={({ currency_code }) => setPay(currency_code ?? '')}
      />
      <YesNoControl label="Taxed" value={isTaxed} hasBoolValues onChange={setIsTaxed} />
      <YesNoControl label="Without an answer" isReadOnly />
    </div>
  );
}
