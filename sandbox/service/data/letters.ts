import { Temporal } from 'temporal-polyfill';
import {
  COLLEAGUES_LETTER,
  PIER_LETTER,
  SHIFT_LETTER,
} from '../../../ui/platform/components/textEditor/exampleLetters';
import { now } from '../clock';
import { HALDEN } from './companies';

/** What somebody has written to all colleagues. */
export interface Letter {
  id: number;
  company_id: number;
  title: string;
  /** Markup as it came: whoever shows it has to take care. */
  text: string;
  /** Account id of who wrote it last. */
  author: number;
  changed_at: string;
}

/** The second one tries what its readers must be kept from. */
export const createLetters = (): Letter[] => [
  {
    ...{ id: 1, company_id: HALDEN, author: 1002, changed_at: daysAgo(1) },
    ...{ title: 'Early shifts from Monday on', text: SHIFT_LETTER },
  },
  {
    ...{ id: 2, company_id: HALDEN, author: 1005, changed_at: daysAgo(3) },
    ...{ title: 'Pictures of the summer party', text: COLLEAGUES_LETTER },
  },
  {
    ...{ id: 3, company_id: HALDEN, author: 1002, changed_at: daysAgo(5) },
    ...{ title: 'Rules for the north pier', text: PIER_LETTER },
  },
];

const daysAgo = (days: number) =>
  now()
    .subtract(Temporal.Duration.from({ hours: 24 * days }))
    .toString();
