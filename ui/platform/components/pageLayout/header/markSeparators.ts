import { hasNewLook } from '../../../core/user/companyLook';

type Pattern = (key: string) => boolean;

const all: Pattern = () => true;
const is =
  (key: string): Pattern =>
  (other) =>
    other === key;
const isFirstExtra: Pattern = (key) => key.endsWith('__extra_0');

/** Pairs of items, by key, without a line between them in the bar at the top of a scrolled page. */
export const listClosePairs = (): [Pattern, Pattern][] => [
  [is('backButton'), all],
  [is('objectScroller'), is('customContent')],
  ...(hasNewLook() ? [[is('customContent'), all] as [Pattern, Pattern]] : []),
  [all, is('actions')],
  [all, isFirstExtra],
];

/** Sets for each item in the bar at the top of a scrolled page whether there is a line before it. */
export function markSeparators<Entry extends { key: string }>(
  entries: readonly Entry[],
  closePairs: readonly [Pattern, Pattern][],
  isDefault: boolean,
) {
  return entries.map((entry, index) => {
    const previous = entries[index - 1];
    const isClose = ([before, after]: [Pattern, Pattern]) =>
      previous && before(previous.key) && after(entry.key);
    return { ...entry, hasSeparator: isDefault && index > 0 && !closePairs.some(isClose) };
  });
}
