import type { Letter } from '../../data/letters';
import { formatNearDay } from '../../parts/formats';

/** The letter's author, and the date of its last change. */
export const describeLetter = ({ author, changed_at }: Letter) =>
  [author, changed_at && formatNearDay(changed_at)].filter(Boolean).join(' · ');
