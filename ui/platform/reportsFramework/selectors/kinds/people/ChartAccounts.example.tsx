import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { ChartAccountsListSelector } from './ChartAccountsListSelector';

const PEOPLE = ['Bram Ødegård', 'Ioana Pătrașcu', 'Priya Nair #2', 'Prado & Filhos'].map(
  (full_name, index) => ({ id: String(index + 1004), full_name }),
);

/** As the settings of a chart have it: it writes into their own record. */
export function ChartAccounts() {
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
