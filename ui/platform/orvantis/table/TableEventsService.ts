import { DEFAULT_CONTENT_HEIGHT } from '../contract/exploreSettings';
import { PIVOT_EVENTS, type PivotEvent, type TableSliceField } from '../contract/TableApi';
import { ExploreStore } from '../rules/ExploreStore';
import type { ExplorerTable } from './ExplorerTable';

/**
 * What happens around the table when it changes. Each reaction is there once: registered again, it
 * takes the place of the one before.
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

  /** A report that is put back brings its height with it; new fields leave it as it is. */
  setContentHeightAfterReportCompleted({
    setContentHeight,
  }: {
    setContentHeight: (contentHeight: number) => void;
  }) {
    return this.react('height', PIVOT_EVENTS.REPORT_COMPLETE, () =>
      setContentHeight(this.table.getDataModel().contentHeight || DEFAULT_CONTENT_HEIGHT),
    );
  }

  /** Whoever opens an empty table wants to fill it. Asked once for each table. */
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

  /** Fields that the report lacks now don't filter anything. */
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

  /** Charts and their cards learn about fields and formulas, and nothing when these stay the same. */
  updateStoreAfterGridDraw() {
    return this.reactNow('store', PIVOT_EVENTS.AFTER_GRID_DRAW, () => {
      const { fields } = this.table;
      if (ExploreStore.value.allMeasures !== fields) ExploreStore.next({ allMeasures: fields });
    });
  }

  /** Another table begins without any. */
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

  /** Also for the drawing that is there already. */
  private reactNow(name: string, event: PivotEvent, handler: () => void) {
    if (this.table.isTableInitialized) handler();
    return this.react(name, event, handler);
  }
}
