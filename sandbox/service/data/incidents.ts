import { getTodayAt, HALDEN } from './companies';
import { type Text, text } from './languages';

/** Something that went wrong at work. */
export interface Incident {
  id: number;
  company_id: number;
  title: Text;
  /** The employee to whom the incident happened. */
  account_id: number;
  /** The day of the incident: YYYY-MM-DD. */
  date: string;
  isClosed: boolean;
  /** Whether there is an insurance claim, which has to be settled before the incident can be closed. */
  hasClaim?: boolean;
  /** The values in the incident's forms, by field. */
  entries: Record<string, unknown>;
}

export function createIncidents(): Incident[] {
  const create = (
    account_id: number,
    daysAgo: number,
    title: Text,
    entries: Record<string, unknown>,
    hasClaim = false,
  ) => ({
    company_id: HALDEN,
    isClosed: false,
    account_id,
    date: getTodayAt(1).subtract({ days: daysAgo }).toString(),
    title,
    entries,
    hasClaim,
  });
  return [
    create(1005, 8, text('Slipped on the ice', 'Auf dem Eis ausgerutscht', 'Chute sur la glace'), {
      place: 'Gate 3',
      witness: 'Bram Ødegård',
      injured: true,
      body_part: 'Left wrist',
    }),
    create(
      1008,
      11,
      text('Crane 12 hit the fence', 'Kran 12 hat den Zaun gestreift', 'Grue 12 contre la clôture'),
      { place: 'Quay 2', damage: 2400 },
      true,
    ),
    create(
      1012,
      12,
      text('Pallet fell off a forklift', 'Palette vom Stapler gefallen', 'Palette tombée'),
      { place: 'Hall 3' },
    ),
    create(
      1009,
      18,
      text('Smoke in the battery room', 'Rauch im Batterieraum', 'Fumée au local des batteries'),
      { place: 'Hall 1 & 2' },
    ),
    create(
      1006,
      21,
      text('Ladder without a lock', 'Leiter ohne Sicherung', 'Échelle sans blocage'),
      { place: 'Workshop' },
    ),
    create(1014, 27, text('Oil on the stairs', 'Öl auf der Treppe', 'Huile dans l’escalier'), {
      place: 'Hall 3',
    }),
  ].map((incident, index) => ({ id: index + 1, ...incident }));
}
