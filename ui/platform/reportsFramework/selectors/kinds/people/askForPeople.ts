/*
 * Requests the names and numbers that the parameters of a people selector lack. The pill asks for
 * a short text through `nameAccount` or `nameSelection`. The field needs a full selection:
 * `selectAccounts` makes one from account ids, and `completeSelection` adds counters and a title
 * to a saved one. Failures are passed on to the caller.
 */
import { EMPLOYEE_SELECTION_TYPES } from '../../../../components/employeesSelector/employeeSelectionTypes';
import { SelectionTitleBuilder } from '../../../../components/employeesSelector/popup/selection/SelectionTitleBuilder';
import { getEmployeeDisplayName } from '../../../../core/text/messages';
import { EXPLAINED_IN_PLACE } from '../../../../services/DataService';
import { QuickLinksService } from '../../../../services/quickLinks/QuickLinksService';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import { SavedEmployeeListService } from '../../../../services/selectorLists/SavedEmployeeListService';
import type {
  EmployeeSelection,
  SelectorCounters,
} from '../../../../services/selectorLists/selectorTypes';
import { getCountLabel, nameNobody } from './accountLists';

export async function nameAccount(id: string) {
  const { display_name, ein } = await QuickLinksService.getAccount(id, EXPLAINED_IN_PLACE);
  return getEmployeeDisplayName({ fullName: display_name, ein });
}

/** The name of the only employee in a selection, or else the number of employees. */
export async function nameSelection(selection: EmployeeSelection, listName: string) {
  // Counters that came with the selection save a request.
  const counters = selection.counters ?? (await loadCounters(selection));
  if (isOnePerson(counters)) {
    const { id: selectionId } = selection;
    const { employees } = await quietSelectorLists.employees.included.getFirst({ selectionId });
    const person = employees?.[0] as Parameters<typeof toName>[0] | undefined;
    // If no name comes back, the text falls back to the count.
    if (person?.display_name) return toName(person);
  }
  return getCountLabel(listName, counters.visible);
}

const toName = ({ display_name, ein }: { display_name?: string; ein?: string | null }) =>
  getEmployeeDisplayName({ fullName: display_name, ein });

/**
 * One employee who was selected through a group, a profile or an advanced filter doesn't count as
 * one person. The text is then a number, not a name.
 */
const isOnePerson = (counters: SelectorCounters) =>
  counters.total === 1 &&
  !counters.visible_groups &&
  !counters.visible_profiles &&
  !counters.advanced_filter_configured;

const loadCounters = async ({ id }: EmployeeSelection) =>
  (await SavedEmployeeListService.getCounters(id)).counters;

/** Adds to a view's selected employees how many they are now, and a text such as "Employees (12)". */
export async function completeSelection(selection: EmployeeSelection): Promise<EmployeeSelection> {
  // Counters mark a selection as complete, so one from `selectAccounts` passes through without a
  // request.
  if (selection.counters) return selection;
  return withName({ ...selection, counters: await loadCounters(selection) });
}

/**
 * Needs the counters to be loaded already. An empty title is replaced, as the field would
 * otherwise have no name for the selection.
 */
async function withName(selection: EmployeeSelection & { counters: SelectorCounters }) {
  const name = await SelectionTitleBuilder.getTitleForSelection(selection);
  return { ...selection, display_name: name || nameNobody() };
}

/** Selections by the ids of their employees. Cached, as each new one creates two lists on the service. */
const presets = new Map<string, Promise<EmployeeSelection>>();

/**
 * Stores the promise before it settles, so simultaneous calls share one creation. The key is the
 * exact text: '21,22' and '22,21' make separate selections.
 */
export function selectAccounts(accounts: string) {
  const known = presets.get(accounts);
  if (known) return known;
  const made = makeSelection(accounts);
  presets.set(accounts, made);
  // Removes a failure so that the next call tries again. The caller still gets the rejection,
  // because `made` itself is returned.
  made.catch(() => presets.delete(accounts));
  return made;
}

async function makeSelection(accounts: string) {
  // The copy needs the id of the created list, so the two requests run in turn. Only the copy is
  // used afterwards.
  const { id } = await quietSelectorLists.create(
    EMPLOYEE_SELECTION_TYPES.REPORT_SELECTOR,
    accounts,
  );
  return withName(await quietSelectorLists.copy(id));
}
