/*
 * Shows a popup with two tabs, one for the cost centers that a saved list lacks and one for those
 * it holds, and lets the user move ticked rows between them. `useListEditor` owns the name, the
 * active tab, the ticked rows and the members, and this component draws them and forwards the
 * user's actions. The footer has two separate paths: one button applies the ticked rows at once
 * and leaves the popup open, the other saves what is pending and closes. Closing by any way that
 * calls `componentClose` first passes the leave guard and then refreshes the caller's lists.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../../components/buttons/StyledButton';
import { FormControl } from '../../../../../components/formControls/control/FormControl';
import { TextInputControl } from '../../../../../components/formControls/inputs/TextInputControl';
import { LayoutColumns } from '../../../../../components/layout/LayoutColumns';
import { LookupReportOnDemand } from '../../../../../components/lookupsReportBased/LookupReportOnDemand';
import { InlineMessages } from '../../../../../components/messages/InlineMessages';
import { Modal } from '../../../../../components/modals/Modal';
import { POPUP_WIDTH, PopupWrapper } from '../../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../../components/popups/ViewPopupService';
import { Toggle2 } from '../../../../../components/selection/Toggle2';
import { Tab, TabsSet } from '../../../../../components/tabs/TabsSet';
import { buildMessage } from '../../../../../core/text/messages';
import { LeaveGuard } from '../../../../../core/unsavedChanges/LeaveGuard';
import { InlineCostCenterTree } from '../tree/InlineCostCenterTree';
import { hasLimit } from '../tree/treeSelection';
import { type EditedList, LIST_ACTION, LIST_TYPE, useListEditor } from './useListEditor';
import './CostCenterEditListPopup2.css';
import '../texts';

/**
 * The inherited fields are gathered into `list` and go to the editor as they are.
 */
export interface CostCenterEditListPopup2Props extends EditedList {
  canEdit?: boolean;
  /** Called when the popup closes, since the user may have changed the list of cost centers. */
  onRefreshList?: () => void;
}

/**
 * The active tab picks the report, so each tab needs an entry here.
 */
const REPORTS = {
  [LIST_TYPE.AVAILABLE]: '/company/selectors/ObjectList_NotInList_CostCenter',
  [LIST_TYPE.SELECTED]: '/company/selectors/ObjectList_InList_CostCenter',
};
const TRACKING_IDS = {
  CLOSE: 'e6bb23a7-9346-4645-81ca-6b83101da550',
  ADD: '9cfd6036-e8d2-4b15-91aa-74b083fff251',
  REMOVE: 'cea1aa6b-c7b0-4241-9b21-3d28ac4a0d77',
};

