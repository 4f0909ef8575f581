import { reportToggles } from '../../model/reportToggles';
import type { BlockMove } from './ColumnSettingsEditorContainerFacade';
import { type Items, isPinned } from './columnEditorItems';

/** The move of the selected columns by one position, or `undefined` if they can't move. */
export function findMove(
  items: Items,
  filter: string,
  positionChange: 1 | -1,
): BlockMove | undefined {
  const ticked = items.flatMap(({ selected }, index) => (selected ? index : []));
  const [blockStartIndex = -1] = ticked;
  const blockEndIndex = ticked.at(-1) ?? -1;
  const isBlock = ticked.length > 0 && ticked.length === blockEndIndex - blockStartIndex + 1;
  const end = positionChange < 0 ? blockStartIndex : blockEndIndex;
  if (filter.trim() || !isBlock || !items[end + positionChange]) return undefined;
  const isAllowed = reportToggles.hasFrozenFormats() ? staysInItsPart : staysBehindPinned;
  if (!isAllowed(items, ticked, positionChange)) return undefined;
  return { blockStartIndex, blockEndIndex, positionChange };
}

/** Pinned columns can only move among pinned columns, and unpinned ones among unpinned ones. */
const staysInItsPart = (items: Items, ticked: readonly number[], step: number) =>
  ticked.every((index) => {
    const [item, next] = [items[index], items[index + step]];
    if (!item || !next) return true;
    return step < 0 ? isPinned(item) || !isPinned(next) : !isPinned(item) || isPinned(next);
  });

/** If the service defines the pinned columns, these can't move, and no other column can pass them. */
const staysBehindPinned = (items: Items, ticked: readonly number[], step: number) =>
  !ticked.some((index) => items[index] && isPinned(items[index])) &&
  (step > 0 || (ticked[0] ?? 0) > items.findLastIndex(isPinned) + 1);
