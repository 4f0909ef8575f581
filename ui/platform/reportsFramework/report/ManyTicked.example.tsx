import { useState } from 'react';
import type { ReportLookupOption } from '../../components/lookupsReportBased/common/reportContract';
import { timeEach } from '../../components/table/longTable/measureFrames.example';
import ReportBasedLookupEntry from './ReportBasedLookupEntry';

const OTHERS = Array.from({ length: 5000 }, (_, index) => ({
  value: `other-${index}`,
  name: `Row ${index}`,
}));

/** A report with 500 rows on the page, and 5,000 selected rows on other pages. */
export function ManyTicked() {
  const [rows, setRows] = useState<readonly ReportLookupOption[]>(OTHERS);
  return (
    <ReportBasedLookupEntry
      reportURI="/time/hours/PersonHours"
      settingsId={101}
      isMultiSelect
      reportRowSelectionSettings={{ rowKeyType: 'string' }}
      selectedRows={rows}
      onChangeSelectedRows={setRows}
    />
  );
}

const listBoxes = () => [...document.querySelectorAll<HTMLElement>('tbody .c-grid-row input')];

async function waitForRows() {
  while (listBoxes().length < 500) await new Promise((resolve) => setTimeout(resolve, 100));
}

async function measureTicks() {
  await waitForRows();
  const boxes = listBoxes().slice(0, 15);
  return timeEach(boxes.map((box) => () => box.click()));
}

/** Measures how long the menu of a report with 500 rows takes to open and close. */
async function measureMenu() {
  await waitForRows();
  const button = document.querySelector<HTMLElement>('[data-test="ReportHeader-actions"] button');
  return timeEach(Array.from({ length: 10 }, () => () => button?.click()));
}

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'A tick of 500 rows, with 5,000 chosen': measureTicks,
    'The menu of a report of 500 rows': measureMenu,
  },
});
