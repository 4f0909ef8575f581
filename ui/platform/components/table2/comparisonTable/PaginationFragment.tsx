/*
 * Draws a marker for each compared item between two arrow buttons. `pagingState` derives the lit
 * markers and the possible moves from the props, and the position itself stays with the caller,
 * which learns of a move through `onChangePage`.
 */
import { localize } from '@tovu/i18n';
import { classNames } from '../../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { IconButton } from '../../buttons/IconButton';
import { type Paging, pagingState } from './pagingState';
import '../texts';

/** Moves between the compared items, of which a phone shows one or two at once. */
export function PaginationFragment(props: Paging) {
  // With `page` 1, two visible items and three in all, markers 1 and 2 are lit. Going back fits (0
  // + 2), but going on doesn't (2 + 2 exceeds 3).
  const { activePages, hasPrevious, hasNext, handlePrevPage, handleNextPage } = pagingState(props);
  return (
    <>
      <IconButton
        iconName="icon-back-link-arrow"
        ariaLabel={localize('core.previousItem')}
        isDisabled={!hasPrevious}
        onClick={handlePrevPage}
      />
      <ul
        className={classNames('c-base-table-layout__markers-bar', useBackgroundModifiers())}
        aria-hidden="true"
      >
        {Array.from({ length: props.totalPages }, (_, index) => (
          <li key={index} className={classNames(activePages.includes(index) && 'm-active')} />
        ))}
      </ul>
      <IconButton
        iconName="icon-link-arrow"
        ariaLabel={localize('core.nextItem')}
        isDisabled={!hasNext}
        onClick={handleNextPage}
      />
    </>
  );
}
