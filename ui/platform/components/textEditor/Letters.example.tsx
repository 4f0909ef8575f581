import { COLLEAGUES_LETTER, PIER_LETTER, SHIFT_LETTER } from './exampleLetters';
import { TextEditor } from './TextEditor';

export const Reading = () => (
  <TextEditor isReadonly label="To the early shift" value={SHIFT_LETTER} />
);

/** It tries to run scripts, to pass for a log-in page and to lie over the page. */
export const FromColleague = () => (
  <TextEditor isReadonly ariaLabel="A letter that means harm" value={COLLEAGUES_LETTER} />
);

export const WithFile = () => <TextEditor isReadonly value={PIER_LETTER} />;

export const Empty = () => <TextEditor isReadonly label="Remarks" value="" />;

// `npm run bench` runs and prints this.
Object.assign(window, {
  measurements: {
    'Loaded of the editor where letters are read': () =>
      'hugerte' in window ? 'all of it' : 'nothing',
  },
});
