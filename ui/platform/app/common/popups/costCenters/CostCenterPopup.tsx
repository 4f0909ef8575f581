/*
 * Shows up to three views for choosing cost centers, and reports the choice to the caller through
 * `onCCSelect`. With single selection, a click in any view reports at once. With multiple
 * selection, the list and the tree collect their changes in `useCostCenterChoice` until the Apply
 * button calls `apply`, while a search result is still reported at once, together with what was
 * chosen before. The popup doesn't close itself after a choice; it only tracks whether unsaved
 * changes must be guarded when it is closed.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import type {
  CostCenterPopupProps,
  CostCenterSelection,
} from '../../../../components/costCenters/costCenterPopupSlot';
import { LookupReportOnDemand } from '../../../../components/lookupsReportBased/LookupReportOnDemand';
import { POPUP_WIDTH, PopupWrapper } from '../../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { Tab, TabsSet } from '../../../../components/tabs/TabsSet';
import { useEffectOnce } from '../../../../core/react/hooks/commonHooks';
import { isMobileLayout } from '../../../../core/shell/isMobileLayout';
import { LeaveGuard } from '../../../../core/unsavedChanges/LeaveGuard';
import { useDirtyState } from '../../../../core/unsavedChanges/useDirtyState';
import {
  CostCenterService,
  getDefaultViewType,
} from '../../../../services/costCenters/CostCenterService';
import { ApplyButton } from './ApplyButton';
import { CostCenterSearch } from './CostCenterSearch';
import { ViewCostCenterAccountsConverter } from './reportPopup/ViewCostCenterAccountsConverter';
import { TreeTab } from './tree/TreeTab';
import { findNode } from './tree/treeNodes';
import { useCostCenterTree } from './tree/useCostCenterTree';
import { useCostCenterChoice } from './useCostCenterChoice';
import './CostCenterPopup.css';
import './texts';

type View = CostCenterSelection['view'];

/**
 * Stands outside of the component, so that the list gets the same object each time the popup
 * renders.
 */
const CONVERTERS = { 'view-cost-center-accounts': ViewCostCenterAccountsConverter };
const TRACKING_IDS: Record<View, string> = {
  listView: '67ed71d1-e7bb-42bd-a9eb-c31ae19b5dc1',
  treeView: '0accdc17-8f07-47c6-82c7-9a513aaa55f3',
  searchView: '743e727e-7c94-42ba-9451-f055b73e14b3',
};

