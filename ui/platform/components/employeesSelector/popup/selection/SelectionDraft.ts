import { localize } from '@tovu/i18n';
import { atom } from 'nanostores';
import { createTaskQueue } from '../../../../core/async/createTaskQueue';
import { Complaint } from '../../../../core/http/Complaint';
import { explainFailure } from '../../../../core/http/explainFailure';
import { isRefusal } from '../../../../core/http/isRefusal';
import type { RawServerError } from '../../../../core/http/serverMessages';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import { SavedEmployeeListService } from '../../../../services/selectorLists/SavedEmployeeListService';
import {
  type IncludedRow,
  type SelectedRow,
  SelectionPayloadConverter,
} from '../../../../services/selectorLists/SelectionPayloadConverter';
import { SelectorFilterService } from '../../../../services/selectorLists/SelectorFilterService';
import type {
  EmployeeSelection,
  Id,
  SelectorAnswer,
  SelectorList,
  SelectorRowType,
} from '../../../../services/selectorLists/selectorTypes';
import { SelectorCountersUtils } from '../../SelectorCountersUtils';
import {
  askToApplyAsEmployees,
  askToExpand,
  askToSaveAsEmployees,
  type ExpandableType,
} from './confirmations';
import { SelectionTitleBuilder } from './SelectionTitleBuilder';
import '../texts';

/** Where selecting employees starts: with a selection, account ids joined by commas, or nothing. */
export type SelectionOrigin =
  EmployeeSelection | PromiseLike<EmployeeSelection | null | undefined> | string | null;

export interface WorkingSelection extends SelectorList {
  /** Increases whenever the selection's content may have changed. */
  version: number;
}

interface DraftState {
  /** The copy of the selected employees that the user edits. Missing until the service has made it. */
  selection?: WorkingSelection;
  /** Whether it is unknown who is selected: nothing has loaded yet, or a change got no response. */
  isUnknown: boolean;
  /** The number of tasks, such as changes of the selection, that are running or waiting. */
  running: number;
  /** The reasons why the latest task, such as a change of the selected employees, failed. */
  failure?: readonly string[];
  /** Rows that the user has selected in a list, but not yet added to the selection of employees. */
  ticked: readonly SelectedRow[];
}

const NONE: readonly never[] = [];

/** Whether the user has to load the selection again before anything else. */
export const isStuck = ({ isUnknown, failure }: DraftState) => isUnknown && failure !== undefined;

/**
 * A copy of the selected employees, which the user edits until applying or cancelling the changes. The
 * service stores the copy, and it alone knows the employees in it. The state holds what the latest response
 * said.
 */
export class SelectionDraft {
  readonly state = atom<DraftState>({ isUnknown: true, running: 0, ticked: NONE });
  /** Whether the user would lose changes by closing the popup. */
  isChanged = false;
  /** Set when the popup is closing. Resolves if the user leaves the popup, and rejects if not. */
  leaving?: Promise<unknown>;
  private readonly takeTurn = createTaskQueue();

  constructor(
    private readonly origin: SelectionOrigin | undefined,
    private readonly selectionType: string | null,
  ) {}

  /** Has the service copy the selected employees for editing. If there is a copy, only counts them again. */
  load() {
    return this.work(async () => {
      const { selection } = this.state.get();
      if (selection) await this.recount(selection);
      else this.keep({ ...(await this.copyOrigin()), version: 0 });
    });
  }

  tick(ticked: readonly SelectedRow[]) {
    this.set({ ticked });
  }

  addTicked(type: SelectorRowType) {
    return this.run(() => this.includeTicked(type));
  }

  remove(type: SelectorRowType, rows: readonly IncludedRow[]) {
    const payload = SelectionPayloadConverter.convertRowsToRemovalPayload(type, rows);
    return this.run(() =>
      this.change((selectionId) => quietSelectorLists.excluded.add({ selectionId, payload })),
    );
  }

  /**
   * Without a filter, the request's body is empty, which removes the existing filter. Allowed even if the
   * selection's content is unknown: the filter's editor may have nothing else to offer.
   */
  updateFilter(filter?: object | null) {
    return this.run(
      () => this.change((id) => SelectorFilterService.updateFilter(id, { filter })),
      true,
    );
  }

  /** Replaces the selection's groups, profiles, saved lists or filter with the employees in them. */
  expand(type: ExpandableType) {
    return this.run(async () => {
      if (!(await askToExpand(type))) return;
      this.keep(await this.copyExpanded(type));
      this.isChanged = true;
    });
  }

  clear() {
    return this.run(async () => {
      const empty = await quietSelectorLists.create(this.selectionType);
      this.isChanged = true;
      this.keep({ ...this.getSelection(), mixed_mode: false, ...empty });
    });
  }

  /** Loads the numbers of selected employees and groups again, after other code has changed them. */
  refresh() {
    return this.run(() => this.recount(this.getSelection()), true);
  }

  /** Resolves with the finished selection, or with `undefined` if the user wants to change it first. */
  apply({ ticked, isFilterExpanded }: { ticked?: SelectorRowType; isFilterExpanded?: boolean }) {
    return this.run(async () => {
      if (ticked) await this.includeTicked(ticked);
      if (await this.hasLeft()) return undefined;
      const { mixed_mode, counters } = this.getSelection();
      const isFilterInTheWay = isFilterExpanded && counters.advanced_filter_configured;
      const isSimple = !mixed_mode && !isFilterInTheWay;
      if (!isSimple && !(await askToApplyAsEmployees(counters, !mixed_mode))) return undefined;
      const record = await toRecord(
        isSimple ? this.getSelection() : await this.copyExpanded(mixed_mode ? 'all' : 'filter'),
      );
      return (await this.hasLeft()) ? undefined : record;
    });
  }

