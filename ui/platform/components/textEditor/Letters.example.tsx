import { COLLEAGUES_LETTER, PIER_LETTER, SHIFT_LETTER } from './exampleLetters';
import { TextEditor } from './TextEditor';

export const Reading = () => (
  <TextEditor isReadonly label="To the early shift" value={SHIFT_LETTER} />
);

/** The text tries to run scripts, to imitate a sign-in page and to cover the whole page. */
export const FromColleague = () => (
  <TextEditor isReadonly ariaLabel="A letter that means harm" value={COLLEAGUES_LETTER} />
);

export const WithFile = () => <TextEditor isReadonly value={PIER_LETTER} />;

export const Empty = () => <TextEditor isReadonly label="Remarks" value="" />;

// `npm run bench` runs this measurement and prints the result.
Object.assign(window, {
  measurements: {
    'Loaded of the editor where letters are read': () =>
      'hugerte' in window ? 'all of it' : 'nothing',
  },
});