/** Finds cost centers in a list, in their tree or by name, and passes the selected ones to `onCCSelect`. */
export function CostCenterPopup({
  costCenterProvider,
  title = localize('core.browseSelectCostCenters'),
  isSearchAvailable,
  isTreeAvailable,
  isMultiSelect = false,
  isSameCCLevelsRequired = false,
  isSchedulableCC = false,
  isMCCView,
  isMSCCView,
  onCCSelect,
  selectedItems = new Set(),
  ccLevel,
  selectedCCRows = [],
  reportURI = '/lookup/CostCenterLookup',
  rowKeyType = 'number',
  ccParams,
  isDefaultList = true,
  extraFooterElement,
  close,
  ref,
}: CostCenterPopupProps & ShownInPopup & { ref?: Ref<{ componentClose(): Promise<void> }> }) {
  // The list and the search don't appear where all cost centers must be of the same level. Then
  // only the tree is left, which is told about this rule.
  const isListed = isSearchAvailable && !isSameCCLevelsRequired;
  // The order here is that of the tabs, and the first view is also the fallback for the one shown
  // at the start.
  const views = [
    ...(isListed ? ['listView' as const] : []),
    ...(isTreeAvailable ? ['treeView' as const] : []),
    ...(isListed && isMobileLayout() ? ['searchView' as const] : []),
  ];
  // Prefers the search on mobile layouts, and otherwise the list or the tree, as `isDefaultList`
  // says. If that view isn't offered, the first one is taken: with only the tree available, a
  // desktop prefers `listView`, doesn't find it and opens `treeView`. Without any view, this is
  // undefined.
  const [activeView, setActiveView] = useState(() => {
    const preferred = isMobileLayout() ? 'searchView' : isDefaultList ? 'listView' : 'treeView';
    return views.find((view) => view === preferred) ?? views[0];
  });
  const branches = useCostCenterTree(costCenterProvider);
  // Holds one choice in two shapes: `chosen` has rows with values and names for the list, and
  // `selection` has ids and their level for the tree. The props only provide where it starts.
  const { chosen, selection, isChanged, setRows, setSelection } = useCostCenterChoice({
    rows: selectedCCRows,
    ids: selectedItems,
    level: ccLevel,
    rowKeyType,
  });

  const changeView = (view?: View) => {
    // The tree is loaded when its tab is opened, so those who stay in the list don't wait for it.
    if (view === 'treeView') branches.load();
    setActiveView(view);
    // Remembers the view as the default for this kind of popup. The tab changes without waiting
    // for that, and a failure is only logged.
    const view_type = getDefaultViewType({ isMCCView, isMSCCView, isSCCView: isSchedulableCC });
    CostCenterService.updateDefaultView({
      view_type,
      is_default_list: view === 'listView',
    }).catch(console.error);
  };
  // Runs the same steps for the view shown first. Without this, a popup that opens with the tree
  // wouldn't load it.
  useEffectOnce(() => changeView(activeView));

  // A ref and not state, since `componentClose` may be called before the next render and must
  // already see that the choice was applied.
  const isApplied = useRef(false);
  // With single selection, nothing is left to lose, since each choice is reported at once.
  const isDirty = isMultiSelect && isChanged;
  useDirtyState(isDirty);
  useImperativeHandle(ref, () => ({
    componentClose: () => LeaveGuard.leavePopup({ isDirty: isDirty && !isApplied.current }),
  }));

  // `ccType` is "home" or "float" if one of the extra choices of `ApplyButton` was used, and
  // undefined for a plain Apply.
  const apply = (ccType?: CostCenterSelection['ccType']) => {
    if (!activeView) return;
    // Must come before `onCCSelect`: if the caller closes the popup from there, the applied
    // changes would otherwise still count as unsaved.
    isApplied.current = true;
    // The list reports rows with names, while the other views report a set of ids with their
    // level. Callers use `view` to tell the two apart.
    if (activeView === 'listView') {
      onCCSelect({ selectedCCs: chosen, view: activeView, ccType });
      return;
    }
    // `center` adds the details of the node if exactly one is selected and the tree is loaded.
    // With two ids, or before the tree has been loaded, it stays undefined.
    const { ids, level } = selection;
    const [only] = ids;
    const center =
      ids.size === 1 && only !== undefined && branches.tree
        ? findNode(branches.tree, only)
        : undefined;
    onCCSelect({ selectedCCs: ids, view: activeView, ccType, ccLevel: level, center });
  };

  // Covers the first load of the tree and that of single branches. It holds back the Apply button
  // only while the tree is the active view.
  const isLoadingTree = branches.isLoading || branches.loadingIds.size > 0;
  // Only elements are created here. A panel is mounted only if its view is in `views`, so the
  // search does nothing on a desktop.
  const panels: Record<View, React.ReactNode> = {
    listView: (
      <LookupReportOnDemand
        reportURI={reportURI}
        isMultiSelect={isMultiSelect}
        reportParams={ccParams}
        reportRowSelectionSettings={{ rowKeyType }}
        externalDataCellConverters={CONVERTERS}
        selectedRows={chosen.map(({ value, name = '' }) => ({ value, name }))}
        onChangeSelectedRows={(rows) => {
          // With single selection, an empty list of rows is ignored, so that clearing the row
          // doesn't report an empty choice.
          if (isMultiSelect) setRows(rows);
          else if (rows.length) onCCSelect({ selectedCCs: rows, view: 'listView' });
        }}
      />
    ),
    treeView: (
      <TreeTab
        branches={branches}
        selection={isMultiSelect ? selection : { ids: selectedItems }}
        isSameLevelRequired={isSameCCLevelsRequired}
        onSelectionChange={isMultiSelect ? (next) => setSelection(next, branches.tree) : undefined}
        onNodeSelect={({ id, display_name }) =>
          onCCSelect({ selectedCCs: { object_id: id, label: display_name }, view: 'treeView' })
        }
      />
    ),
    searchView: (
      <CostCenterSearch
        costCenterProvider={costCenterProvider}
        onCostCenterSelect={({ object_id, label }) => {
          // A search result needs no Apply, so it must mark the choice as applied here, as `apply`
          // does.
          isApplied.current = true;
          // Leaves out the found cost center if it was already chosen, so that it isn't reported
          // twice. Values may be numbers while `object_id` is text: 12 and "12" must count as the
          // same.
          const others = isMultiSelect
            ? chosen.filter(({ value }) => String(value) !== object_id)
            : [];
          onCCSelect({
            selectedCCs: [...others, { value: object_id, name: label }],
            view: 'searchView',
          });
        }}
      />
    ),
  };
  const labels: Record<View, string> = {
    listView: localize('core.listView'),
    treeView: localize('core.treeView'),
    searchView: localize('core.search'),
  };
  return (
    <PopupWrapper width={POPUP_WIDTH.XWIDE} isMaxHeight onClose={() => close?.()}>
      <PopupWrapper.Header title={title} />
      <PopupWrapper.Body>
        <div className="c-cost-center-popup">
          <TabsSet
            modifiers="m-full-area"
            selectedTab={activeView}
            onChange={(id) => changeView(views.find((view) => view === id))}
          >
            {views.map((view) => (
              <Tab key={view} id={view} label={labels[view]} trackingId={TRACKING_IDS[view]}>
                {panels[view]}
              </Tab>
            ))}
          </TabsSet>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton
          label={localize(isMultiSelect ? 'actions.cancel' : 'actions.close')}
          onClick={() => close?.()}
        />
        {extraFooterElement}
        {isMultiSelect && (
          <ApplyButton
            isSchedulable={isSchedulableCC}
            count={chosen.length}
            isWaiting={activeView === 'treeView' && isLoadingTree}
            onApply={apply}
          />
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
