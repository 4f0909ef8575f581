/*
 * Keeps an editable copy of a report's column selection from loading to saving. Once
 * `fieldsProvider` resolves, `create` builds the state and also keeps it as the baseline in
 * `initial`. The handlers then replace the state through facade operations wrapped by `change`.
 * Comparing what the baseline and the state would save tells the popup and the dirty state whether
 * there are edits. The caller's `onSave` gets the result only when the returned `onSave` runs.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useMemo, useRef, useState } from 'react';
import { MODAL_TYPE } from '../../../components/modals/modalTypes';
import { showModal } from '../../../components/modals/showModal';
import {
  DESTRUCTIVE,
  DESTRUCTIVE_SECONDARY,
  trackedButtons,
} from '../../../components/modals/trackedButtons';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { useAsync, useEvent } from '../../../core/react/hooks/commonHooks';
import { Device } from '../../../core/shell/Device';
import { useDirtyState } from '../../../core/unsavedChanges/useDirtyState';
import { deepEqual, isDefined } from '../../../runtime/objects/objectUtils';
import type { FieldsChange } from '../../model/changes/columnChanges';
import type { AvailableFields } from '../../model/columns/selectedColumns';
import type { CustomColumnsSettings, ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { showManageCustomColumnsPopup } from '../customColumns/showManageCustomColumnsPopup';
import * as facade from './ColumnSettingsEditorContainerFacade';
import { type Items, isPinned } from './columnEditorItems';
import './texts';

export interface ColumnSettingsEditorProps {
  /** The columns of the report, in their order. */
  selectedFieldsNames: readonly string[];
  /**
   * `create` takes only the name and the format from these; the order comes from
   * `selectedFieldsNames`.
   */
  columns: readonly ReportColumn[];
  /** Loads all columns that the report could show. */
  fieldsProvider: () => Promise<AvailableFields>;
  /** Applies the edited columns to the report. The editor stays open until the promise resolves. */
  onSave: (change: FieldsChange) => unknown;
  /** Whether the user can manage custom columns. */
  showCustomSettings?: boolean;
  /**
   * Without these settings, the limit of custom columns per report counts as 0.
   */
  customColumnsSettings?: CustomColumnsSettings;
  isAdvancedCustomColumnEnabled?: boolean;
  /** Whether each row of the report has a menu of actions. */
  isRowActionsEnabled?: boolean;
  reportTitle?: string;
  /** How many columns can be pinned. Without a limit, any number. */
  frozenColumnsLimit?: number;
  isCompactView?: boolean;
}

type State = facade.ColumnSettingsEditorState;

export type ColumnEditor = ReturnType<typeof useColumnEditor>;