  /** Resolves with whether the saved list has the selection's content now. */
  saveInList(listId: Id, { ticked }: { ticked?: SelectorRowType }) {
    return this.run(async () => {
      if (ticked) await this.includeTicked(ticked);
      if (await this.hasLeft()) return false;
      const { id, counters } = this.getSelection();
      const isSimple = !SelectorCountersUtils.isNeededToExpand(counters);
      if (!isSimple && !(await askToSaveAsEmployees(counters, false))) return false;
      await SavedEmployeeListService.edit(id, listId);
      return true;
    });
  }

  /** Runs a task, or drops it if the selection was replaced meanwhile or its content is unknown. */
  private run<Result>(task: () => Promise<Result>, isForUnknown = false) {
    const { id } = this.state.get().selection ?? {};
    return this.work(() => {
      const { selection, isUnknown } = this.state.get();
      if (selection?.id !== id || (isUnknown && !isForUnknown)) throw new Dropped();
      return task();
    });
  }

  /** Runs tasks, such as changes of the selected employees, one after the other. */
  private async work<Result>(task: () => Promise<Result>): Promise<Result> {
    this.set({ running: this.state.get().running + 1 });
    try {
      const result = await this.takeTurn(task);
      this.set({ failure: undefined });
      return result;
    } catch (failure) {
      if (!(failure instanceof Dropped)) this.set({ failure: explainFailure(failure) });
      throw failure;
    } finally {
      this.set({ running: this.state.get().running - 1 });
    }
  }

  private async hasLeft() {
    return this.leaving?.then(
      () => true,
      () => false,
    );
  }

  private async includeTicked(type: SelectorRowType) {
    const { ticked } = this.state.get();
    if (!ticked.length) return;
    const payload = SelectionPayloadConverter.convertSelectedRowsToPayload(type, ticked);
    await this.change((selectionId) =>
      quietSelectorLists[type].included.add({ selectionId, payload }),
    );
    // Deselects only the rows that were added, since the user may have selected others meanwhile.
    const added = new Set(ticked.map(({ value }) => value));
    this.set({ ticked: this.state.get().ticked.filter(({ value }) => !added.has(value)) });
  }

  /** Changes who is selected. If no response arrives, loads the current numbers of employees and groups. */
  private async change(request: (selectionId: Id) => Promise<SelectorAnswer>) {
    const selection = this.getSelection();
    this.isChanged = true;
    try {
      const answer = await request(selection.id);
      this.keep(toNext(selection, answer));
    } catch (failure) {
      if (isRefusal(failure)) throw failure;
      const isKnown = await this.recount(selection).then(
        () => true,
        () => false,
      );
      // If the service has responded, throws its own error, which says more than `LostAnswer`.
      if (!isKnown || getStatus(failure)) throw failure;
      throw new LostAnswer(localize('core.employeesSelectorAnswerLost'));
    }
  }

  private async recount(selection: WorkingSelection) {
    try {
      this.keep(toNext(selection, await SavedEmployeeListService.getCounters(selection.id)));
    } catch (failure) {
      this.set({ isUnknown: true });
      throw failure;
    }
  }

  /**
   * Copies the selection and replaces groups and the like in the copy with their employees. Throws if there
   * are none, since an empty selection stands for all employees.
   */
  private async copyExpanded(type: ExpandableType | 'all') {
    const selection = this.getSelection();
    const copy = await quietSelectorLists.copy(selection.id);
    const answer = await quietSelectorLists[type].expanded.add({ selectionId: copy.id });
    const expanded = { ...toNext(selection, answer), id: copy.id };
    if (SelectorCountersUtils.isSelectorFullyEmpty(expanded)) {
      throw new Complaint(localize('core.employeesSelectorNobodyLeft'));
    }
    return expanded;
  }

  private async copyOrigin() {
    const origin = await this.origin;
    const start =
      typeof origin === 'string' || !origin
        ? await quietSelectorLists.create(this.selectionType, origin)
        : origin;
    return quietSelectorLists.copy(start.id);
  }

  private getSelection() {
    const { selection } = this.state.get();
    if (!selection) throw new Dropped();
    return selection;
  }

  private keep(selection: WorkingSelection) {
    this.set({ selection, isUnknown: false });
  }

  private set(changes: Partial<DraftState>) {
    this.state.set({ ...this.state.get(), ...changes });
  }
}

/** Thrown by tasks that are dropped without a message to the user. */
class Dropped extends Error {}

/** Thrown if a change may have been made or not, but the selection's current content is known. */
export class LostAnswer extends Complaint {}

/** Updates the selection's version and, from a response, its numbers of employees and groups. */
const toNext = (
  selection: WorkingSelection,
  { counters, mixed_mode }: SelectorAnswer,
): WorkingSelection => ({ ...selection, counters, mixed_mode, version: selection.version + 1 });

async function toRecord({
  id,
  counters,
  mixed_mode,
}: WorkingSelection): Promise<EmployeeSelection> {
  const display_name = await SelectionTitleBuilder.getTitleForSelection({ id, counters });
  return { id, display_name, counters, mixed_mode };
}

/** The status code of a failed request, or 0 if the service hasn't responded. */
const getStatus = (failure: unknown) => (failure as Partial<RawServerError> | null)?.status ?? 0;
