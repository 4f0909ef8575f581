import { localize } from '@tovu/i18n';
import { fDateUtc } from '../../../../ui/platform/core/dates/userDates';
import type { Letter } from '../../data/letters';
import './texts';

/** Who wrote it, and when. */
export const describeLetter = ({ author, changed_at }: Letter) =>
  localize('site.letters.by', { author, date: fDateUtc(changed_at) });