/** The state and the actions of the columns editor, for desktops and phones. */
export function useColumnEditor(props: ColumnSettingsEditorProps & EditedPopupProps) {
  const { fieldsProvider, frozenColumnsLimit, customColumnsSettings } = props;
  // Undefined until the fields have loaded. Until then `change` ignores operations, the lists are
  // empty and `canSave` is false.
  const [state, setState] = useState<State>();
  // The baseline for finding edits. It is a ref because it changes only together with the state,
  // which already causes the render.
  const initial = useRef<State>(undefined);
  const create = useEvent(({ fields, repeatedLabels }: AvailableFields) => {
    const { selectedFieldsNames, columns, isRowActionsEnabled } = props;
    // Only columns with a format get into the map: of 'a' with a format and 'b' without one, it
    // holds just 'a'.
    initial.current = facade.createState({
      allFieldsMap: fields,
      repeatedLabels,
      selectedFieldsNames,
      selectedFieldsFormatsMap: new Map(
        columns.flatMap(({ name, format }) => (format ? [[name, format]] : [])),
      ),
      isRowActionsEnabled,
    });
    // Each run replaces the baseline and the state together, so edits made before a repeated load
    // are dropped.
    setState(initial.current);
  });
  const load = useAsync(
    useCallback(async () => create(await fieldsProvider()), [create, fieldsProvider]),
  );
  // The ref needs no place among the dependencies: `create` sets it just before the state, so a
  // new baseline comes with a new state.
  const isChanged = useMemo(() => isOtherChoice(initial.current, state), [state]);
  useDirtyState(isChanged);
  const popup = useEditedPopup(props, isChanged);

  /** Creates a function that applies an operation to the editor's latest state. */
  const change = useCallback(
    <Args extends unknown[]>(operation: (state: State, ...args: Args) => State) =>
      (...args: Args) =>
        setState((current) => current && operation(current, ...args)),
    [],
  );
  // `change` has no dependencies, so these functions stay the same between renders. They must not
  // read `state` directly, or they would keep seeing the value of the first render.
  const handlers = useMemo(
    () => ({
      onAdd: change(facade.handleAdd),
      onChangeOrder: change(facade.handleOrderChange),
      onChangeFilter: change(facade.handleFilterChange),
      onChangeAvailableFilter: change(facade.handleAvailableFilterChange),
      onChangeSelectedFilter: change(facade.handleSelectedFilterChange),
      onSelectAvailable: change(facade.handleSelectAvailable),
      onSelectSelected: change(facade.handleSelectSelected),
      onToggleFreeze: change(facade.handleToggleFreeze),
      onToggleRowActions: change((current, isRowActionsEnabled: boolean) => ({
        ...current,
        isRowActionsEnabled,
      })),
      async onRemove(removed: Items) {
        const agreed = await askWhatToRemove(removed);
        // The user may take a while to answer, so the removal is applied to the state at this
        // moment, not to the one at the click.
        change(facade.handleRemove)(agreed);
        // Tells the caller whether anything was removed. If two custom columns were chosen and the
        // user answers No, `agreed` is empty and the result is false.
        return agreed.length > 0;
      },
    }),
    [change],
  );
  // With a name, the popup starts at that column, as after a click on a custom column in the
  // selected list.
  const onOpenCustomColumns = useEvent((name?: string) => {
    if (!state) return;
    const maxCustomColumnsPerReport = customColumnsSettings?.maxCustomColumnsPerReport ?? 0;
    showManageCustomColumnsPopup({
      customColumns: facade.listCustomColumns(state),
      initialFocusedColumnName: name,
      fieldsProvider,
      customColumnsSettings,
      isAdvancedCustomColumnEnabled: props.isAdvancedCustomColumnEnabled,
      isMobile: Device.mobile,
      // Changes only the editor's state; the report gets the custom columns with the editor's own
      // save.
      onSave: (customColumns, modes) =>
        change(facade.handleChangeCustomColumns)({
          customColumns,
          modes,
          maxCustomColumnsPerReport,
        }),
    });
  });

  const hasPins = reportToggles.hasFrozenFormats() && isDefined(frozenColumnsLimit);
  // With a limit of 3, three pinned columns leave 0: no more can be pinned, but saving is
  // possible. Four leave -1, which also blocks saving through `canSave`. Without a limit the
  // constant 1 keeps both checks from applying.
  const pinsLeft = hasPins
    ? frozenColumnsLimit - (state?.selected.filter(isPinned).length ?? 0)
    : 1;
  const isFreezeLimitReached = pinsLeft <= 0;
  const isCompactView = Boolean(props.isCompactView);
  return {
    ...handlers,
    state,
    popup,
    isCompactView,
    isFreezeLimitReached,
    frozenColumnsLimit,
    selectedList: {
      items: state?.selected ?? [],
      filter: state?.selectedFilter,
      isCompactView,
      isFreezeLimitReached,
      frozenColumnsLimit,
      onSelect: handlers.onSelectSelected,
      onChangeOrder: handlers.onChangeOrder,
      onToggleFreeze: handlers.onToggleFreeze,
      onCustomColumnClick: onOpenCustomColumns,
    },
    onOpenCustomColumns,
    loadFailure: load.isError && !load.isLoading ? load.error : undefined,
    // A failed reload reaches the view as `loadFailure`, so the rejection is dropped here instead
    // of surfacing as an unhandled one.
    onReload: () => void load.refresh().catch(() => {}),
    showCustomSettings: Boolean(props.showCustomSettings),
    reportTitle: props.reportTitle,
    canSave: Boolean(state?.selected.length) && pinsLeft >= 0,
    onSave: () => state && popup.apply(() => props.onSave(facade.extractDataToSave(state))),
  };
}

/**
 * Compares the data to save rather than the states, so an edit that was undone doesn't count as a
 * change. Before loading, nothing counts as changed.
 */
const isOtherChoice = (initial?: State, state?: State) =>
  initial !== undefined &&
  state !== undefined &&
  !deepEqual(facade.extractDataToSave(initial), facade.extractDataToSave(state));

/** Resolves with the columns to remove. Custom columns would be deleted, so the user has to confirm. */
function askWhatToRemove(removed: Items) {
  const others = removed.filter(({ isCustomColumn }) => !isCustomColumn);
  // Without custom columns, or with nothing to remove, no question is asked.
  if (others.length === removed.length) return Promise.resolve(removed);
  const button = trackedButtons('delete-custom-columns');
  // Of three columns with one custom, two others remain, so the text explains what No does. If all
  // are custom, No removes nothing and the shorter text is enough.
  const text = others.length
    ? 'reports.deleteCustomColumnsWhenNotOnlyOnesSelected'
    : 'reports.deleteCustomColumnsWhenOnlyOnesSelected';
  // Stays pending until the user answers, and `onRemove` waits for it.
  return new Promise<Items>((resolve) => {
    // Used for both No and Escape: the custom columns stay, but the other columns are still
    // removed.
    const keepCustom = () => resolve(others);
    showModal({
      type: MODAL_TYPE.DESTRUCT,
      title: localize('reports.deleteCustomColumns'),
      content: localize(text),
      buttons: [
        button('cancel', localize('core.no'), keepCustom, DESTRUCTIVE_SECONDARY),
        button('ok', localize('core.yes'), () => resolve(removed), DESTRUCTIVE),
      ],
      onEsc: keepCustom,
    });
  });
}
