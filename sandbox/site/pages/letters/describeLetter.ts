import type { Letter } from '../../data/letters';
import { formatNearDay } from '../../parts/formats';

/** Who wrote it, and when. */
export const describeLetter = ({ author, changed_at }: Letter) =>
  [author, changed_at && formatNearDay(changed_at)].filter(Boolean).join(' · ');
