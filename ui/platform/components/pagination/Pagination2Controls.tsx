/*
 * Draws the pager's range, rows menu, number field and page buttons, and beside them a single
 * button that opens the same choices in a menu or popup. It keeps no page state: the numbers come
 * in as props, and each action goes out through a callback, after which the owner passes new
 * props. Whether the page count is known decides much of the layout, since without it there are no
 * buttons for the first and last page and no "of" text.
 */
import { localize } from '@tovu/i18n';
import { useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { IconButton } from '../buttons/IconButton';
import { INPUT_TEXT_ALIGN } from '../LibraryConstants';
import { FilterActionsPopover } from '../popovers/menus/FilterActionsPopover';
import { Popover } from '../popovers/Popover';
import type { PopoverHandle } from '../popovers/panel/SimplePopover';
import { PageEndButton } from './PageEndButton';
import type { Pagination2Props } from './Pagination2';
import { Pagination2Menu } from './Pagination2Menu';
import { Pagination2Popup } from './Pagination2Popup';
import type { ShownRows } from './pageRules';
import { describeRange } from './rowRange';
import { TypedPageInput } from './TypedPageInput';
import { trackPart } from './trackPart';
import './Pagination2.css';
import './texts';

/**
 * The props of the pager after its defaults and calculations: `rowsOnPage` is a plain number here,
 * the options are always given, and `onChange` takes the page and the rows as two arguments.
 */
export interface Pagination2ControlsProps
  extends ShownRows,
    Omit<Pagination2Props, keyof ShownRows | 'onChange' | 'rowsOnPageOptions'> {
  rowsOnPageOptions: readonly number[];
  /** The number in the pager's field, whose page isn't shown before the number is applied. */
  typedPage: number | null;
  /**
   * Only marks the field. Whether a typed page may be applied is checked separately in the handler
   * behind `onPageApplied`.
   */
  isInputWrong: boolean;
  /** The number of pages, if `totalRows` is known. */
  pageCount?: number;
  /**
   * With a known total this is worked out from the page count; otherwise it is what the owner
   * says.
   */
  isLastPage: boolean;
  /**
   * Changes only the number in the field and requests no page.
   */
  onPageTyped: (page: number | null) => void;
  /**
   * May be called with null or a number out of range. The handler ignores null, 0 and pages beyond
   * a known count.
   */
  onPageApplied: (page: number | null) => void;
  /**
   * The page is reported unchecked, so callers must pass one that exists. The buttons ensure this
   * by being disabled at the ends.
   */
  onPageChange: (page: number) => void;
  /**
   * Leads back to page 1, since the current page number would stand for other rows.
   */
  onRowsChange: (rowsOnPage: number) => void;
  /**
   * Reports page and rows together, so that applying both in the popup makes one request and not
   * two.
   */
  onChange: (page: number, rowsOnPage: number) => void;
}

/**
 * Shared by the rows menu and the collapsed button, so that both look the same.
 */
const BUTTON_CLASSES = 'm-monochrome m-border m-squircle m-compact';

/** All parts of the pager. The style sheet shows those for which there is room. */
export function Pagination2Controls(props: Pagination2ControlsProps) {
  const { pageNumber, rowsOnPage, pageCount, isLastPage, isDisabled, trackingId } = props;
  // TypeScript narrows `pageCount` to a number wherever this constant has been checked, which the
  // button for the last page relies on.
  const hasTotal = pageCount !== undefined;
  // A disabled pager counts as being at both ends, which turns off all the page buttons.
  const isAtStart = isDisabled || pageNumber <= 1;
  const isAtEnd = isDisabled || isLastPage;
  // The previous button takes the smaller of the page before and the last page: from page 9 of 5
  // it leads to 5, not to 8. Without a page count it simply goes back by one. The next button adds
  // 1 without a limit, so only `isAtEnd` keeps it from leading too far.
  return (
    <div className={classNames('c-pagination2', useBackgroundModifiers())}>
      <nav
        className={classNames('c-pagination2__container m-container', {
          'm-full-width': hasTotal,
          'm-lazy-width': !hasTotal,
          'm-right-aligned': props.isRightAligned,
          'm-collapse-view': props.isCollapsedViewFixed,
          'm-no-rows-popover': props.isHideRowsPerPagePopover,
          'm-no-total-label': props.isHideTotalRowsLabel,
        })}
        data-test="Pagination"
        aria-label={localize('core.pagination')}
      >
        <div className="c-pagination2__range-info" aria-live="polite">
          {describeRange(props)}
        </div>
        <div className="c-pagination2__popover">
          <FilterActionsPopover
            options={props.rowsOnPageOptions.map((rows) => ({
              value: String(rows),
              name: String(rows),
            }))}
            selectedItem={{
              value: String(rowsOnPage),
              name: `${rowsOnPage} ${localize('core.perPage')}`,
            }}
            buttonClasses={BUTTON_CLASSES}
            disabled={isDisabled}
            onFilterChange={(_, { value }) => props.onRowsChange(Number(value))}
          />
        </div>
        <CollapsedControls {...props} />
        <div className="c-pagination2__input-control">
          <span className="c-pagination2__input-control-label">{localize('core.page')}</span>
          <TypedPageInput
            page={props.typedPage}
            min={props.minPage ?? 0}
            isDisabled={isDisabled}
            isWrong={props.isInputWrong}
            textAlign={INPUT_TEXT_ALIGN.CENTER}
            onChange={props.onPageTyped}
            onEnterPress={props.onPageApplied}
          />
          {hasTotal && (
            <span className="c-pagination2__input-control-label">
              {`${localize('core.of')} ${formatNumber(pageCount)}`}
            </span>
          )}
        </div>
        <div className="c-pagination2__nav-control">
          {hasTotal && (
            <PageEndButton
              iconName="icon-paginate-first-page"
              ariaLabel={localize('core.firstPage')}
              trackingId={trackPart(trackingId, 'firstButton')}
              isDisabled={isAtStart}
              onClick={() => props.onPageChange(1)}
            />
          )}
          <IconButton
            iconName="icon-back-link-arrow"
            modifiers="m-extra-small-icon"
            ariaLabel={localize('core.previousPage')}
            trackingId={trackPart(trackingId, 'prevButton')}
            isDisabled={isAtStart}
            onClick={() => props.onPageChange(Math.min(pageNumber - 1, pageCount ?? pageNumber))}
          />
          <IconButton
            iconName="icon-link-arrow"
            modifiers="m-extra-small-icon"
            ariaLabel={localize('core.nextPage')}
            trackingId={trackPart(trackingId, 'nextButton')}
            isDisabled={isAtEnd}
            onClick={() => props.onPageChange(pageNumber + 1)}
          />
          {hasTotal && (
            <PageEndButton
              iconName="icon-paginate-last-page"
              ariaLabel={localize('core.lastPage')}
              trackingId={trackPart(trackingId, 'lastButton')}
              isDisabled={isAtEnd}
              onClick={() => props.onPageChange(pageCount)}
            />
          )}
        </div>
      </nav>
    </div>
  );
}

/** A button with the page's number, which opens the controls that have no room in the pager. */
function CollapsedControls(props: Pagination2ControlsProps) {
  // The popover has two forms. Its menu gets the pager's own callbacks, while the popup starts
  // with the typed page and the current rows and hands both back through `onApply`.
  const { pageNumber, rowsOnPage, pageCount, isLastPage } = props;
  // Lets the popup close the popover around it. The handle is null until the popover is mounted,
  // hence the optional call.
  const popover = useRef<PopoverHandle>(null);
  const hasTotal = pageCount !== undefined;
  // If the first page is also the last, its rows are all the rows there are. This allows a row
  // count to be shown even without a total.
  const isOnlyPage = pageNumber === 1 && isLastPage;
  // Without a total `pageCount` may be undefined here, but the result is then left out of the text
  // below.
  const shownCount = formatNumber(isOnlyPage ? pageNumber : pageCount);
  // Joined to the page number, this gives "2 of 5" both on the button and in its accessible name.
  // Without a total, the number stands alone.
  const ofTotal = hasTotal ? ` ${localize('core.of')} ${shownCount}` : '';
  // Without a total, the rows on the current page are counted, and a full page is assumed if their
  // number is missing. An only page with 7 rows thus shows 7, and on longer lists without a total
  // the label is left out.
  const rowCount = hasTotal ? props.totalRows : (props.rowsOnCurrentPageCount ?? rowsOnPage);
  return (
    <div className="c-pagination2__popover-collapse">
      <Popover
        ref={popover}
        label={
          <>
            {pageNumber}
            {ofTotal && <span className="c-pagination2__popover-label">{ofTotal}</span>}
          </>
        }
        ariaLabel={localize('core.paginationPopover', { pageNumber: pageNumber + ofTotal })}
        iconClasses="icon-field-dpd"
        buttonClasses={BUTTON_CLASSES}
        popoverClasses="c-pagination2__popover-collapse-container m-rounded"
        isThemeEnabled
        disabled={props.isDisabled}
        renderPopupView={() => (
          <Pagination2Popup
            {...props}
            initialPage={props.typedPage}
            initialRowsOnPage={rowsOnPage}
            isLazyLoading={!hasTotal}
            onApply={props.onChange}
            onClose={() => popover.current?.close(true)}
          />
        )}
      >
        <Pagination2Menu {...props} />
      </Popover>
      {(hasTotal || isOnlyPage) && (
        <span className="c-pagination2__total-rows-label">
          {`${formatNumber(rowCount)} ${localize('core.rows', [rowCount])}`}
        </span>
      )}
    </div>
  );
}
