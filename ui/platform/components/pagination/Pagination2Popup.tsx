/*
 * Lets the user prepare a page and a number of rows as a draft, and hands both over in a single
 * call on applying. The draft lives in two state values that start from the initial props; the
 * page count, the error state and the range text are derived from them on each render. Both the
 * form's submit and the button in the footer run `apply`, which reports the draft and then closes
 * the popup. Cancelling closes it without reporting anything.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { BUTTON_SIZE } from '../buttons/buttonConstants';
import { StyledButton } from '../buttons/StyledButton';
import { FormControl } from '../formControls/control/FormControl';
import { PopupWrapper } from '../popups/PopupWrapper';
import { RadioButtonGroupControl } from '../selection/RadioButtonGroupControl';
import { PageEndButton } from './PageEndButton';
import { countPages } from './pageRules';
import { describeRange } from './rowRange';
import { TypedPageInput } from './TypedPageInput';
import { trackPart } from './trackPart';
import './Pagination2.css';
import './texts';

interface Pagination2PopupProps {
  onClose: () => void;
  /**
   * Receives both values together, so the caller can request the new page and the new page size in
   * one step.
   */
  onApply: (pageNumber: number, rowsOnPage: number) => void;
  rowsOnPageOptions: readonly number[];
  initialRowsOnPage: number;
  /**
   * `null` stands for an empty field. The range text and `apply` then treat it as page 1.
   */
  initialPage: number | null;
  totalRows?: number | null;
  rowsOnCurrentPageCount?: number | null;
  /**
   * Means that the end is unknown: the check against the last page is dropped, the label names no
   * total, and the buttons for the first and last page disappear.
   */
  isLazyLoading?: boolean;
  isDisabled?: boolean;
  isHideRowsPerPagePopover?: boolean;
  minPage?: number;
  trackingId?: string;
}

/** A popup for choosing the page and the number of rows together, on screens without room for a menu. */
export function Pagination2Popup({
  onClose,
  onApply,
  rowsOnPageOptions,
  initialRowsOnPage,
  initialPage,
  totalRows,
  rowsOnCurrentPageCount,
  isLazyLoading = false,
  isDisabled,
  isHideRowsPerPagePopover = false,
  minPage,
  trackingId,
}: Pagination2PopupProps) {
  // The props seed the draft on the first render only. Later changes of `initialRowsOnPage` or
  // `initialPage` don't overwrite what the user has chosen while the popup is open.
  const [rowsOnPage, setRowsOnPage] = useState(initialRowsOnPage);
  const [page, setPage] = useState(initialPage);
  // Follows the drafted number of rows, not the applied one: 95 rows make 5 pages at 20 per page,
  // but 2 pages at 50. Without rows the count is 1, so page 1 stays valid.
  const pageCount = countPages(totalRows ?? 0, rowsOnPage);
  const isBehindEnd = !isLazyLoading && (page ?? 0) > pageCount;
  // With a `minPage` of 1, an empty field counts as 0 and is therefore an error. Otherwise an
  // empty field is accepted, and only a typed 0 is wrong, provided that the end is known.
  const isBeforeStart = minPage === 1 ? (page ?? 0) < 1 : !isLazyLoading && page === 0;
  const isWrong = isBehindEnd || isBeforeStart;
  const apply = () => {
    // The disabled button doesn't cover the form's submit, which calls this function too, so the
    // check is repeated here.
    if (isWrong) return;
    // An empty field or an accepted 0 is applied as page 1, because pages count from 1.
    onApply(page || 1, rowsOnPage);
    onClose();
  };
  const range = describeRange(
    { pageNumber: page || 1, rowsOnPage, totalRows, rowsOnCurrentPageCount },
    false,
  );
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.SMALL} onClose={onClose}>
      <PopupWrapper.Header title={localize('core.pagination')} />
      <PopupWrapper.Body>
        <FormControl onSubmit={apply}>
          {!isHideRowsPerPagePopover && (
            <RadioButtonGroupControl
              name="rowsOnPage"
              label={`${localize('core.rowsPerPage')} (${range})`}
              value={rowsOnPage}
              isDisabled={isDisabled}
              onChange={(rows) => {
                setRowsOnPage(Number(rows));
                // The old page may not exist with the new page size: of 95 rows, page 5 is valid
                // at 20 per page but not at 50. Going back to page 1 avoids an error that the user
                // didn't cause.
                setPage(1);
              }}
            >
              {rowsOnPageOptions.map((rows) => (
                <RadioButtonGroupControl.RadioButton key={rows} value={rows} label={String(rows)} />
              ))}
            </RadioButtonGroupControl>
          )}
          <span className="c-pagination2-popup__input-label">
            {isLazyLoading
              ? localize('core.pageNumberLazy')
              : localize('core.pageNumberTotal', [formatNumber(pageCount)])}
          </span>
          <div className="c-pagination2-popup__input-container">
            <div className="c-pagination2-popup__input">
              <TypedPageInput
                page={page}
                min={minPage ?? 0}
                isDisabled={isDisabled}
                isWrong={isWrong}
                hasRoomForError
                onChange={setPage}
              />
            </div>
            {!isLazyLoading && (
              <div className="c-pagination2-popup__control-buttons">
                <PageEndButton
                  iconName="icon-paginate-first-page"
                  ariaLabel={localize('core.setToFirstPage')}
                  trackingId={trackPart(trackingId, 'firstButton')}
                  isDisabled={isDisabled || (page ?? 0) <= 1}
                  onClick={() => setPage(1)}
                />
                <PageEndButton
                  iconName="icon-paginate-last-page"
                  ariaLabel={localize('core.setToLastPage')}
                  trackingId={trackPart(trackingId, 'lastButton')}
                  isDisabled={isDisabled || (page ?? 0) >= pageCount}
                  onClick={() => setPage(pageCount)}
                />
              </div>
            )}
          </div>
        </FormControl>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <div className="c-pagination2-popup__footer-container">
          <div className="c-pagination2-popup__footer">
            <StyledButton
              isFullWidth
              size={BUTTON_SIZE.LARGE}
              label={localize('core.cancelPopup')}
              trackingId={trackPart(trackingId, 'cancel-popup')}
              onClick={onClose}
            />
            <StyledButton
              primary
              isFullWidth
              size={BUTTON_SIZE.LARGE}
              label={localize('core.apply')}
              trackingId={trackPart(trackingId, 'apply-popup')}
              disabled={isWrong}
              onClick={apply}
            />
          </div>
        </div>
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
