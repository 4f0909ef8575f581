import { atom } from 'nanostores';
import { explainFailure } from '../../core/http/explainFailure';
import { deepEqual } from '../../runtime/objects/objectUtils';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { addInlineMessage } from '../model/inlineMessages';
import { INITIAL_REPORT_STATE, isViewShown, type ReportState } from '../model/ReportState';
import type { RowSelectionKey } from '../model/reportRecords';
import { hasSelectedRows, replaceSelectedRows } from '../model/selection/rowSelection';
import { getRowSelectionSettings, layParameters } from './stateChanges';

export type StateChange = (state: ReportState) => ReportState;

/**
 * The state of one report on the screen. Whatever happens is a function on the newest state, so quick
 * clicks and late answers never undo one another.
 */
export class ReportStore {
  readonly $state = atom<ReportState>(INITIAL_REPORT_STATE);

  constructor(public props: ReportApiInputProps) {
    const { isAllowExternallySelectedRows } = this.rowSelectionSettings;
    const { selectedRows = [] } = props;
    if (!isAllowExternallySelectedRows) return;
    this.$state.set({ ...INITIAL_REPORT_STATE, selectedRows: [...selectedRows] });
  }

  get state() {
    return this.$state.get();
  }

  get rowSelectionSettings() {
    return getRowSelectionSettings(this.props);
  }

  /** A view is there, and no other one is on its way. */
  get isOpen() {
    return isViewShown(this.state);
  }

  /** For answers and notes. */
  apply(change: StateChange) {
    const before = this.state;
    const after = change(before);
    if (after === before) return;
    this.$state.set(after);
    this.tellHost(before, after);
  }

  /** What the user does to the view. One that is about to go takes no changes. */
  change(change: StateChange) {
    if (this.isOpen) this.apply(change);
  }

  /** Another choice of rows, by the user or the host. */
  select(change: StateChange) {
    const { state: before } = this;
    this.change(change);
    if (this.state === before || !this.rowSelectionSettings.isAllowExternallySelectedRows) return;
    this.props.onChangeSelectedRows?.(this.state.selectedRows);
  }

  showFailure(error: unknown) {
    const message = explainFailure(error);
    this.apply((prevState) => addInlineMessage({ prevState, message, messageType: 'error' }));
  }

  /** Takes what the host gives now. */
  update(props: ReportApiInputProps) {
    const { parameters, selectedRows } = this.props;
    this.props = props;
    if (!deepEqual(props.parameters, parameters))
      this.apply((state) => layParameters(state, props));
    this.showSelectedRows(selectedRows, props.selectedRows);
  }

  /** A host that holds the choice may change it. What it was told comes back, and is nothing new. */
  private showSelectedRows(
    before: readonly RowSelectionKey[] = [],
    selectedRows: readonly RowSelectionKey[] = [],
  ) {
    const { rowSelectionSettings } = this;
    if (!rowSelectionSettings.isAllowExternallySelectedRows || before === selectedRows) return;
    if (deepEqual(selectedRows, before) || deepEqual(selectedRows, this.state.selectedRows)) return;
    this.apply((prevState) =>
      replaceSelectedRows({ prevState, rowSelectionSettings, selectedRows: [...selectedRows] }),
    );
  }

  private tellHost(before: ReportState, after: ReportState) {
    const { onChangeSelectedRows, onReportChange } = this.props;
    const { selectedRows, settingsId } = after;
    // Who holds the choice hears only of what was done to it.
    const isHeldByHost = this.rowSelectionSettings.isAllowExternallySelectedRows;
    const isSame = selectedRows === before.selectedRows || !hasRows(before, after);
    if (!isHeldByHost && !isSame) onChangeSelectedRows?.(selectedRows);
    const hasAny = hasSelectedRows(after);
    if (hasAny !== hasSelectedRows(before)) {
      onReportChange?.({ type: 'has-selected-rows', hasSelectedRows: hasAny });
    }
    // The first view is no other one.
    if (before.settingsId && settingsId !== before.settingsId) {
      onReportChange?.({ type: 'settings-id-changed', settingsId });
    }
  }
}

const hasRows = (...states: ReportState[]) =>
  states.some(({ selectedRows }) => selectedRows.length > 0);
