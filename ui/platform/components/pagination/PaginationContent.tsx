/*
 * Lays out the whole pager: previous and next buttons, two popovers, the page field and two texts
 * about the rows. It is driven by its props and reports clicks and typing through callbacks, so
 * the current page changes only when the parent passes a new one. The popover for page and rows,
 * and its popup view, each work on a draft of their own and report it through
 * `onPaginationChange`, whereas the other popover reports a new number of rows at once. Both texts
 * are in the markup together, and the classes on the wrapper let the style sheet pick between
 * them.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { Device } from '../../core/shell/Device';
import { IconButton } from '../buttons/IconButton';
import { CompactOn } from '../density/Density';
import { INPUT_TEXT_ALIGN, PAGINATION_SIZE } from '../LibraryConstants';
import { Popover } from '../popovers/Popover';
import type { PopoverContentHandle, PopoverContentProps } from '../popovers/panel/popoverContent';
import { PageInput } from './PageInput';
import { PaginationMobilePopup } from './PaginationMobilePopup';
import { PaginationTabletPopoverContent } from './PaginationTabletPopoverContent';
import { RowsOnPageSelect, type RowsOnPageSelectProps } from './RowsOnPageSelect';
import type { PageChoiceProps } from './usePageChoice';
import './Pagination.css';
import './texts';

interface PaginationContentProps extends PageChoiceProps {
  /**
   * Used as the label of the popover for page and rows, and on hybrid devices also as the content
   * of the button that calls `onMobileOpen`.
   */
  showingPageOf: string;
  /**
   * Controls the "of N" text after the field and whether the next button compares the page with
   * `totalPages`.
   */
  hasTotalData: boolean;
  rangeOfTotalMessage: string;
  rangeOfTotalMobileMessage: string;
  isDisabled?: boolean;
  /**
   * Disables the next button independently of the totals, so a pager without a known total can
   * still stop at its end.
   */
  isLastPage: boolean;
  /**
   * If set, `size` is ignored and the wrapper gets the class for breakpoints instead of one for a
   * fixed size.
   */
  isSupportsBreakPoints: boolean;
  size?: keyof typeof PAGINATION_SIZE;
  trackingId?: string;
  onPreviousPage: () => void;
  onNextPage: () => void;
  onPageNumberChange: (page: number | null) => void;
  /**
   * Called when Enter is pressed in the page field, while `onPageNumberChange` reports the changes
   * before that.
   */
  onApplyPageNumber: (page: number | null) => void;
  /**
   * Called when either popover closes, whether or not something was chosen in it.
   */
  onCancelPageNumber: () => void;
  onPageNumberBlur: () => void;
  onRowsOnPageChange: (rowsOnPage: number) => void;
  onMobileOpen: () => void;
}

/** From this number of rows, a pager of a fixed size shows the short text about the rows on the page. */
const LONG_TOTALS: Partial<Record<string, number>> = {
  [PAGINATION_SIZE.MEDIUM]: 1000,
  [PAGINATION_SIZE.LARGE]: 100_000,
};

