/*
 * Shows the state that HelpLinksService publishes: a spinner, a failure, a message that nothing
 * was found, or the list. A failure of a later page appears below the results already loaded and
 * retries only that page, whereas a failure with an empty list repeats the whole search. Once more
 * results arrive, focus moves to the first of them.
 */
import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { NoData } from '../../../../components/display/NoData';
import { Spinner } from '../../../../components/display/Spinner';
import { hasNewPanelLook } from '../../../../components/globalPanel/panelLook';
import { explainFailure } from '../../../../core/http/explainFailure';
import { useObservableValue } from '../../../../core/react/hooks/commonHooks';
import { PanelFailure } from '../PanelFailure';
import { HelpLinksItem } from './HelpLinksItem';
import { HelpLinksService } from './HelpLinksService';
import './texts';

/** The results of the help search. In the modern look, a button below them loads more. */
export function HelpLinksResults() {
  const items = useObservableValue(HelpLinksService.items);
  const total = useObservableValue(HelpLinksService.itemsTotal);
  const isLoading = useObservableValue(HelpLinksService.isLoading);
  const failure = useObservableValue(HelpLinksService.failure);
  // Called before the early returns below, so that the hook also notices when a new search empties
  // the list.
  const list = useFocusOnNew(items.length);
  if (!items.length) {
    // Loading is checked first, and it is true from the start, so "nothing found" doesn't flash up
    // before the first answer.
    if (isLoading) return <SmallSpinner />;
    return failure ? (
      <SearchFailure failure={failure} onRetry={HelpLinksService.handleUserRefreshItems} />
    ) : (
      <NoData message={localize('core.helpfulLinks.noDataMessage')} />
    );
  }
  // In the classic look the footer holds the paging buttons, so a spinner here shows that more is
  // loading. In the new look the button below the list is marked as busy instead.
  const isPagedBelow = !hasNewPanelLook();
  return (
    <>
      <ul
        ref={list}
        className="c-helplinks__results"
        aria-label={localize('core.helpfulLinks.results')}
      >
        {items.map((item, index) => (
          <HelpLinksItem
            key={index}
            item={item}
            onLinkClicked={() => HelpLinksService.clickLink(item, index)}
          />
        ))}
      </ul>
      {failure ? (
        <SearchFailure failure={failure} onRetry={HelpLinksService.loadMoreItems} />
      ) : (
        isPagedBelow && isLoading && <SmallSpinner />
      )}
      {!failure && !isPagedBelow && total > items.length && (
        <IconButton
          rightIcon="icon-update"
          modifiers="m-border m-monochrome m-box m-small-items"
          trackingId="8369f8bd-4a47-41a1-9cd6-a89c9e7c5aaf"
          aria-busy={isLoading}
          onClick={HelpLinksService.loadMoreItems}
        >
          {localize('actions.loadMore')}
        </IconButton>
      )}
    </>
  );
}

const SmallSpinner = () => (
  <Spinner size={2} isSmallVerticalIndents ariaLabel={localize('core.loading')} />
);

const SearchFailure = ({ failure, onRetry }: { failure: unknown; onRetry: () => void }) => (
  <PanelFailure
    reason={explainFailure(failure, localize('core.helpfulLinks.notSearched'))[0]}
    onRetry={onRetry}
  />
);

/** After loading more search results, focuses the first new one and so scrolls it into view. */
function useFocusOnNew(length: number) {
  const list = useRef<HTMLUListElement>(null);
  const previous = useRef(length);
  useLayoutEffect(() => {
    const first = previous.current;
    previous.current = length;
    // A new search empties the list first, so its results arrive with a previous length of 0 and
    // leave the focus alone, for example in the search field. Showing fewer results doesn't move
    // it either.
    if (first === 0 || length <= first) return;
    // When the list grows from 7 to 14 results, this is the child at index 7, the eighth result.
    list.current?.children[first]?.querySelector('a')?.focus();
  }, [length]);
  return list;
}