/** Adds cost centers to a saved list, removes them, and renames the list. */
export function CostCenterEditListPopup2({
  canEdit = false,
  onRefreshList,
  close,
  ref,
  ...list
}: CostCenterEditListPopup2Props &
  ShownInPopup & { ref?: Ref<{ componentClose(): Promise<void> }> }) {
  const editor = useListEditor(list);
  const { name, activeTab, rows, members, limit, isRenamed } = editor;
  const [isSubtreeMode, setIsSubtreeMode] = useState(false);
  // A ref rather than state, because `componentClose` may run right after the save, before another
  // render could show it a new value.
  const isSaved = useRef(false);
  useImperativeHandle(ref, () => ({
    async componentClose() {
      // Only a new name that wasn't saved counts as a change here. The refresh below waits for the
      // guard, so it isn't reached if the guard rejects.
      await LeaveGuard.leavePopup({ isDirty: isRenamed && !isSaved.current });
      onRefreshList?.();
    },
  }));

  // The tab also gives the ticked rows their meaning: they are to be added on this one, and to be
  // removed on the other.
  const isAvailable = activeTab === LIST_TYPE.AVAILABLE;
  // "Save" also adds the cost centers that are selected but not added yet, as users expect.
  const added = canEdit && isAvailable && !editor.isSaving ? rows : [];
  // Decides both the label of the closing button and whether it saves. Three rows ticked under
  // "available" count as a change, but three ticked among the members don't: closing won't remove
  // them.
  const hasChanges = isRenamed || added.length > 0;
  const saveAndClose = async () => {
    if (hasChanges) {
      // A blank name is never saved, and the popup stays open so that it can be filled in.
      if (!name.trim()) return;
      const endProgress = Modal.progress({ id: 'MODAL_ID', title: localize('core.processing') });
      try {
        await editor.save(added);
      } catch (error) {
        // After a failed save the popup stays open with the user's input. The `finally` block
        // still ends the progress display, despite the `return`.
        console.error(error);
        return;
      } finally {
        endProgress();
      }
      // Must come before `close`, or the guard would still take the new name for an unsaved
      // change.
      isSaved.current = true;
    }
    close?.();
  };

  // Both tabs use this one element. The key changes with the tab, so React mounts a new report
  // instead of reusing one that was loaded for the other address.
  const report = (
    <LookupReportOnDemand
      key={activeTab}
      reportURI={REPORTS[activeTab]}
      reportParams={{ ccTreeIndex: list.ccIndex, ListId: list.listId }}
      isMultiSelect
      reportRowSelectionSettings={{ rowKeyType: 'number' }}
      selectedRows={rows.map(({ value, name: label = '' }) => ({ value, name: label }))}
      onChangeSelectedRows={editor.setRows}
      reportContextRef={editor.report}
    />
  );
  // Tells the user that the selection has reached its limit. With a limit of 500, it is true from
  // 500 rows on and false at 499. It applies just to the tree, where one step can select a whole
  // branch.
  const isFull = isSubtreeMode && hasLimit(limit) && rows.length >= limit;
  return (
    <PopupWrapper width={POPUP_WIDTH.WIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header
        title={localize(canEdit ? 'core.EditList' : 'core.ViewList', { listName: name })}
      />
      <PopupWrapper.Body>
        <TabsSet
          modifiers="m-full-area"
          selectedTab={activeTab}
          canTabChange={name.trim() !== ''}
          onChange={(id) =>
            editor.chooseTab(id === LIST_TYPE.SELECTED ? LIST_TYPE.SELECTED : LIST_TYPE.AVAILABLE)
          }
        >
          <Tab
            id={LIST_TYPE.AVAILABLE}
            label={localize('core.available')}
            trackingId="21b095d0-cac2-4692-8d9f-3b05b9b50eb4"
          >
            <div className="c-cost-center-popup2-view">
              {User.isToggleEnabled('COST_CENTER_MULTI_ROOT_SELECTION_ENABLED') && (
                <Toggle2
                  label={localize('core.enableMultipleSubtreeSelection')}
                  labelPos="right"
                  checked={isSubtreeMode}
                  onChange={(isOn) => {
                    setIsSubtreeMode(isOn);
                    // The report and the tree share the same rows, so a switch between them starts
                    // with nothing ticked.
                    editor.setRows([]);
                  }}
                />
              )}
              {isFull && (
                <InlineMessages>
                  <InlineMessages.Info>
                    {localize('core.maxCostCentersSelected', [limit])}.{' '}
                    {localize('core.pleaseAddMoreManually')}.
                  </InlineMessages.Info>
                </InlineMessages>
              )}
              {isSubtreeMode ? (
                <InlineCostCenterTree
                  ccIndex={list.ccIndex}
                  selectedRows={rows}
                  onSelectedRowChange={editor.setRows}
                  selectedCostCenterIds={members}
                  selectionLimit={limit}
                />
              ) : (
                report
              )}
            </div>
          </Tab>
          <Tab
            id={LIST_TYPE.SELECTED}
            label={buildMessage(localize('core.employeesSelectorSelected'), members.size)}
            trackingId="a910af62-cafd-4799-adf3-34d9e80e5bd2"
          >
            <div className="c-cost-center-popup2-view">
              <FormControl displayErrors>
                <LayoutColumns isForm layout={1}>
                  <TextInputControl
                    name="listName"
                    label={localize('core.name')}
                    value={name}
                    isReadOnly={!canEdit}
                    required
                    onChange={editor.setName}
                  />
                </LayoutColumns>
              </FormControl>
              {report}
            </div>
          </Tab>
        </TabsSet>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize(hasChanges ? 'core.saveAndClose' : 'actions.close')}
          trackingId={TRACKING_IDS.CLOSE}
          onClick={saveAndClose}
        />
        <StyledButton
          label={localize(isAvailable ? 'core.addToList' : 'core.removeFromList')}
          primary
          disabled={!canEdit || !rows.length}
          aria-busy={editor.isSaving}
          trackingId={isAvailable ? TRACKING_IDS.ADD : TRACKING_IDS.REMOVE}
          onClick={() => editor.change(isAvailable ? LIST_ACTION.ADD : LIST_ACTION.REMOVE)}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
