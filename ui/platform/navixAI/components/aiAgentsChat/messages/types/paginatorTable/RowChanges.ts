import { atom } from 'nanostores';
import type { ItemRef } from '../../../../../../components/table2/features/itemRefs';
import { setAtPath } from '../../../../../../core/collections/recordPaths';
import { joinLabel } from '../../../../../../core/text/punctuation';
import { deepEqual, getByPath, isDefined } from '../../../../../../runtime/objects/objectUtils';
import {
  type AgentTableColumn,
  type AgentTableRow,
  listRowErrors,
  toCellText,
} from '../table/agentTable';
import { mapSaveErrors } from './mapSaveErrors';
import { PaginatorTableService } from './PaginatorTableService';
import { getValuePath, normalizeSelectValues } from './selectOptions';

type Rows = readonly AgentTableRow[];

/** The service's reasons by row. */
type Refusals = ReadonlyMap<AgentTableRow, readonly unknown[]>;

interface Changes {
  /** By row id, on whatever page they stand. */
  edited: ReadonlyMap<string, AgentTableRow>;
  added: Rows;
  deleted: Rows;
  isSaving: boolean;
  isSaved?: boolean;
  /** Why the last save has failed as a whole. */
  failure?: unknown;
  /** The ids of the rows that it refused. They stay in sight until the next one. */
  refused: readonly string[];
}

const NONE: Changes = { edited: new Map(), added: [], deleted: [], refused: [], isSaving: false };

/** Begins the ids that we give. No stored row has such a one, and rows are saved without them. */
const OWN_ID = 'unsaved row ';
const isOwn = (id: unknown) => String(id).startsWith(OWN_ID);

const getKey = ({ id }: AgentTableRow) => String(id);

/**
 * What the user has changed in a table of many pages, until the service has it. It outlives the view: the
 * next one of the same reply takes it over.
 */
export class RowChanges {
  readonly state = atom(NONE);
  /** As the service has them, from all pages that were shown. */
  private readonly stored = new Map<string, AgentTableRow>();
  private saving?: Promise<boolean>;
  private addedCount = 0;

  /** Without local rows they come from the service, page by page. */
  constructor(
    private readonly columns: readonly AgentTableColumn[],
    private readonly localRows?: Rows,
  ) {
    if (localRows) this.take(localRows);
  }

  /** Remembers rows as they are stored, and makes them ready to be shown. */
  take(rows: Rows): Rows {
    const seen = new Map<string, number>();
    const ready = normalizeSelectValues(rows, this.columns).map((sent) => {
      const row = { ...sent, ...this.readValues(sent) };
      if (isDefined(sent.id)) return row;
      const text = JSON.stringify(sent);
      const count = (seen.get(text) ?? 0) + 1;
      seen.set(text, count);
      return { ...row, id: `${OWN_ID}${text} ${count}` };
    });
    for (const row of ready) this.stored.set(getKey(row), row);
    return ready;
  }

  /** Columns show their own fields, though a row may hold the value elsewhere. */
  private readValues(row: AgentTableRow) {
    const moved = this.columns.filter((column) => getValuePath(column) !== column.field_name);
    const values = moved.map((column) => [column.field_name, getByPath(row, getValuePath(column))]);
    return Object.fromEntries(values.filter(([, value]) => value !== undefined));
  }

  getStored(): Rows {
    return [...this.stored.values()];
  }

  /** These rows as the user wants them: first those that were refused, at the end the added ones. */
  show(rows: Rows): Rows {
    const { edited, added, deleted, refused } = this.state.get();
    const gone = new Set(deleted.map(getKey));
    const shown = [...new Set([...refused, ...rows.map(getKey)])]
      .map((key) => (gone.has(key) ? undefined : (edited.get(key) ?? this.stored.get(key))))
      .filter(isDefined);
    return [...shown, ...added];
  }

  /** On all pages that were shown. */
  getSelected(): ItemRef[] {
    return this.show(this.getStored())
      .filter(({ isSelected }) => isSelected)
      .map(({ id }) => ({ itemId: id }));
  }

  /** What the service doesn't have yet. */
  getOpen(): Rows {
    const { edited, added, deleted } = this.state.get();
    return [...edited.values(), ...added, ...deleted];
  }

  private change(changes: Partial<Changes>) {
    this.state.set({ ...this.state.get(), ...changes });
  }

  /** Takes rows of which some may have changed. */
  update(rows: Rows) {
    const state = this.state.get();
    const edited = new Map(state.edited);
    const added = new Map(state.added.map((row) => [getKey(row), row]));
    for (const row of rows) {
      const key = getKey(row);
      const stored = this.stored.get(key);
      const before = added.get(key) ?? edited.get(key) ?? stored;
      if (!before || row === before) continue;
      const next = this.copyValues(row, before);
      if (added.has(key)) added.set(key, next);
      else if (stored && this.isSame(next, stored)) edited.delete(key);
      else edited.set(key, next);
    }
    this.change({ edited, added: [...added.values()] });
  }

  /** Whether the user has taken all changes back. */
  private isSame(row: AgentTableRow, stored: AgentTableRow) {
    const names = ['isSelected', ...this.columns.map(({ field_name }) => field_name)];
    return names.every((name) => deepEqual(toFilled(row[name]), toFilled(stored[name])));
  }

