import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import type { SelectorCounters } from '../../../../services/selectorLists/selectorTypes';
import { Modal } from '../../../modals/Modal';
import '../texts';

/** Parts of a selection that can be replaced with the employees in them. */
export type ExpandableType = 'groups' | 'profiles' | 'lists' | 'filter';

interface Question {
  title: string;
  message: string;
  question: string;
}

/** Lists the parts of a selection whose employees can change by themselves, such as groups. */
export function getEntitiesTypesLabel(counters: SelectorCounters) {
  return [
    counters.visible_saved_lists > 0 && localize('core.selectorTypeSavedLists'),
    counters.visible_groups > 0 && localize('core.selectorTypeGroups'),
    counters.visible_profiles > 0 && localize('core.selectorTypeProfiles'),
    counters.advanced_filter_configured && localize('core.selectorTypeAdvancedFilter'),
  ]
    .filter(Boolean)
    .join(', ');
}

const ENTITY_NAMES: Record<ExpandableType, string> = {
  groups: 'core.allGroups',
  lists: 'core.allSavedLists',
  profiles: 'core.allProfiles',
  filter: 'core.employeesSelectorAdvancedFilter',
};

/** Asks before groups or the like in a selection are replaced with the employees in them. */
export const askToExpand = (type: ExpandableType) =>
  ask({
    title: localize('core.employeesSelectorListAsEmployees'),
    message: buildMessage(
      localize('core.employeesSelectorExpandEntitiesMessage'),
      localize(ENTITY_NAMES[type]),
    ),
    question: localize('core.employeesSelectorExpandEntitiesConfirmation'),
  });

const describeParts = (counters: SelectorCounters) =>
  buildMessage(
    localize('core.employeesSelectorExpandAllMessage'),
    getEntitiesTypesLabel(counters) || localize('core.serviceAccounts'),
  );

export const askToApplyAsEmployees = (counters: SelectorCounters, isFilterOnly: boolean) =>
  ask({
    title: localize('core.employeesSelectorApplySelections'),
    message: isFilterOnly
      ? localize('core.employeesSelectorExpandFilterMessage')
      : describeParts(counters),
    question: localize('core.employeesSelectorExpandAllConfirmation'),
  });

export const askToSaveAsEmployees = (counters: SelectorCounters, isNew: boolean) =>
  ask({
    title: localize(isNew ? 'core.saveListConfirmationTitle' : 'core.editListConfirmationTitle'),
    message: describeParts(counters),
    question: localize(
      isNew
        ? 'core.employeesSelectorSaveListConfirmation'
        : 'core.employeesSelectorEditListConfirmation',
    ),
  });

const ask = ({ title, message, question }: Question) =>
  new Promise<boolean>((resolve) =>
    Modal.cancel({
      id: 'employees_selector_question',
      title,
      content: (
        <>
          <p>{message}</p>
          <p>{question}</p>
        </>
      ),
      // If the user closes the dialog with Escape, `button` is missing, which means "no".
      onClose: (button) => resolve(button?.primary === true),
    }),
  );
