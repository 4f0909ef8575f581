/*
 * Renders the rows-per-page choices, the jumps to the first and last page, and a field for a typed
 * page number. It keeps no state of its own: the typed page and the verdict on it arrive as props,
 * and the user's actions go back through the pager's callbacks. The props also decide which parts
 * appear, so with the rows choices hidden and no page count just the field and its button remain.
 * The popover controls the focus through the handle attached to `ref`.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { findFocusableItems } from '../../core/dom/domUtils';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { Button } from '../buttons/Button';
import { StyledButton } from '../buttons/StyledButton';
import { ActionsList } from '../popovers/menus/ActionsList';
import { ActionsPopoverSeparator } from '../popovers/menus/ActionsPopoverSeparator';
import { focusEdge } from '../popovers/panel/focusEdge';
import type { PopoverContentHandle, PopoverContentProps } from '../popovers/panel/popoverContent';
import type { Pagination2ControlsProps } from './Pagination2Controls';
import { describeRange } from './rowRange';
import { TypedPageInput } from './TypedPageInput';
import { trackPart } from './trackPart';
import './texts';

type Pagination2MenuProps = Pagination2ControlsProps &
  PopoverContentProps & { ref?: Ref<PopoverContentHandle> };

/** The controls that have no room in the pager, in the popover of the button that replaces them. */
export function Pagination2Menu({ close, ref, ...props }: Pagination2MenuProps) {
  const { pageNumber, rowsOnPage, pageCount, isLastPage, trackingId } = props;
  const content = useRef<HTMLDivElement>(null);
  // The handle is created once, which is enough because its functions read `content.current` when
  // they are called, not when they are made.
  useImperativeHandle(ref, () => {
    const focusContent = (event?: { keyCode: number }) => {
      // The focusable elements are looked up again on each call, since the props can add, remove
      // or disable buttons between calls. While the container isn't mounted, the call does
      // nothing.
      if (content.current) focusEdge(findFocusableItems(content.current), event);
    };
    return { setInitialFocus: () => focusContent(), focusContent };
  }, []);
  const hasRows = !props.isHideRowsPerPagePopover;
  // The comparison with `undefined` lets a count of 0 still pass as a known total. Without a count
  // there is no number to send for the last page, so both jump buttons are left out and the field
  // gets the label without a total.
  const hasTotal = pageCount !== undefined;
  // A first page that is also the last one means one page, whatever `pageCount` says: with a count
  // of 0 the label still names 1. On page 2 of 5 the label takes the 5 from `pageCount`.
  const shownCount = pageNumber === 1 && isLastPage ? pageNumber : pageCount;
  return (
    <div ref={content}>
      {hasRows && (
        <div className="c-pagination2__popover-collapse-range">
          {`${localize('core.rowsPerPage')} (${describeRange(props, false)})`}
        </div>
      )}
      {(hasRows || hasTotal) && (
        // `isPopupView` lets the Tab key move on to the field for the page's number.
        <ActionsList itemClasses="c-pagination2__action-list" close={close} isPopupView>
          {hasRows &&
            props.rowsOnPageOptions.map((rows) => (
              <Button
                key={rows}
                noPresetStyles
                label={String(rows)}
                buttonClasses={rows === rowsOnPage ? 'selected' : ''}
                trackingId={trackPart(trackingId, `${rows}--list`)}
                onClick={() => props.onRowsChange(rows)}
              />
            ))}
          {hasRows && <ActionsPopoverSeparator />}
          {hasTotal && (
            <Button
              noPresetStyles
              label={localize('core.toFirstPage')}
              trackingId={trackPart(trackingId, 'firstButton')}
              disabled={pageNumber <= 1}
              onClick={() => props.onPageChange(1)}
            />
          )}
          {hasTotal && (
            <Button
              noPresetStyles
              label={localize('core.toLastPage')}
              trackingId={trackPart(trackingId, 'lastButton')}
              disabled={isLastPage}
              onClick={() => props.onPageChange(pageCount)}
            />
          )}
          {hasTotal && <ActionsPopoverSeparator />}
        </ActionsList>
      )}
      <div className="c-pagination2__input-container">
        <span className="c-pagination2__input-label">
          {hasTotal
            ? localize('core.pageNumberTotal', [formatNumber(shownCount)])
            : localize('core.pageNumberLazy')}
        </span>
        <TypedPageInput
          page={props.typedPage}
          min={props.minPage ?? 0}
          isWrong={props.isInputWrong}
          hasRoomForError
          onChange={props.onPageTyped}
          onEnterPress={props.onPageApplied}
        />
        <div className="c-pagination2__popover-button-apply">
          <StyledButton
            isFullWidth
            label={localize('core.apply')}
            trackingId={trackPart(trackingId, 'apply-popover')}
            disabled={props.isInputWrong}
            onClick={() => {
              // The typed page is handed over before the popover closes. Pressing Enter in the
              // field calls the same callback directly, without the `close` below.
              props.onPageApplied(props.typedPage);
              close?.(true);
            }}
          />
        </div>
      </div>
    </div>
  );
}
