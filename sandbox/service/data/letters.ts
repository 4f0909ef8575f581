import { Temporal } from 'temporal-polyfill';
import {
  COLLEAGUES_LETTER,
  PIER_LETTER,
  SHIFT_LETTER,
} from '../../../ui/platform/components/textEditor/exampleLetters';
import { now } from '../clock';
import { HALDEN, TRIALS } from './companies';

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

/** The buttons open the help panel; where the page offers no such help, they read as words. */
const SHIFTS = `<p>Hello everybody,</p>
<p>The new crane on the north pier goes into service on Monday. So that the morning ferry is loaded in time, the <strong>early shift starts at 5:45</strong> instead of 6:00. All other shifts stay as they are.</p>
<ul>
<li>Please use the north gate. The east gate is closed until Friday.</li>
<li>Read the <a href="/sandbox/pdf/North%20pier.pdf" target="_blank">safety rules</a> before your first shift on the pier.</li>
<li>The canteen opens at 5:15.</li>
</ul>
<p>If the new time doesn’t work for you, talk to your team lead this week.</p>
<p>Questions?
  <button type="button" data-panel-link="LIVE_CHAT" data-velqor-nav-item-panel-id="Live Chat">Ask the support</button>
  or
  <button type="button" data-panel-link="MY_TOPICS" data-velqor-nav-item-panel-id="My Topics">read how hours become pay</button>.
</p>
<p>Jörg</p>`;

const FAMILY_DAY = `<p>Dear colleagues,</p>
<p>More than 300 of you came to the family day with your children, parents and two dogs. Thank you to everybody who grilled, painted faces and cleaned up afterwards.</p>
<p>The photos are on the screen in the canteen until the end of the month. If you would rather not be seen in one of them, tell me and I will take it down.</p>
<p>Ioana</p>`;

export const createLetters = (): Letter[] => [
  {
    id: 1,
    company_id: HALDEN,
    author: 1002,
    changed_at: daysAgo(1),
    title: 'Early shift starts at 5:45 from Monday',
    text: SHIFTS,
  },
  {
    id: 2,
    company_id: HALDEN,
    author: 1005,
    changed_at: daysAgo(3),
    title: 'Photos from the family day',
    text: FAMILY_DAY,
  },
  {
    id: 3,
    company_id: HALDEN,
    author: 1004,
    changed_at: daysAgo(5),
    title: 'Rules for the north pier',
    text: PIER_LETTER,
  },
  // It tries what its readers must be kept from.
  {
    id: 4,
    company_id: TRIALS,
    author: 1126,
    changed_at: daysAgo(2),
    title: 'Pictures of the summer party',
    text: COLLEAGUES_LETTER,
  },
  {
    id: 5,
    company_id: TRIALS,
    author: 1122,
    changed_at: daysAgo(1),
    title: 'Tables & <lists>',
    text: SHIFT_LETTER,
  },
];

const daysAgo = (days: number) =>
  now()
    .subtract(Temporal.Duration.from({ hours: 24 * days }))
    .toString();
