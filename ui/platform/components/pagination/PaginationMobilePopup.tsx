/*
 * Shows a page field and a select for the rows in a popup with buttons to cancel and apply. Both
 * fields change just the draft in `usePageChoice`; applying sends it to `onPaginationChange` and
 * closes, while cancelling closes and drops it.
 */
import { localize } from '@tovu/i18n';
import { buildMessage } from '../../core/text/messages';
import { StyledButton } from '../buttons/StyledButton';
import { PopupWrapper } from '../popups/PopupWrapper';
import type { ShownInPopup } from '../popups/ViewPopupService';
import { PageInput } from './PageInput';
import { RowsOnPageSelect } from './RowsOnPageSelect';
import { type PageChoiceProps, usePageChoice } from './usePageChoice';
import './texts';

/** A popup for phones, in which the user chooses the page and the number of rows. */
export function PaginationMobilePopup({ close, ...props }: PageChoiceProps & ShownInPopup) {
  const choice = usePageChoice(props);
  const { pageNumber, totalPages } = choice;
  // Stays falsy if the number of pages is missing or 0, and the field then gets the plain label.
  // It follows the drafted number of rows, so choosing more rows per page can lower the count in
  // the label.
  const count = totalPages && buildMessage(localize('core.totalPageCount'), totalPages);
  return (
    <PopupWrapper width={PopupWrapper.WIDTH.AUTO} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('core.goToPage')} />
      <PopupWrapper.Body>
        <div className="c-pagination-popover-content legacy-f-do-not-use full-width">
          <PageInput
            label={
              count
                ? buildMessage(localize('core.pageNumberTemplate'), count)
                : localize('core.pageNumber')
            }
            isApplyChangeOnBlur
            page={pageNumber}
            max={totalPages}
            onChange={(page) => choice.choosePage(page ?? 1)}
          />
          <RowsOnPageSelect
            rowsOnPage={choice.rowsOnPage}
            rowsOnPageOptions={props.rowsOnPageOptions}
            onRowsOnPageChange={choice.chooseRows}
          />
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.()} />
        <StyledButton
          primary
          label={localize('core.apply')}
          disabled={!pageNumber}
          onClick={() => {
            // No page is passed, so the one in the draft is sent. The button is disabled while
            // that page is `null` or 0.
            choice.apply();
            close?.();
          }}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
