/*
 * Lists the columns that can be added, with a search field above them and a button that adds the
 * ticked ones. Ticks and the applied filter belong to the caller: they leave through the callbacks
 * and return as `available` and `filter`. Just the typed text is held here, so it starts empty
 * each time the popup is mounted.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { ELLIPSIS } from '../../../core/text/punctuation';
import { AvailableColumns } from './AvailableColumns';
import type { Items } from './columnEditorItems';
import type { ColumnEditor } from './useColumnEditor';
import './columnSettingsEditor.css';
import './texts';

interface MobileAddColumnsPopupProps
  extends Pick<ColumnEditor, 'onChangeAvailableFilter' | 'onSelectAvailable' | 'isCompactView'>,
    ShownInPopup {
  /**
   * The whole list, not yet narrowed by `filter`.
   */
  available: Items;
  filter?: string;
  /**
   * Receives the items themselves, still ticked. They keep their ticks in the report's list, where
   * the user can move them right away.
   */
  onAdd: (added: Items) => void;
}

/** The popup on phones in which the user adds columns to the report. */
export function MobileAddColumnsPopup({
  available,
  filter,
  isCompactView,
  onChangeAvailableFilter,
  onSelectAvailable,
  onAdd,
  close,
}: MobileAddColumnsPopupProps) {
  const [searchValue, setSearchValue] = useState('');
  // Reads the whole list, yet adds no column that the search hides, because a filter change
  // unticks hidden columns. If A and B are ticked and a search finds just A, then B loses its tick
  // and the button adds A alone.
  const ticked = available.filter(({ selected }) => selected);
  // In contrast to the desktop layout, `AvailableColumns` gets no `onAdd` here, since the button
  // in the footer does the adding.
  return (
    <PopupWrapper isMaxHeight isDynamicFooterSupported={false} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('reports.addColumns')} />
      <PopupWrapper.Body>
        <div className="edit-column-settings-popup">
          <div className="report-column-settings-editor">
            <div className="filter-area">
              <RealTimeSearchInput
                value={searchValue}
                placeholder={`${localize('core.search')}${ELLIPSIS}`}
                modifiers="m-no-max-width"
                onChange={setSearchValue}
                onSearch={onChangeAvailableFilter}
              />
            </div>
            <div className="columns-container">
              <AvailableColumns
                items={available}
                filter={filter}
                isCompactView={isCompactView}
                onSelect={onSelectAvailable}
              />
            </div>
          </div>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          primary
          label={localize('actions.add')}
          disabled={!ticked.length}
          trackingId="eeb57866-cda7-4cd8-8082-938bf02d7809"
          onClick={() => {
            // Closing first doesn't affect what is added: `ticked` was computed during the render
            // and stays the same array in this handler.
            close?.();
            onAdd(ticked);
          }}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
