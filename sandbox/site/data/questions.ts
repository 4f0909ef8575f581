/*
 * Posts a question and, if the answer doesn't confirm it, looks it up in the stored list.
 */
import { quietService, read, TOLD_IN_FORM } from './siteService';

interface Questions {
  items: { id: number; text: string }[];
}

const PATH = '/ui/hr/questions';
const QUESTIONS = { items: [{ text: '' }] };

/** Sends a question to the HR department. */
export const sendQuestion = (text: string) =>
  quietService.confirm<Questions>(quietService.post(PATH, { text }, undefined, TOLD_IN_FORM), {
    sample: QUESTIONS,
    readAnew: () => read<Questions>(PATH, QUESTIONS),
    // Only the last item counts, so an empty list means not saved.
    isSaved: ({ items }) => items.at(-1)?.text === text.trim(),
  });
