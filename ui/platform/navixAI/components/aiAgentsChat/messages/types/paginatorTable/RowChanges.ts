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

/** The service's reasons for not saving rows, by row. */
type Refusals = ReadonlyMap<AgentTableRow, readonly unknown[]>;

interface Changes {
  /** The changed rows of all pages of the table, by id. */
  edited: ReadonlyMap<string, AgentTableRow>;
  added: Rows;
  deleted: Rows;
  isSaving: boolean;
  isSaved?: boolean;
  /** The error of the last save of the table's rows, if it has failed as a whole. */
  failure?: unknown;
  /** The ids of the rows that the service has refused. They stay visible until the next save. */
  refused: readonly string[];
}

const NONE: Changes = { edited: new Map(), added: [], deleted: [], refused: [], isSaving: false };

/** The beginning of ids that the client gives to rows without one. These ids are never sent. */
const OWN_ID = 'unsaved row ';
const isOwn = (id: unknown) => String(id).startsWith(OWN_ID);

const getKey = ({ id }: AgentTableRow) => String(id);

/**
 * The user's changes in a table with pages, until the service has saved them. They outlive an unmounted
 * table, and apply again when it mounts.
 */
export class RowChanges {
  readonly state = atom(NONE);
  /** The rows of all loaded pages of the table, as the service has them. */
  private readonly stored = new Map<string, AgentTableRow>();
  private saving?: Promise<boolean>;
  private addedCount = 0;

  /** Without `localRows`, the table's rows come from the service, page by page. */
  constructor(
    private readonly columns: readonly AgentTableColumn[],
    private readonly localRows?: Rows,
  ) {
    if (localRows) this.take(localRows);
  }

  /** Stores rows as the service has them, and returns them in the form that the table shows. */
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

  /** Copies values to the fields that the table's columns show, since a row may hold them elsewhere. */
  private readValues(row: AgentTableRow) {
    const moved = this.columns.filter((column) => getValuePath(column) !== column.field_name);
    const values = moved.map((column) => [column.field_name, getByPath(row, getValuePath(column))]);
    return Object.fromEntries(values.filter(([, value]) => value !== undefined));
  }

  getStored(): Rows {
    return [...this.stored.values()];
  }

  /** Returns rows with the user's changes. Rows that the service found invalid are first, new rows last. */
  show(rows: Rows): Rows {
    const { edited, added, deleted, refused } = this.state.get();
    const gone = new Set(deleted.map(getKey));
    const shown = [...new Set([...refused, ...rows.map(getKey)])]
      .map((key) => (gone.has(key) ? undefined : (edited.get(key) ?? this.stored.get(key))))
      .filter(isDefined);
    return [...shown, ...added];
  }

  /** The selected rows of all loaded pages. */
  getSelected(): ItemRef[] {
    return this.show(this.getStored())
      .filter(({ isSelected }) => isSelected)
      .map(({ id }) => ({ itemId: id }));
  }

  /** The rows with changes that the service doesn't have yet. */
  getOpen(): Rows {
    const { edited, added, deleted } = this.state.get();
    return [...edited.values(), ...added, ...deleted];
  }

  private change(changes: Partial<Changes>) {
    this.state.set({ ...this.state.get(), ...changes });
  }

  /** Stores the changes in the given rows, of which some may be unchanged. */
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

  /** Whether the row has its stored values again. */
  private isSame(row: AgentTableRow, stored: AgentTableRow) {
    const names = ['isSelected', ...this.columns.map(({ field_name }) => field_name)];
    return names.every((name) => deepEqual(toFilled(row[name]), toFilled(stored[name])));
  }

  /** Writes a changed value to all fields in which the row holds it. */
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
      // A new row was never saved, so the service needn't delete it.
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

  /** Sends all changes to the service. Resolves with whether they are saved. */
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
    // The refused rows don't keep the other rows from being saved.
    const others = rows.filter((row) => !refused.has(row));
    this.refuse(await this.send(address, others));
    return false;
  }

  /** Returns the rows that the service refuses, with its reasons. In that case, no row was saved. */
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
      // Saved new rows are removed, too: their ids aren't known until the table's page is loaded again.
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

  /** Refused rows keep the user's changes. Rows whose deletion was refused are shown again. */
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

  /** The reasons for refused rows, each after the value of the row's first column. */
  listRefusals() {
    const { edited, added, refused } = this.state.get();
    return [...edited.values(), ...added]
      .filter((row) => refused.includes(getKey(row)))
      .map((row) => {
        const name = toCellText(row[this.columns[0]?.field_name ?? '']);
        return joinLabel(name, listRowErrors(row).join(', '));
      });
  }

  /** Removes all changes, after the user has rejected the agent's table. */
  discard() {
    this.state.set(NONE);
  }
}

/** Treats emptied fields and cleared checkboxes like those that never had a value. */
const toFilled = (value: unknown) => (value === '' || value === false ? null : (value ?? null));

/** Leaves out the times of creation and change, which the service sets itself. */
function toSentRow({ id, created, modified, ...row }: AgentTableRow) {
  return isOwn(id) ? row : { id, ...row };
}
