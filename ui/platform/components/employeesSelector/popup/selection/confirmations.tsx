import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import type { SelectorCounters } from '../../../../services/selectorLists/selectorTypes';
import { Modal } from '../../../modals/Modal';
import '../texts';

/** What employees can take the place of. */
export type ExpandableType = 'groups' | 'profiles' | 'lists' | 'filter';

interface Question {
  title: string;
  message: string;
  question: string;
}

/** The parts of a selection that change by themselves. */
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

/** Before the employees of some entities stand in place of them. */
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
      // Escape is a no, too.
      onClose: (button) => resolve(button?.primary === true),
    }),
  );
