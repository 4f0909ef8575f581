import { now } from '../clock';

const daysAgo = (days: number) =>
  now()
    .subtract({ hours: 24 * days })
    .toString({ smallestUnit: 'second' });

export interface Note {
  id: number;
  text: string;
  created_at: string;
  created_by?: { display_name: string };
  type?: { display_name: string };
  /** Who wrote it, and may delete it. */
  author: number;
}

/** What colleagues have noted on a person. */
const createNotes = (): Note[] => [
  {
    id: 1,
    text: 'Knows the old cranes best. Ask before one is sold.',
    created_at: daysAgo(86),
    created_by: { display_name: 'Bram Ødegård' },
    author: 1004,
  },
  {
    id: 2,
    text: 'Would like to work four days a week from summer.\nTalk about it in the spring.',
    created_at: daysAgo(31),
    created_by: { display_name: 'Amélie Novak' },
    type: { display_name: 'Appraisal' },
    author: 1001,
  },
  {
    id: 3,
    text: 'License renewed for five years.',
    created_at: daysAgo(12),
    author: 1001,
  },
];

/** By account; they are made when they are first asked for. */
export function notesOf(all: Map<number, Note[]>, accountId: number) {
  const notes = all.get(accountId) ?? createNotes();
  all.set(accountId, notes);
  return notes;
}
