import { atom } from 'nanostores';
import { explainFailure } from '../../core/http/explainFailure';
import { deepEqual } from '../../runtime/objects/objectUtils';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { addInlineMessage } from '../model/inlineMessages';
import { INITIAL_REPORT_STATE, isViewShown, type ReportState } from '../model/ReportState';
import type { RowSelectionKey } from '../model/reportRecords';
import { hasSelectedRows, replaceSelectedRows } from '../model/selection/rowSelection';
import { getRowSelectionSettings, mergeHostParameters } from './stateChanges';

export type StateChange = (state: ReportState) => ReportState;

/**
 * The state of one report on the screen. Each change is a function of the latest state, so quick clicks and
 * late responses never undo each other.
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

  /** Whether a view is shown, and no other view is loading. */
  get isOpen() {
    return isViewShown(this.state);
  }

  /** Changes the report's state, also while another view is loading. For responses and messages. */
  apply(change: StateChange) {
    const before = this.state;
    const after = change(before);
    if (after === before) return;
    this.$state.set(after);
    this.tellHost(before, after);
  }

  /** Applies a change that the user makes to the view. While another view is loading, nothing changes. */
  change(change: StateChange) {
    if (this.isOpen) this.apply(change);
  }

  /** Changes the selected rows, and notifies the page around the report if it controls the selection. */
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

  update(props: ReportApiInputProps) {
    const { parameters, selectedRows } = this.props;
    this.props = props;
    if (!deepEqual(props.parameters, parameters))
      this.apply((state) => mergeHostParameters(state, props));
    this.showSelectedRows(selectedRows, props.selectedRows);
  }

  /** Applies the page's new selection. If the page passes back the report's selection, nothing changes. */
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
    // A page that controls the selected rows is notified by `select`, and only when the user changes them.
    const isHeldByHost = this.rowSelectionSettings.isAllowExternallySelectedRows;
    const isSame = selectedRows === before.selectedRows || !hasRows(before, after);
    if (!isHeldByHost && !isSame) onChangeSelectedRows?.(selectedRows);
    const hasAny = hasSelectedRows(after);
    if (hasAny !== hasSelectedRows(before)) {
      onReportChange?.({ type: 'has-selected-rows', hasSelectedRows: hasAny });
    }
    // The first view replaces no other view, so the page around the report isn't notified.
    if (before.settingsId && settingsId !== before.settingsId) {
      onReportChange?.({ type: 'settings-id-changed', settingsId });
    }
  }
}

const hasRows = (...states: ReportState[]) =>
  states.some(({ selectedRows }) => selectedRows.length > 0);
