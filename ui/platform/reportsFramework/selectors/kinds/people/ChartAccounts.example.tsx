/*
 * Shows the chart's employee selector with four people and a button that switches between one and
 * several.
 */
import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { ChartAccountsListSelector } from './ChartAccountsListSelector';

/**
 * The ids run from 1004 to 1007, so the stored '1004,1006' below selects the first and the third
 * person.
 */
const PEOPLE = ['Bram Ødegård', 'Ioana Pătrașcu', 'Priya Nair #2', 'Prado & Filhos'].map(
  (full_name, index) => ({ id: String(index + 1004), full_name }),
);

/** The employee selector in a chart's settings. It writes the selection into the given `parameters`. */
export function ChartAccounts() {
  // Kept in state because the selector writes into this very object.
  const [parameters] = useState({ accounts: '1004,1006' });
  const [isSingleEmployee, setIsSingle] = useState(false);
  return (
    <>
      <ChartAccountsListSelector
        label="Successors"
        options={PEOPLE}
        parameters={parameters}
        selectorParams={{ isSingleEmployee }}
      />
      <StyledButton
        label={isSingleEmployee ? 'Several' : 'Only one'}
        onClick={() => setIsSingle(!isSingleEmployee)}
      />
    </>
  );
}
