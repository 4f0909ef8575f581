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

/** Buttons that open the help panel; where the page offers no such help, they read as words. */
const HELP_LINKS = `
  <p>Questions?
    <button type="button" data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="Live Chat">Ask the support</button>
    or
    <button type="button" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">read how hours become pay</button>.
  </p>`;

/** The second one tries what its readers must be kept from. */
export const createLetters = (): Letter[] => [
  {
    id: 1,
    company_id: HALDEN,
    author: 1002,
    changed_at: daysAgo(1),
    title: 'Early shifts from Monday on',
    text: SHIFT_LETTER + HELP_LINKS,
  },
  {
    id: 2,
    company_id: HALDEN,
    author: 1005,
    changed_at: daysAgo(3),
    title: 'Pictures of the summer party',
    text: COLLEAGUES_LETTER,
  },
  {
    id: 3,
    company_id: HALDEN,
    author: 1002,
    changed_at: daysAgo(5),
    title: 'Rules for the north pier',
    text: PIER_LETTER,
  },
];

const daysAgo = (days: number) =>
  now()
    .subtract(Temporal.Duration.from({ hours: 24 * days }))
    .toString();
