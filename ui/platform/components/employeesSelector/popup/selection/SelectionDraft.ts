import { localize } from '@tovu/i18n';
import { atom } from 'nanostores';
import { createTaskQueue } from '../../../../core/async/createTaskQueue';
import { explainFailure } from '../../../../core/http/explainFailure';
import { isRefusal } from '../../../../core/http/isRefusal';
import type { RawServerError } from '../../../../core/http/serverMessages';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import { SavedEmployeeListService } from '../../../../services/selectorLists/SavedEmployeeListService';
import {
  type IncludedRow,
  SelectionPayloadConverter,
  type TickedRow,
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

/** Where a selection begins: one that there is, the ids of accounts joined by commas, or nothing. */
export type SelectionOrigin =
  EmployeeSelection | PromiseLike<EmployeeSelection | null | undefined> | string | null;

export interface WorkingSelection extends SelectorList {
  /** Goes up whenever the selection may hold something else. */
  version: number;
}

interface DraftState {
  /** Missing until the service has made the copy. */
  selection?: WorkingSelection;
  /** Nobody knows what the copy holds: the answer to a change is lost, or there is no copy. */
  isUnknown: boolean;
  /** How many tasks are under way, or wait for their turn. */
  running: number;
  /** Why the newest task has failed. */
  failure?: readonly string[];
  /** What is ticked and not yet part of the selection. */
  ticked: readonly TickedRow[];
}

const NONE: readonly never[] = [];

/** Nothing can be done but to ask again. */
export const isStuck = ({ isUnknown, failure }: DraftState) => isUnknown && failure !== undefined;

/**
 * The copy of a selection that somebody works on. It lives on the service, which alone knows its
 * people; here is what the last answer said.
 */
export class SelectionDraft {
  readonly state = atom<DraftState>({ isUnknown: true, running: 0, ticked: NONE });
  /** Whether the user has changed something for which it would be a pity. */
  isChanged = false;
  /** Asks whether somebody wants to leave. Who has left gets nothing more, and isn't asked either. */
  leaving?: Promise<unknown>;
  private readonly takeTurn = createTaskQueue();

  constructor(
    private readonly origin: SelectionOrigin | undefined,
    private readonly selectionType: string | null,
  ) {}

  /** Makes the copy, or finds out what it holds. Also for another try. */
  load() {
    return this.work(async () => {
      const { selection } = this.state.get();
      if (selection) await this.recount(selection);
      else this.keep({ ...(await this.copyOrigin()), version: 0 });
    });
  }

  tick(ticked: readonly TickedRow[]) {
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
   * Without a filter the body is empty, which removes the one that there is. It can be sent again
   * whatever the selection holds: its editor may have nothing else to offer.
   */
  updateFilter(filter?: object | null) {
    return this.run(
      () => this.change((id) => SelectorFilterService.updateFilter(id, { filter })),
      true,
    );
  }

  /** Puts the employees of some entities in place of them. */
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

  /** For when something else than this draft has changed what belongs to it. */
  refresh() {
    return this.run(() => this.recount(this.getSelection()), true);
  }

  /** The record for the selection's owner; nothing if the user would rather change it first. */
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

  /** Says whether the saved list holds the selection now. */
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

  /** What was meant for a copy that is no more is dropped, and so is what nobody can judge now. */
  private run<Result>(task: () => Promise<Result>, isForUnknown = false) {
    const { id } = this.state.get().selection ?? {};
    return this.work(() => {
      const { selection, isUnknown } = this.state.get();
      if (selection?.id !== id || (isUnknown && !isForUnknown)) throw new Dropped();
      return task();
    });
  }

  /** One task after the other. */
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
    // Others may have been ticked meanwhile.
    const added = new Set(ticked.map(({ value }) => value));
    this.set({ ticked: this.state.get().ticked.filter(({ value }) => !added.has(value)) });
  }

  /** A change without an answer may have been made, so the service is asked what there is now. */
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
      // The service's own reason says more.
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

  /** In a further copy, since nobody may be left, and an empty selection means everybody. */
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

/** For tasks that nobody needs to hear of. */
class Dropped extends Error {}

/** Has its reason in the form of the service's own. */
export class Complaint extends Error {
  readonly errors = [{ message: this.message }];
}

/** A change may have been made or not; what the selection holds now is known. */
export class LostAnswer extends Complaint {}

/** An answer brings the counters alone; whom the user may see stays as it was. */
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

/** None where the service hasn't answered. */
const getStatus = (failure: unknown) => (failure as Partial<RawServerError> | null)?.status ?? 0;
