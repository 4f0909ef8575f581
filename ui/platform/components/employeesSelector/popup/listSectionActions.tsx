/*
 * Chooses the footer buttons that fit the open section and connects them to the draft. Browse
 * sections offer adding the ticked rows; the summary offers saving the selection as a list and
 * clearing it. The empty catch handlers only keep rejections from going unhandled, as
 * DraftMessages renders failures from the draft's state.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../buttons/StyledButton';
import { ViewPopupService } from '../../popups/ViewPopupService';
import { SelectorCountersUtils } from '../SelectorCountersUtils';
import { SaveListPopup } from './SaveListPopup';
import { browseSections, isBrowseSection, type SelectorSection } from './sections/browseSections';
import { askToSaveAsEmployees } from './selection/confirmations';
import type { SelectionDraft, WorkingSelection } from './selection/SelectionDraft';
import './texts';

interface SectionActions {
  section: SelectorSection;
  draft: SelectionDraft;
  selection?: WorkingSelection;
  isBusy: boolean;
  hasTicks: boolean;
  /** Called with a message after a list of employees was saved. */
  onSaved: (message: string) => void;
}

/** The buttons that the popup's footer shows for the section that is open. */
export function listSectionActions({
  section,
  draft,
  selection,
  isBusy,
  hasTicks,
  onSaved,
}: SectionActions) {
  // The section's entity type tells the draft what kind of rows the ticks stand for.
  if (isBrowseSection(section)) {
    return [
      <StyledButton
        key="select"
        label={localize('core.employeesSelectorSelect')}
        disabled={!hasTicks}
        aria-busy={isBusy}
        onClick={() => draft.addTicked(browseSections[section].entityType).catch(() => {})}
      />,
    ];
  }
  // The filter section has no buttons here, and the summary has none until a selection has loaded.
  if (section !== 'SELECTION_SUMMARY' || !selection) return [];
  return [
    <StyledButton
      key="save"
      label={localize('core.employeesSelectorSaveListAs')}
      aria-busy={isBusy}
      onClick={() => saveAsList(selection, onSaved)}
    />,
    <StyledButton
      key="clear"
      label={localize('core.employeesSelectorClearSelections')}
      aria-busy={isBusy}
      onClick={() => draft.clear().catch(() => {})}
    />,
  ];
}

/**
 * A selection of single employees, say 5 visible and no groups, goes straight to the name popup.
 * With 1 group or a configured filter, the user has to confirm first, and declining ends here
 * without opening anything.
 */
async function saveAsList({ id, counters }: WorkingSelection, onSaved: SectionActions['onSaved']) {
  const isSimple = !SelectorCountersUtils.isNeededToExpand(counters);
  if (!isSimple && !(await askToSaveAsEmployees(counters, true))) return;
  ViewPopupService.showPopup({
    id: 'save-list-popup',
    componentElement: <SaveListPopup selectionId={id} onSuccessSaveList={onSaved} />,
  });
}
