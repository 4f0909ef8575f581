/*
 * Renders the available items in a popup with a search field, a table and one footer button. It
 * keeps no state: the search text, the ticks and the rows come from the owner, and each change
 * goes back through a callback. The owner has to filter `availableItems` by `searchValue` itself,
 * as the text is only displayed and highlighted here.
 */
import { localize } from '@tovu/i18n';
import { memo, type ReactNode } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { RealTimeSearchInput } from '../formControls/search/RealTimeSearchInput';
import { PopupWrapper } from '../popups/PopupWrapper';
import type { ItemId, Items } from './availableItems';
import { ItemsMessages, ItemsTable } from './ItemsTable';
import './texts';

export interface AvailableMultiSelectPopupProps {
  /**
   * Makes the table read-only and puts a Close button in place of Add.
   */
  isViewMode?: boolean;
  popupTitle: ReactNode;
  messages?: ReactNode;
  availableSearchPlaceholder?: string;
  searchValue: string;
  availableColumnLabel: string;
  availableItems: Items;
  selectedAvailableItemsIds: readonly ItemId[];
  isAddButtonDisable?: boolean;
  onSearch: (text: string) => void;
  /**
   * Receives the whole new selection, which replaces the former one, rather than the rows that
   * changed.
   */
  onAvailableItemsRowSelectionChange: (ids: ItemId[]) => void;
  onAddButtonClick: () => void;
  onClose: () => void;
}

/** A popup with the available items, for screens too narrow to show them beside the current items. */
export const AvailableMultiSelectPopup = memo(function AvailableMultiSelectPopup({
  isViewMode,
  popupTitle,
  messages,
  availableSearchPlaceholder,
  searchValue,
  availableColumnLabel,
  availableItems,
  selectedAvailableItemsIds,
  isAddButtonDisable,
  onSearch,
  onAvailableItemsRowSelectionChange,
  onAddButtonClick,
  onClose,
}: AvailableMultiSelectPopupProps) {
  // Adding doesn't close the popup by itself, since the owner's handler moves the items but leaves
  // the popup's search text set. Hence the explicit call of `onClose`.
  const add = () => {
    onAddButtonClick();
    onClose();
  };
  return (
    <PopupWrapper isMaxHeight onClose={onClose}>
      <PopupWrapper.Header title={popupTitle} />
      <PopupWrapper.Body>
        <ItemsMessages messages={messages} />
        <div className="l-items-selection__header m-bottom-padding">
          <RealTimeSearchInput
            modifiers="m-no-max-width"
            value={searchValue}
            placeholder={availableSearchPlaceholder}
            onSearch={onSearch}
          />
        </div>
        <ItemsTable
          searchValue={searchValue}
          isViewMode={isViewMode}
          label={availableColumnLabel}
          items={availableItems}
          selectedIds={selectedAvailableItemsIds}
          onSelectionChange={onAvailableItemsRowSelectionChange}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {isViewMode ? (
          <StyledButton label={localize('actions.close')} onClick={onClose} />
        ) : (
          <StyledButton
            primary
            label={localize('actions.add')}
            disabled={isAddButtonDisable}
            onClick={add}
          />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
});
