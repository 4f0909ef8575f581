/*
 * Lays out the parts around a searchable table from the state of one search, and sends page
 * changes and retries back into that same search. It keeps no state of its own. The table depends
 * on `reply` and not on `error` or `isLoading`, so earlier rows can stand below a message or
 * beside the spinner for as long as the search keeps its reply.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { explainFailure } from '../../core/http/explainFailure';
import { StyledButton } from '../buttons/StyledButton';
import { CompactOn } from '../density/Density';
import { Spinner } from '../display/Spinner';
import { InlineMessages } from '../messages/InlineMessages';
import { INLINE_MESSAGES_TYPES } from '../messages/inlineMessageConstants';
import type { InlineMessageItem } from '../messages/messageKinds';
import { Pagination } from '../pagination/Pagination';
import type { ColumnSearch } from './searchedColumn';
import './AdvanceTable.css';
import './texts';

interface SearchedTableFrameProps {
  search: ColumnSearch;
  /** What the pagination needs if the total number of rows is unknown. */
  pageEnd?: { isLastPage?: boolean; rowsOnCurrentPageCount?: number };
  rowsOnPageOptions?: readonly number[];
  searchBar?: ReactNode;
  toolbar?: ReactNode;
  /** Messages above the rows, besides those about a failed request. */
  messages?: readonly InlineMessageItem[];
  className?: string;
  bodyClasses?: string;
  /** The table, which is rendered after the first response. */
  children?: ReactNode;
}

/** Frames a searchable table with its pagination, search, toolbar and messages. */
export function SearchedTableFrame({
  search: { request, reply, totalRows, isLoading, error, search, refresh },
  pageEnd,
  rowsOnPageOptions,
  searchBar,
  toolbar,
  messages = NONE,
  className,
  bodyClasses,
  children,
}: SearchedTableFrameProps) {
  // Compares with undefined, so that a request rejected with null or an empty string still counts
  // as failed. The retry button uses the same test.
  const reasons = error === undefined ? NONE : explainFailure(error);
  // The caller's messages stay above the reasons of the failure, whose ids are their positions.
  const allMessages = [
    ...messages,
    ...reasons.map((message, id) => ({ id, type: INLINE_MESSAGES_TYPES.ERROR, message })),
  ];
  // Before the first reply, the pager's box is rendered empty while loading; after it, the box is
  // there only if the reply has pagination. The page and its size come from the request, the total
  // from the search. `aria-busy` is left out entirely when nothing loads.
  return (
    <CompactOn>
      <div className={classNames('c-advance-table', className)}>
        <div className="c-advance-table__header">
          {toolbar && (
            <div className="c-advance-table__actions" data-test="toolbar">
              {toolbar}
            </div>
          )}
          {(reply ? reply.pagination : isLoading) && (
            <div className="c-advance-table__pager">
              {reply?.pagination && (
                <Pagination
                  {...request.pagination}
                  {...pageEnd}
                  totalRows={totalRows}
                  rowsOnPageOptions={rowsOnPageOptions}
                  onChange={(pagination) => search({ pagination })}
                />
              )}
            </div>
          )}
          {searchBar}
        </div>
        {allMessages.length > 0 && (
          <InlineMessages>
            <InlineMessages.Messages messages={allMessages} />
          </InlineMessages>
        )}
        {error !== undefined && (
          <div>
            <StyledButton label={localize('actions.tryAgain')} onClick={() => refresh()} />
          </div>
        )}
        <div
          className={classNames('c-advance-table__body', bodyClasses)}
          aria-busy={isLoading || undefined}
        >
          {isLoading && <Spinner />}
          {reply && children}
        </div>
      </div>
    </CompactOn>
  );
}

/**
 * Read only when the component renders, after the module has been evaluated, so it can stand below
 * it. Sharing one array keeps the default `messages` identical between renders.
 */
const NONE: readonly never[] = [];