  /** What a column has changed goes wherever else the row holds it. */
  private copyValues(row: AgentTableRow, before: AgentTableRow) {
    return this.columns.reduce((next, column) => {
      const { field_name: name, meta } = column;
      if (Object.is(row[name], before[name])) return next;
      const copies = Array.isArray(meta.mirrorTo) ? meta.mirrorTo : [];
      return [getValuePath(column), ...copies].reduce<AgentTableRow>(
        (copy, path) => setAtPath(copy, String(path), row[name]),
        next,
      );
    }, row);
  }

  add() {
    this.addedCount += 1;
    const row = { id: OWN_ID + this.addedCount };
    this.change({ added: [...this.state.get().added, row] });
  }

  delete(row: AgentTableRow) {
    const { edited, added, deleted } = this.state.get();
    const key = getKey(row);
    const isNew = added.some((other) => getKey(other) === key);
    this.change({
      edited: new Map([...edited].filter(([other]) => other !== key)),
      added: added.filter((other) => getKey(other) !== key),
      // The service needn't hear of what it never had.
      deleted: isNew ? deleted : [...deleted, { ...row, is_marked_for_deletion: true }],
    });
  }

  select(refs: readonly ItemRef[]) {
    const ids = new Set(refs.map(({ itemId }) => String(itemId)));
    const choose = (row: AgentTableRow) => {
      const isSelected = ids.has(getKey(row));
      return Boolean(row.isSelected) === isSelected ? row : { ...row, isSelected };
    };
    this.update(this.show(this.getStored()).map(choose));
  }

  /** Hands all changes to the service, and tells whether it has taken them. */
  save(address: unknown): Promise<boolean> {
    this.saving ??= this.sendAll(address)
      .catch((failure) => {
        this.change({ failure });
        return false;
      })
      .finally(() => {
        this.saving = undefined;
        this.change({ isSaving: false });
      });
    return this.saving;
  }

  private async sendAll(address: unknown) {
    this.change({ isSaving: true, isSaved: false, failure: undefined, refused: [] });
    const rows = this.getOpen();
    const refused = await this.send(address, rows);
    this.change({ isSaved: !refused.size });
    if (!refused.size) return true;
    this.refuse(refused);
    // They don't keep the others from being saved.
    const others = rows.filter((row) => !refused.has(row));
    this.refuse(await this.send(address, others));
    return false;
  }

  /** Gives the rows that the service refuses, with its reasons. Then it has saved none. */
  private async send(address: unknown, rows: Rows): Promise<Refusals> {
    if (!rows.length) return new Map();
    try {
      await PaginatorTableService.saveOrApprove(address, { rows: rows.map(toSentRow) });
    } catch (failure) {
      const reasons = mapSaveErrors(failure);
      const refused = rows.flatMap((row, index) => {
        const own = reasons.get(isOwn(row.id) ? `rows[${index}]` : getKey(row));
        return own?.length ? [[row, own] as const] : [];
      });
      if (!refused.length) throw failure;
      return new Map(refused);
    }
    this.settle(rows);
    return new Map();
  }

  private settle(rows: Rows) {
    for (const row of rows) {
      const key = getKey(row);
      // By what name the service knows a new row, only its next page tells.
      const isGone = row.is_marked_for_deletion || (isOwn(row.id) && !this.localRows);
      if (isGone) this.stored.delete(key);
      else this.stored.set(key, { ...row, configuration_errors: undefined });
    }
    const sent = new Set(rows);
    const { edited, added, deleted } = this.state.get();
    this.change({
      edited: new Map([...edited].filter(([, row]) => !sent.has(row))),
      added: added.filter((row) => !sent.has(row)),
      deleted: deleted.filter((row) => !sent.has(row)),
    });
  }

  /** They stay as the user has left them; those that were deleted are there again. */
  private refuse(refused: Refusals) {
    if (!refused.size) return;
    const { edited, added, deleted, refused: others } = this.state.get();
    const explain = (row: AgentTableRow) =>
      refused.has(row) ? { ...row, configuration_errors: refused.get(row) } : row;
    const restored = deleted
      .filter((row) => refused.has(row))
      .map(explain)
      .map(({ is_marked_for_deletion, ...row }) => row);
    const kept = [...edited.values()].map(explain);
    this.change({
      edited: new Map([...kept, ...restored].map((row) => [getKey(row), row])),
      added: added.map(explain),
      deleted: deleted.filter((row) => !refused.has(row)),
      refused: [...others, ...[...refused.keys()].map(getKey)],
    });
  }

  /** Why rows were refused, each named by its first column. */
  listRefusals() {
    const { edited, added, refused } = this.state.get();
    return [...edited.values(), ...added]
      .filter((row) => refused.includes(getKey(row)))
      .map((row) => {
        const name = toCellText(row[this.columns[0]?.field_name ?? '']);
        return joinLabel(name, listRowErrors(row).join(', '));
      });
  }

  /** The user has turned them down. */
  discard() {
    this.state.set(NONE);
  }
}

/** Cleared fields and boxes look the same as those that never held anything. */
const toFilled = (value: unknown) => (value === '' || value === false ? null : (value ?? null));

/** The service counts for itself when a row was made and changed. */
function toSentRow({ id, created, modified, ...row }: AgentTableRow) {
  return isOwn(id) ? row : { id, ...row };
}
