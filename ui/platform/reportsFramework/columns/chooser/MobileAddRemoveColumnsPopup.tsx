/*
 * Shows the report's columns in the editor frame, and opens a second popup to add further ones.
 * Both work on the same `editor`, so an added column leaves one list and appears in the other
 * without any exchange between the popups. The applied filters are in `state`, one for each list,
 * while the text typed for the report's columns is held here. Code that clears an applied filter
 * therefore has to clear the typed text as well.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { ELLIPSIS } from '../../../core/text/punctuation';
import { ColumnEditorFrame } from './ColumnEditorFrame';
import type { Items } from './columnEditorItems';
import { MobileAddColumnsPopup } from './MobileAddColumnsPopup';
import { SelectedColumns } from './SelectedColumns';
import type { ColumnEditor } from './useColumnEditor';
import './texts';

const TRACKING_IDS = {
  cancel: '39840dc0-903f-499c-b1a1-6429ec3a3d7b',
  apply: '0825b9d3-28dd-4f58-9b92-d540653a61e8',
};

/** The columns editor on phones: the columns of the report. Another popup adds further columns. */
export function MobileAddRemoveColumnsPopup(editor: ColumnEditor) {
  const { state } = editor;
  // Reaches `state.selectedFilter` through `onSearch`. The popup for adding columns has its own
  // typed text.
  const [searchValue, setSearchValue] = useState('');
  const [isAdding, setIsAdding] = useState(false);
  const openAdding = useEvent(() => setIsAdding(true));
  // Also resets the applied filter of the available columns. It lives in the editor's state and
  // outlasts the popup, so a search for "date" would otherwise still narrow the list when the
  // popup opens again.
  const closeAdding = () => {
    setIsAdding(false);
    editor.onChangeAvailableFilter('');
  };
  // Adding clears both applied filters in the state, so the report's list shows all its columns
  // again. The search field has to be emptied too, or it would show a text that no longer filters
  // anything.
  const add = (added: Items) => {
    setSearchValue('');
    editor.onAdd(added);
  };
  const remove = useEvent(async (removed: Items) => {
    // Keeps the search text if the removal didn't take place, because the filter still applies
    // then.
    if (await editor.onRemove(removed)) setSearchValue('');
  });
  // The second popup is a sibling of the frame, not part of its content. Until there is a state,
  // the frame has no lists in it, and the other popup would get an empty array.
  return (
    <>
      <ColumnEditorFrame
        editor={editor}
        trackingIds={TRACKING_IDS}
        lastAction={
          editor.showCustomSettings && (
            <ActionsPopover iconName="icon-more-actions" ariaLabel={localize('core.moreActions')}>
              <StyledButton
                noPresetStyles
                label={localize('reports.manageCustomColumns')}
                trackingId="4f9148ab-84e9-41f3-b1c0-7a645baf54ea"
                onClick={() => editor.onOpenCustomColumns()}
              />
            </ActionsPopover>
          )
        }
      >
        {state && (
          <>
            <div className="filter-area">
              <RealTimeSearchInput
                value={searchValue}
                placeholder={`${localize('core.search')}${ELLIPSIS}`}
                modifiers="m-no-max-width"
                onChange={setSearchValue}
                onSearch={editor.onChangeSelectedFilter}
              />
            </div>
            <div className="columns-container m-mobile">
              <SelectedColumns
                {...editor.selectedList}
                onRemove={remove}
                onOpenAddColumnsPopup={openAdding}
              />
            </div>
          </>
        )}
      </ColumnEditorFrame>
      <PopupPortal
        id="reportsFramework-mobileAddColumnsPopup"
        isOpened={isAdding}
        onClose={closeAdding}
      >
        <MobileAddColumnsPopup
          available={state?.available ?? []}
          filter={state?.availableFilter}
          isCompactView={editor.isCompactView}
          onChangeAvailableFilter={editor.onChangeAvailableFilter}
          onSelectAvailable={editor.onSelectAvailable}
          onAdd={add}
        />
      </PopupPortal>
    </>
  );
}
