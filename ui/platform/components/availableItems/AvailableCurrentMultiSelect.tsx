/*
 * Renders a search field and two tables of items, with buttons that move items between them. The
 * component keeps no state: lists, selections, search text and disabled flags come in as props,
 * and each user action goes out through a callback. The parent has to answer with new props before
 * the display changes. View mode leaves out the buttons for adding and removing.
 */
import { localize } from '@tovu/i18n';
import { memo, type ReactNode } from 'react';
import { isMobile } from '../../core/dom/domUtils';
import { joinClassNames } from '../../core/react/classNames';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { StyledButton } from '../buttons/StyledButton';
import { CompactFontIconButtonsOn } from '../density/Density';
import { RealTimeSearchInput } from '../formControls/search/RealTimeSearchInput';
import type { ItemId, Items } from './availableItems';
import { ItemsMessages, ItemsTable } from './ItemsTable';
import '../layout/FlexGrid.css';
import './texts';

/**
 * The component is wrapped in `memo`, which compares props by identity. A changed list or
 * selection must therefore be a new array, because one changed in place wouldn't cause a render.
 * Callbacks with a stable identity save renders.
 */
export interface AvailableCurrentMultiSelectProps {
  /**
   * Also passed to both tables. In this mode the plus and delete icons of the header give way to
   * one text button.
   */
  isViewMode?: boolean;
  messages?: ReactNode;
  /** Only the items that the search has found, as in `currentItems`. */
  availableItems: Items;
  /**
   * Rendered as given: nothing is filtered here, so the parent applies the search to both lists
   * before passing them.
   */
  currentItems: Items;
  /**
   * The two selections are independent, each with its own callback.
   */
  selectedAvailableItemsIds: readonly ItemId[];
  selectedCurrentItemsIds: readonly ItemId[];
  availableColumnLabel: string;
  currentColumnLabel: string;
  /**
   * Shown if `isMobile()` is true during rendering; otherwise `availableCurrentSearchPlaceholder`
   * is shown.
   */
  currentSearchPlaceholder?: string;
  availableCurrentSearchPlaceholder?: string;
  /**
   * Not derived from the selection: with nothing selected, the button stays enabled unless the
   * parent sets this.
   */
  isAddButtonDisable?: boolean;
  /**
   * Applies to both the delete icon in the header and the button below the current items.
   */
  isRemoveButtonDisable?: boolean;
  /**
   * Goes to the search field and to both tables, so they always get the same text.
   */
  searchValue: string;
  /**
   * Used in view mode only, as the label of the button that calls `onShowAvailableItemsPopup`.
   */
  viewRemainingItemsButtonLabel?: string;
  classNames?: string;
  onSearchValueChange: (text: string) => void;
  onAvailableItemsRowSelectionChange: (ids: ItemId[]) => void;
  onCurrentItemsRowSelectionChange: (ids: ItemId[]) => void;
  /**
   * Gets no ids, so the parent acts on the selection that it holds itself.
   */
  onAddButtonClick: () => void;
  onRemoveButtonClick: () => void;
  /**
   * Called by the plus icon while editing and by the text button in view mode, so the popup has to
   * suit both.
   */
  onShowAvailableItemsPopup: () => void;
}

/** The available and the current items, side by side. On phones, a button leads to the available ones. */
export const AvailableCurrentMultiSelect = memo(function AvailableCurrentMultiSelect({
  isViewMode = false,
  searchValue,
  ...props
}: AvailableCurrentMultiSelectProps) {
  // Props that both tables share. Each table adds its own label, items, selection and callback.
  const table = { isViewMode, searchValue, tableClasses: 'mb-3 div-table-no-padding' };
  // The panel of available items is marked `only-desktop` and the header's buttons `only-mobile`,
  // while the panel of current items has neither class. A change to removing has to cover both
  // places that offer it.
  return (
    <div className={joinClassNames('l-items-selection m-popup-padding', props.classNames)}>
      <div className="l-items-selection__header">
        <ItemsMessages messages={props.messages} />
        <div className="mb-1">
          <RealTimeSearchInput
            modifiers="m-no-max-width"
            value={searchValue}
            placeholder={
              isMobile() ? props.currentSearchPlaceholder : props.availableCurrentSearchPlaceholder
            }
            onSearch={props.onSearchValueChange}
          />
        </div>
        <div className="only-mobile">
          <div className="c-flex m-right-top m-h-space-5">
            {isViewMode ? (
              <Button
                noPresetStyles
                buttonClasses="btn-meta low m-right-offset"
                label={props.viewRemainingItemsButtonLabel}
                onClick={props.onShowAvailableItemsPopup}
              />
            ) : (
              <CompactFontIconButtonsOn>
                <IconButton
                  iconName="icon-plus"
                  modifiers="m-small-icon"
                  ariaLabel={localize('actions.add')}
                  onClick={props.onShowAvailableItemsPopup}
                />
                <span className="m-separator" />
                <IconButton
                  iconName="icon-delete"
                  ariaLabel={localize('core.remove')}
                  isDisabled={props.isRemoveButtonDisable}
                  onClick={props.onRemoveButtonClick}
                />
              </CompactFontIconButtonsOn>
            )}
          </div>
        </div>
      </div>
      <div className="l-items-selection__body">
        <div className="l-items-selection__panel only-desktop">
          <ItemsTable
            {...table}
            label={props.availableColumnLabel}
            items={props.availableItems}
            selectedIds={props.selectedAvailableItemsIds}
            onSelectionChange={props.onAvailableItemsRowSelectionChange}
          />
          {!isViewMode && (
            <div className="l-items-selection__content-footer">
              <StyledButton
                primary
                label={localize('actions.add')}
                disabled={props.isAddButtonDisable}
                onClick={props.onAddButtonClick}
              />
            </div>
          )}
        </div>
        <div className="l-items-selection__panel">
          <ItemsTable
            {...table}
            label={props.currentColumnLabel}
            items={props.currentItems}
            selectedIds={props.selectedCurrentItemsIds}
            onSelectionChange={props.onCurrentItemsRowSelectionChange}
          />
          {!isViewMode && (
            <div className="l-items-selection__content-footer only-desktop">
              <StyledButton
                primary
                label={localize('core.remove')}
                disabled={props.isRemoveButtonDisable}
                onClick={props.onRemoveButtonClick}
              />
            </div>
          )}
        </div>
      </div>
    </div>
  );
});
