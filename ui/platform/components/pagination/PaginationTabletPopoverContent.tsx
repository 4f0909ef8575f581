/*
 * Offers a page field, a select for the rows and two buttons, all working on the draft from
 * `usePageChoice`. The draft goes out on Enter in the page field or with the apply button, and the
 * popover closes after either. Key presses bubble up to the container, where `moveFocus` turns the
 * list keys into steps between the controls.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type Ref, useImperativeHandle, useRef } from 'react';
import {
  findFocusableItems,
  getActiveElement,
  getNextFocusedIndex,
  isKeyHandledInList,
} from '../../core/dom/domUtils';
import { StyledButton } from '../buttons/StyledButton';
import { focusEdge } from '../popovers/panel/focusEdge';
import type { PopoverContentHandle, PopoverContentProps } from '../popovers/panel/popoverContent';
import { PageInput } from './PageInput';
import { RowsOnPageSelect } from './RowsOnPageSelect';
import { type PageChoiceProps, usePageChoice } from './usePageChoice';
import './texts';

interface PaginationTabletPopoverContentProps extends PopoverContentProps, PageChoiceProps {
  ref?: Ref<PopoverContentHandle>;
}

/** The content of a popover for choosing the page and the number of rows. */
export function PaginationTabletPopoverContent({
  close,
  ref,
  ...props
}: PaginationTabletPopoverContentProps) {
  const choice = usePageChoice(props);
  const content = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => {
    const focusContent = (event?: { keyCode: number }) => {
      if (content.current) focusEdge(findFocusableItems(content.current), event);
    };
    return { setInitialFocus: () => focusContent(), focusContent };
  }, []);
  // Enter in the page field passes a page, which wins over the drafted one. The button passes
  // none, so the draft's page is used; a `null` from an emptied field ends up as page 1.
  const apply = (page?: number | null) => {
    choice.apply(page);
    close?.(true);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: moves the focus between the fields in it.
    <div ref={content} className="c-pagination-popover-content" onKeyDown={moveFocus}>
      <PageInput
        label={localize('core.pageNumber')}
        isFormControl
        page={choice.pageNumber}
        max={choice.totalPages}
        onChange={choice.choosePage}
        onEnterPress={apply}
      />
      <RowsOnPageSelect
        rowsOnPage={choice.rowsOnPage}
        rowsOnPageOptions={props.rowsOnPageOptions}
        onRowsOnPageChange={choice.chooseRows}
      />
      <div className="c-pagination-popover-content__buttons">
        <StyledButton label={localize('actions.cancel')} onClick={() => close?.(true)} />
        <StyledButton primary label={localize('core.apply')} onClick={() => apply()} />
      </div>
    </div>
  );
}

function moveFocus(event: KeyboardEvent<HTMLElement>) {
  if (!isKeyHandledInList(event)) return;
  const items = findFocusableItems(event.currentTarget);
  // The index is -1 if the focus is on none of the items.
  const next = getNextFocusedIndex(event, items.indexOf(getActiveElement() as HTMLElement), items);
  // From here on the key is used up even if there is no next item, so neither the browser nor a
  // handler further up reacts to it as well.
  event.stopPropagation();
  event.preventDefault();
  if (next !== undefined) items[next]?.focus();
}
