/*
 * Supplies sample notes about employees, with dates counted back from the current time. Notes live
 * in a map that the caller owns, keyed by account. The first request for an account stores a new
 * array there, and later requests get the same array, so a note added to or removed from it stays
 * changed as long as the map does.
 */
import { now } from '../clock';
import { type Text, text } from './languages';

/**
 * Counts in hours because an instant in Temporal has no calendar and refuses to subtract days. For
 * 31 days it goes back 744 hours.
 */
const daysAgo = (days: number) =>
  now()
    .subtract({ hours: 24 * days })
    .toString({ smallestUnit: 'second' });

export interface Note {
  id: number;
  text: string | Text;
  created_at: string;
  created_by?: { display_name: string };
  type?: { display_name: Text };
  /** The account that wrote the note and may delete it. */
  author: number;
}

/** Notes of colleagues about an employee. */
const createNotes = (): Note[] => [
  {
    id: 1,
    text: text(
      'Knows the old cranes best. Ask before one is sold.',
      'Kennt die alten Krane am besten. Vor einem Verkauf fragen.',
      'Connaît le mieux les anciennes grues. À consulter avant toute vente.',
    ),
    created_at: daysAgo(86),
    created_by: { display_name: 'Bram Ødegård' },
    author: 1004,
  },
  {
    id: 2,
    text: text(
      'Would like to work four days a week from summer.\nTalk about it in the spring.',
      'Möchte ab dem Sommer vier Tage die Woche arbeiten.\nIm Frühjahr darüber sprechen.',
      'Souhaite travailler quatre jours par semaine dès l’été.\nEn parler au printemps.',
    ),
    created_at: daysAgo(31),
    created_by: { display_name: 'Amélie Novak' },
    type: { display_name: text('Appraisal', 'Beurteilung', 'Évaluation') },
    author: 1001,
  },
  {
    id: 3,
    text: text(
      'License renewed for five years.',
      'Führerschein um fünf Jahre verlängert.',
      'Permis renouvelé pour cinq ans.',
    ),
    created_at: daysAgo(12),
    author: 1001,
  },
];

/** An employee's notes, created at the first request. */
export function notesOf(all: Map<number, Note[]>, accountId: number) {
  // An account whose notes were all deleted keeps its empty array, since only a missing entry is
  // filled.
  const notes = all.get(accountId) ?? createNotes();
  all.set(accountId, notes);
  return notes;
}
