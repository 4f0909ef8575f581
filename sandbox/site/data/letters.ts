import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { loadCounters } from './counters';
import type { Sample } from './isLike';
import { saveChanges } from './saveChanges';
import { quietService, read, readList, TOLD_IN_FORM } from './siteService';

/** A letter to all employees of the company. */
export interface Letter {
  /** Missing until the letter has been saved. */
  id?: number;
  title: string;
  /** Markup that the letter's author has written, so it may be unsafe. */
  text: string;
  author?: string;
  changed_at?: string;
}

const PATH = '/ui/letters';
const LETTER: Sample<Letter> = { id: 0, title: '', text: '', author: '', changed_at: '' };

export const loadLetters = () => readList<{ letters: Letter[] }>(PATH, { letters: [LETTER] });

export const loadLetter = (id: number) => read<Letter>(`${PATH}/${id}`, LETTER);

/** The ids of the letters that the user has opened since the site was loaded. */
export const openedLetters = new ObservableValue<readonly number[]>([]);

/** Settles the task to read a letter. If that fails, the task stays, and the user can read the letter. */
export async function settleLetter(id: number) {
  await quietService.post(`${PATH}/${id}/opened`, undefined, undefined, { isBackground: true });
  openedLetters.next([...openedLetters.value, id]);
  await loadCounters();
}

/** Resolves with the letter as the service has stored it. */
export function saveLetter({ id, title, text }: Letter, known: Letter) {
  const body = { title, text };
  if (id === undefined) {
    const isSaved = (stored: Letter) => stored.title === title && stored.text === text;
    return quietService.confirm<Letter>(quietService.post(PATH, body, undefined, TOLD_IN_FORM), {
      sample: LETTER,
      readAnew: async () => (await loadLetters()).letters[0] ?? { title: '', text: '' },
      isSaved,
    });
  }
  const old = { title: known.title, text: known.text };
  return saveChanges<Letter, typeof body>(`${PATH}/${id}`, body, old, {
    sample: LETTER,
    readAnew: () => loadLetter(id),
  });
}
