import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { isRefusal } from '../../../core/http/isRefusal';
import { useEffectOnce, useObservableValue } from '../../../core/react/hooks/commonHooks';
import { useFocusAfterWork } from '../../../core/react/hooks/useFocusAfterWork';
import { Device } from '../../../core/shell/Device';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import type { EmployeeSelection, Id } from '../../../services/selectorLists/selectorTypes';
import { StyledButton } from '../../buttons/StyledButton';
import { Spinner } from '../../display/Spinner';
import { ActionsPopover } from '../../popovers/menus/ActionsPopover';
import { POPUP_WIDTH, PopupWrapper } from '../../popups/PopupWrapper';
import type { ShownInPopup } from '../../popups/ViewPopupService';
import { EMPLOYEE_SELECTION_TYPES } from '../employeeSelectionTypes';
import { DraftMessages } from './DraftMessages';
import { listSectionActions } from './listSectionActions';
import { openSavedList } from './openSavedList';
import { SelectorTabs } from './SelectorTabs';
import {
  browseSections,
  type EmployeesScope,
  isBrowseSection,
  type SelectorSection,
} from './sections/browseSections';
import { isStuck, SelectionDraft, type SelectionOrigin } from './selection/SelectionDraft';
import './EmployeeLookupPopup.css';
import './texts';

export interface EmployeeLookupPopupProps extends EmployeesScope {
  selection?: SelectionOrigin;
  /** What the selected employees are used for: one of `EMPLOYEE_SELECTION_TYPES`, or null. */
  selectionType?: string | null;
  /** Whether a filter is replaced with the employees that it finds, for pages that can't use filters. */
  isExpandFilterBeforeApply?: boolean;
  accountsSelectionOnly?: boolean;
  canShareServiceAccounts?: boolean;
  canShareOAuthAccounts?: boolean;
  /** The saved list of employees that the user edits in the popup. */
  savedList?: { id?: Id; name?: string };
  /**
   * Called with the selection, or with nothing after it was saved in `savedList`. The popup stays open until
   * the returned promise resolves. If the promise rejects, `onSave` has to tell the user why.
   */
  onSave?: (selection?: EmployeeSelection) => unknown;
  /** Called if saving got no response, so that the list may have been saved or not. */
  onUnanswered?: () => void;
}

/** Lets the user select employees one by one, or by groups, saved lists and a filter. */
export function EmployeeLookupPopup({
  selection: origin,
  selectionType = EMPLOYEE_SELECTION_TYPES.REPORT_SETTINGS,
  availableAccountsEin,
  isPrimaryAccountOnly,
  isExpandFilterBeforeApply,
  accountsSelectionOnly,
  canShareServiceAccounts,
  canShareOAuthAccounts,
  savedList,
  onSave,
  onUnanswered,
  close,
  ref,
}: EmployeeLookupPopupProps & ShownInPopup & { ref?: Ref<{ componentClose(): unknown }> }) {
  const [draft] = useState(() => new SelectionDraft(origin, selectionType));
  const state = useObservableValue(draft.state);
  const { selection, running, ticked, failure } = state;
  const listId = savedList?.id;
  const [section, setSection] = useState<SelectorSection>(
    listId === undefined ? 'ACCOUNTS' : 'SELECTION_SUMMARY',
  );
  const [success, setSuccess] = useState<string>();
  const [isFinishing, setIsFinishing] = useState(false);
  const isBusy = running > 0 || isFinishing;
  const isDone = useRef(false);
  const content = useFocusAfterWork<HTMLDivElement>(isBusy);
  useEffectOnce(() => void draft.load().catch(() => {}));
  useImperativeHandle(ref, () => ({
    componentClose: () => {
      const isChanged = draft.isChanged || draft.state.get().ticked.length > 0;
      draft.leaving = LeaveGuard.leavePopup({ isDirty: isChanged && !isDone.current });
      return draft.leaving;
    },
  }));

  const available: SelectorSection[] = [
    'ACCOUNTS',
    ...(accountsSelectionOnly ? [] : (['LISTS', 'GROUPS', 'PROFILES', 'ADVANCED_FILTER'] as const)),
    ...(canShareServiceAccounts ? (['SERVICE_ACCOUNTS'] as const) : []),
    ...(canShareOAuthAccounts ? (['OAUTH_ACCOUNTS'] as const) : []),
  ];
  const entityType = isBrowseSection(section) ? browseSections[section].entityType : undefined;
  const openSection = (next: SelectorSection) => {
    draft.tick([]);
    setSection(next);
  };

  const leave = () => {
    isDone.current = true;
    close?.();
  };
  /** Runs a footer button's task, and closes the popup if it returns true. Until then, it is locked. */
  const finish = async (task: () => Promise<boolean>) => {
    setIsFinishing(true);
    try {
      if (await task()) leave();
    } catch (error) {
      console.error(error);
    }
    setIsFinishing(false);
  };
  const apply = () =>
    finish(async () => {
      const record = await draft.apply({
        ticked: entityType,
        isFilterExpanded: isExpandFilterBeforeApply,
      });
      if (record) await onSave?.(record);
      return record !== undefined;
    });
  const saveInList = (id: Id) =>
    finish(async () => {
      try {
        const isSaved = await draft.saveInList(id, { ticked: entityType });
        if (isSaved) onSave?.();
        return isSaved;
      } catch (error) {
        if (!isRefusal(error)) onUnanswered?.();
        throw error;
      }
    });
  // Shows busy buttons only once the selection has loaded. Until then, a spinner is shown anyway.
  const areButtonsBusy = isBusy && selection !== undefined;
  const actions = listSectionActions({
    section,
    draft,
    selection,
    isBusy: areButtonsBusy,
    hasTicks: ticked.length > 0,
    onSaved: setSuccess,
  });
  return (
    <PopupWrapper width={POPUP_WIDTH.XXWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header
        title={localize(
          savedList?.name ? 'core.viewEditSavedList' : 'core.browseAndSelectEmployees',
        )}
        subTitle={savedList?.name}
      />
      <PopupWrapper.Body>
        <div className="c-employee-lookup" ref={content}>
          <DraftMessages
            draft={draft}
            success={success}
            onDismissSuccess={() => setSuccess(undefined)}
          />
          {!selection && !failure && <Spinner />}
          {selection && (
            <SelectorTabs
              draft={draft}
              selection={selection}
              section={section}
              available={available}
              isBusy={isBusy}
              scope={{ availableAccountsEin, isPrimaryAccountOnly }}
              isLocked={isStuck(state) || isFinishing}
              onOpen={openSection}
              onEditList={(list) =>
                openSavedList({ Popup: EmployeeLookupPopup, list, draft, onSaved: setSuccess })
              }
            />
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={leave} />
        {!isStuck(state) && (
          <>
            {!Device.mobile && actions}
            <StyledButton
              primary
              label={localize(listId === undefined ? 'core.apply' : 'actions.save')}
              disabled={!selection}
              aria-busy={areButtonsBusy}
              onClick={() => (listId === undefined ? apply() : saveInList(listId))}
            />
            {Device.mobile && (
              <ActionsPopover iconName="icon-more-actions" ariaLabel={localize('core.actions')}>
                {actions}
              </ActionsPopover>
            )}
          </>
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
