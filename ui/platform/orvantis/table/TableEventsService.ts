import { DEFAULT_CONTENT_HEIGHT } from '../contract/exploreSettings';
import { PIVOT_EVENTS, type PivotEvent, type TableSliceField } from '../contract/TableApi';
import { ExploreStore } from '../rules/ExploreStore';
import type { ExplorerTable } from './ExplorerTable';

/**
 * The page's reactions to events of the table. Each reaction exists only once: if it is registered again, it
 * replaces the previous one.
 */
export class TableEventsService {
  private props = { isPivotTableEmpty: true };
  private readonly reactions = new Map<string, { event: PivotEvent; handler: () => void }>();
  private hasOpenedFieldsList = false;

  constructor(private readonly table: ExplorerTable) {}

  setProps(props: { isPivotTableEmpty: boolean }) {
    this.props = props;
    return this;
  }

  setTableInitializedAfterReportCompleted({
    setIsReportCompleted,
  }: {
    setIsReportCompleted: (isCompleted: boolean) => void;
  }) {
    return this.react('completed', PIVOT_EVENTS.REPORT_COMPLETE, () => setIsReportCompleted(true));
  }

  /** Once the pivot table is filled, sets the height that is stored with it, or else the default height. */
  setContentHeightAfterReportCompleted({
    setContentHeight,
  }: {
    setContentHeight: (contentHeight: number) => void;
  }) {
    return this.react('height', PIVOT_EVENTS.REPORT_COMPLETE, () =>
      setContentHeight(this.table.getDataModel().contentHeight || DEFAULT_CONTENT_HEIGHT),
    );
  }

  /** Opens the selection of fields if the table is empty. Happens only once for each table. */
  openEditFieldsPopupAfterEmptyReportCompleted({
    openFieldsListPopup,
  }: {
    openFieldsListPopup: () => void;
  }) {
    return this.react('fieldsList', PIVOT_EVENTS.REPORT_COMPLETE, () => {
      if (this.hasOpenedFieldsList) return;
      this.hasOpenedFieldsList = true;
      if (this.props.isPivotTableEmpty) openFieldsListPopup();
    });
  }

  setDirtyOnReportChange({
    isReadOnly,
    onSetIsContentDirty,
  }: {
    isReadOnly?: boolean;
    onSetIsContentDirty: (isDirty: boolean) => void;
  }) {
    return this.react('dirty', PIVOT_EVENTS.REPORT_CHANGE, () => {
      if (!isReadOnly) onSetIsContentDirty(true);
    });
  }

  /** Calls `setReportFilters` before each rendering, without the filters of fields that no longer exist. */
  getReportFiltersBeforeGridDraw({
    setReportFilters,
  }: {
    setReportFilters: (filters: TableSliceField[]) => void;
  }) {
    return this.reactNow('filters', PIVOT_EVENTS.BEFORE_GRID_DRAW, () => {
      const { fields } = this.table;
      const isKnown = (filter: TableSliceField) =>
        fields.some(({ uniqueName }) => uniqueName === filter.uniqueName);
      setReportFilters(this.table.getReportFilters().filter(isKnown));
    });
  }

  /** Updates the fields that charts use, but only if a field or formula has changed. */
  updateStoreAfterGridDraw() {
    return this.reactNow('store', PIVOT_EVENTS.AFTER_GRID_DRAW, () => {
      const { fields } = this.table;
      if (ExploreStore.value.allMeasures !== fields) ExploreStore.next({ allMeasures: fields });
    });
  }

  /** Removes all reactions to events, before another table is shown. */
  clear() {
    this.reactions.clear();
    this.hasOpenedFieldsList = false;
  }

  private react(name: string, event: PivotEvent, handler: () => void) {
    const before = this.reactions.get(name);
    if (before) this.table.off(before.event, before.handler);
    this.reactions.set(name, { event, handler });
    this.table.on(event, handler);
    return this;
  }

  /** Also calls the handler immediately if there is a table already. */
  private reactNow(name: string, event: PivotEvent, handler: () => void) {
    if (this.table.isTableInitialized) handler();
    return this.react(name, event, handler);
  }
}
