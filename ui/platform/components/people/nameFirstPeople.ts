import { localize } from '@tovu/i18n';
import './texts';

/** Lists the first names, and how many more people there are, such as "Ada, Bram and 4 more". */
export function nameFirstPeople(names: readonly string[], shownCount: number) {
  const text = names.slice(0, shownCount).filter(Boolean).join(', ');
  const hiddenCount = names.length - shownCount;
  return hiddenCount > 0 ? localize('core.textAndNMorePeople', { text, N: hiddenCount }) : text;
}
