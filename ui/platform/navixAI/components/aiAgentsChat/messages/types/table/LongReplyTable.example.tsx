/*
 * Provides a table of 300 editable rows and measures how long a key press takes in it.
 * `MissingPunches` renders the table from a made-up reply, and the function in
 * `window.measurements` types into one of its fields. It relies on the table being on the page,
 * since it finds rows and fields through the document.
 */
import { useMemo } from 'react';
import {
  nextFrame,
  timeEach,
} from '../../../../../../components/table/longTable/measureFrames.example';
import { fakeReply } from '../fakeReply';
import { AiAgentTable } from './AiAgentTable';

/**
 * The remainders vary the rows in a repeatable way: every fourth row, from the first on, has an
 * empty end, and the breaks run through 0, 15, 30 and 45.
 */
const ROWS = Array.from({ length: 300 }, (_, index) => ({
  employee: ['Amélie Durand', 'Jörg Weiß', 'Oluwaseun Oyelaran-Fitzgerald'][index % 3],
  date: `2027-03-${String((index % 28) + 1).padStart(2, '0')}`,
  end: index % 4 ? '17:30' : '',
  pause: (index * 15) % 60,
  isPaid: index % 5 === 0,
}));
const TEXT = {
  type: 'advanceTable',
  response: {
    columns: [
      { field_name: 'employee', column_title: 'Person', isSortable: true },
      { field_name: 'date', column_title: 'Day', type: 'date', isSortable: true },
      { field_name: 'end', column_title: 'End', type: 'textInput' },
      { field_name: 'pause', column_title: 'Break (min)', type: 'number' },
      { field_name: 'isPaid', column_title: 'Paid', type: 'checkbox' },
    ],
    rows: ROWS,
    config: {
      permissions: { canAddRow: true, canDeleteRow: true },
      selection: { isMultiSelect: true },
    },
  },
};

/** A table with as many rows as an agent sends for review at once. */
export function MissingPunches() {
  // The memo keeps the props the same when the example renders again.
  const { props } = useMemo(() => fakeReply(TEXT), []);
  return <AiAgentTable {...props} />;
}

const findFields = (selector: string) => [
  ...document.querySelectorAll<HTMLInputElement>(`.c-base-table__tbody ${selector}`),
];

// `npm run bench` runs these functions and prints their results.
Object.assign(window, {
  measurements: {
    'A key in a reply’s table of 300 rows': async () => {
      // Waits until all 300 rows are in the document, so that rendering them isn't part of the
      // measured time.
      while (findFields('tr').length < ROWS.length) await nextFrame();
      // Index 3 is the fourth row, whose end is '17:30', so the text is typed into a filled field.
      findFields('[aria-label="End"]')[3]?.focus();
      const type = (character: string) => () =>
        document.execCommand('insertText', false, character);
      // Spreading the string gives one function for each of its nine characters, so each key is
      // timed on its own.
      return timeEach([...' or later'].map(type));
    },
  },
});