/** All parts of the pager. The style sheet shows those for which there is room. */
export function PaginationContent(props: PaginationContentProps) {
  const { pageNumber, rowsOnPage, totalRows, totalPages, rowsOnPageOptions } = props;
  const { showingPageOf, hasTotalData, isDisabled, isSupportsBreakPoints, trackingId } = props;
  // Without a size class the long-total class can't be set either. With the medium size, 1000 rows
  // set it and 999 don't; a size that has no entry in `LONG_TOTALS` is compared with infinity, so
  // no total reaches its limit.
  const sizeClass = isSupportsBreakPoints || !props.size ? undefined : PAGINATION_SIZE[props.size];
  // The same values go to the popover content and to its popup view, so both start from the same
  // page and number of rows.
  const choice = { pageNumber, rowsOnPage, totalRows, totalPages, rowsOnPageOptions };
  const { onPaginationChange } = props;
  // With 5 pages, page 5 and any number beyond it count as the end. An empty page counts as 0,
  // which leaves the next button enabled but disables the previous one. If the number of pages is
  // missing, 1 is assumed.
  const isAtEnd = hasTotalData && (pageNumber ?? 0) >= (totalPages ?? 1);
  return (
    <CompactOn>
      <nav
        className={classNames('pagination common', useBackgroundModifiers())}
        data-test="Pagination"
        aria-label={localize('core.pagination')}
      >
        <div
          className={classNames(
            'pagination-wrapper',
            isSupportsBreakPoints ? 'm-supports-breakpoint' : 'm-no-breakpoints',
            sizeClass,
            sizeClass &&
              (totalRows ?? 0) >= (LONG_TOTALS[sizeClass] ?? Number.POSITIVE_INFINITY) &&
              'm-max-rows-exceeded',
          )}
        >
          <IconButton
            iconName="icon-previous"
            modifiers="m-compact m-small-items"
            ariaLabel={localize('core.previousPage')}
            isDisabled={isDisabled || (pageNumber ?? 0) <= 1}
            trackingId={trackingId && `${trackingId}--prevButton`}
            onClick={props.onPreviousPage}
          />
          <Popover
            label={localize('core.page')}
            iconClasses="icon-field-dpd"
            dropdownClasses="pagination-popover"
            isThemeEnabled
            disabled={isDisabled}
            onClose={props.onCancelPageNumber}
          >
            <PaginationPopoverContent
              rowsOnPage={rowsOnPage}
              rowsOnPageOptions={rowsOnPageOptions}
              onRowsOnPageChange={props.onRowsOnPageChange}
            />
          </Popover>
          <Popover
            label={showingPageOf}
            iconClasses="icon-field-dpd"
            dropdownClasses={classNames(
              'pagination-popover',
              Device.hybrid ? 'm-tablet' : 'm-desktop',
            )}
            isThemeEnabled
            disabled={isDisabled}
            renderPopupView={() => (
              <PaginationMobilePopup {...choice} onPaginationChange={onPaginationChange} />
            )}
            onClose={props.onCancelPageNumber}
          >
            <PaginationTabletPopoverContent {...choice} onPaginationChange={onPaginationChange} />
          </Popover>
          {Device.hybrid && (
            <IconButton
              buttonClasses="c-pagination-btn"
              isDisabled={isDisabled}
              trackingId={trackingId && `${trackingId}--mobilePopoverButton`}
              onClick={props.onMobileOpen}
            >
              {showingPageOf}
            </IconButton>
          )}
          <PageInput
            displayLabel={false}
            textAlign={INPUT_TEXT_ALIGN.CENTER}
            page={pageNumber}
            max={totalPages}
            isDisabled={isDisabled}
            onChange={props.onPageNumberChange}
            onEnterPress={props.onApplyPageNumber}
            onBlur={props.onPageNumberBlur}
          />
          <span className={classNames('pagination-num-wrapper', isDisabled && 'm-disabled')}>
            {hasTotalData && ` ${localize('core.of')} ${formatNumber(totalPages)}`}
          </span>
          <IconButton
            iconName="icon-next"
            modifiers="m-compact m-small-items"
            ariaLabel={localize('core.nextPage')}
            isDisabled={isDisabled || props.isLastPage || isAtEnd}
            trackingId={trackingId && `${trackingId}--nextButton`}
            onClick={props.onNextPage}
          />
          <span className="range-full" aria-live="polite">
            {props.rangeOfTotalMessage}
          </span>
          <span className="range-short" aria-live="polite">
            {props.rangeOfTotalMobileMessage}
          </span>
        </div>
      </nav>
    </CompactOn>
  );
}

/**
 * The `ref` of the select is left out because this content offers a different handle, the one that
 * a popover expects.
 */
interface PaginationPopoverContentProps
  extends PopoverContentProps,
    Omit<RowsOnPageSelectProps, 'ref'> {
  ref?: Ref<PopoverContentHandle>;
}

/** The content of a popover for choosing the number of rows per page. */
function PaginationPopoverContent({
  rowsOnPage,
  rowsOnPageOptions,
  onRowsOnPageChange,
  close,
  ref,
}: PaginationPopoverContentProps) {
  // Points to the handle of `RowsOnPageSelect`, which has just `focusContent`, not to a DOM
  // element.
  const select = useRef<{ focusContent(): void }>(null);
  useImperativeHandle(ref, () => {
    // The ref is read at the time of the call, so the handle can be built once and still reach the
    // current select. Before the select is mounted, the call does nothing.
    const focusContent = () => select.current?.focusContent();
    // The select is the only field here, so the first focus and any later one go to the same
    // place.
    return { setInitialFocus: focusContent, focusContent };
  }, []);
  return (
    <RowsOnPageSelect
      ref={select}
      rowsOnPage={rowsOnPage}
      rowsOnPageOptions={rowsOnPageOptions}
      onRowsOnPageChange={(rows) => {
        // The choice takes effect at once, without a button to apply it: the parent gets the new
        // number first, then the popover closes.
        onRowsOnPageChange(rows);
        close?.(true);
      }}
    />
  );
}
