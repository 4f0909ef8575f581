/*
 * Renders fifty payments in one group, to measure how long a key press takes in a long list.
 */
import { useState } from 'react';
import { measureTyping } from '../../components/formControls/measureTyping.example';
import { AddEntryGroupContainer } from './AddEntryGroupContainer';
import type { AddEntryItem } from './addEntryTypes';
import { changeType } from './changeEntry';
import { createEntry } from './createEntry';

export function FiftyPayments() {
  // The types cycle from 1 to 4. The payment measured below, at index 25, gets type 2, since 25 %
  // 4 + 1 = 2.
  const [value, setValue] = useState<readonly AddEntryItem[]>(() =>
    Array.from({ length: 50 }, (_, index) =>
      changeType(createEntry([], 'USA'), String((index % 4) + 1)),
    ),
  );
  return <AddEntryGroupContainer name="many" fieldModel={{ value }} onChange={setValue} />;
}

// `npm run bench` measures how fast the user can type among 50 payments, and prints the result.
Object.assign(window, {
  measurements: {
    'A key among 50 payment entries': () =>
      measureTyping('25_many_bank_account_receiving_name', 'Crane & Hoist Ltd.'),
  },
});
