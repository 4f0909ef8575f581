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
    text: 'Knows the old cranes best: ask before one is sold.',
    created_at: '2027-02-11T14:20:00Z',
    created_by: { display_name: 'Bram Ødegård' },
    author: 1002,
  },
  {
    id: 2,
    text: 'Wants to work four days a week from summer on.\nTalk about it in May.',
    created_at: '2027-03-02T23:40:00Z',
    created_by: { display_name: 'Mara Lindqvist' },
    type: { display_name: 'Appraisal' },
    author: 1001,
  },
  {
    id: 3,
    text: 'License renewed <until 2031>.',
    created_at: '2027-03-10T08:05:00Z',
    author: 1001,
  },
];

/** By account; they are made when they are first asked for. */
export function notesOf(all: Map<number, Note[]>, accountId: number) {
  const notes = all.get(accountId) ?? createNotes();
  all.set(accountId, notes);
  return notes;
}
