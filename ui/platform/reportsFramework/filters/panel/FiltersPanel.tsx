/*
 * Draws a report's filters in tabs inside a side panel and decides what the Apply button does with
 * them. No filter values are kept here: each edit leaves through a callback prop and comes back as
 * new props from the container that wraps the view. On the way, `useEdits` notes whether the user
 * has changed something, and the close handle reads those notes to decide whether to ask first.
 * Apply is disabled while there are real errors, but stays enabled when values are merely missing,
 * so that a click can point at them.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { SidePanel } from '../../../components/popups/SidePanel';
import { Tab, TabsSet } from '../../../components/tabs/TabsSet';
import { focusFirstFocusableItemInContainer } from '../../../core/dom/focusableItems';
import { useEffectOnce, useEvent } from '../../../core/react/hooks/commonHooks';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { FilterTab } from '../../model/filters/FilterTab';
import { SelectorsList } from '../../selectors/SelectorsList';
import { ColumnFiltersTab } from '../columns/ColumnFiltersTab';
import { CustomFilterTab } from './CustomFilterTab';
import type { FiltersPanelProps, SuppliedFilters } from './filtersPanelProps';
import { getSelectorProblems } from './getSelectorProblems';
import { withFiltersPanelContainer } from './withFiltersPanelContainer';
import '../texts';
import './FiltersPanel.css';

/**
 * Where both prop types declare a name, the supplied one wins. Here `tab` is therefore required,
 * and `onApply` takes no arguments and returns a promise.
 */
type FiltersPanelViewProps = Omit<FiltersPanelProps, keyof SuppliedFilters> &
  SuppliedFilters & {
    /** `componentClose` is called before the panel closes. If it rejects, the panel stays open. */
    ref?: Ref<{ componentClose(): unknown }>;
  };

/** A selector with messages about what is wrong. */
const WRONG = '.c-selector-editor[aria-describedby]';

/** The panel with all filters of a report: selectors, column filters, and the custom filter. */
export function FiltersPanelView(props: FiltersPanelViewProps) {
  const { selectors, filters, columns, onFilterChange } = props;
  const edits = useEdits(props);
  // Asks for fresh selector options once, when the panel mounts. The container sends no request if
  // no selector depends on another.
  useEffectOnce(props.onSelectorsRefresh);

  // With two faulty selectors of which one is just empty, `hasErrors` is true and Apply is
  // disabled. If both are just empty, `hasErrors` is false and Apply runs `askForMissing`.
  const { errors, hasErrors, empty } = getSelectorProblems(selectors);
  const selectorsRef = useRef<HTMLDivElement>(null);
  /** Shows which values are missing, instead of applying the filters. */
  const askForMissing = () => {
    // The query below reads the DOM, so the tab switch and the changed selectors must be rendered
    // before it runs. Without `flushSync`, React could render them later, and the search would see
    // the old markup.
    flushSync(() => {
      props.onTabChange(FilterTab.GLOBAL);
      // Calls the prop directly instead of `edits.changeSelector`, so emptying `unvisited` doesn't
      // count as a change by the user.
      for (const { name, parameters } of empty) {
        props.onSelectorChange(name, { ...parameters, unvisited: [] });
      }
    });
    // A field marked invalid gets the focus first. If there is none, the focus goes to the first
    // focusable item of the first selector that has a message.
    const field = selectorsRef.current?.querySelector<HTMLElement>('[aria-invalid="true"]');
    if (field) field.focus();
    else focusFirstFocusableItemInContainer(selectorsRef.current?.querySelector(WRONG));
  };
  // A missing list and an empty list of errors both count as no error.
  const hasColumnErrors = Object.values(filters).some(
    ({ rawValuesErrors }) => rawValuesErrors?.length,
  );
  // `some` is false for an empty list, so the Global tab is left out both without selectors and
  // when all of them are of the type `CustomFilterOptions`.
  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={localize('core.filters')} onClose={props.close} />
      <SidePanel.Body>
        <TabsSet modifiers="m-full-area" selectedTab={props.tab} onChange={props.onTabChange}>
          {selectors.some(({ type }) => type !== 'CustomFilterOptions') && (
            <Tab
              id={FilterTab.GLOBAL}
              label={localize('reports.global')}
              indicator={hasErrors ? 'error' : undefined}
              trackingId="reports_filters_global"
            >
              {errors.length > 0 && (
                <div className="c-selectors-tab-errors">
                  <InlineMessages>
                    {errors.map((error) => (
                      <InlineMessages.Error key={error}>{error}</InlineMessages.Error>
                    ))}
                  </InlineMessages>
                </div>
              )}
              <div ref={selectorsRef} onClickCapture={edits.touch} onInputCapture={edits.touch}>
                <SelectorsList selectors={selectors} onChange={edits.changeSelector} />
              </div>
            </Tab>
          )}
          <Tab
            id={FilterTab.COLUMN}
            label={localize('reports.column')}
            indicator={hasColumnErrors ? 'error' : undefined}
            trackingId="reports_filters_column"
          >
            <ColumnFiltersTab
              filters={filters}
              columns={columns}
              groups={props.groups}
              focusedFieldName={props.focusedFieldName}
              onClearAll={edits.following(() => props.onClearAllFilters())}
              onChange={edits.following(onFilterChange)}
            />
          </Tab>
          {props.isCustomFilterUsageAllowed && (
            <Tab
              id={FilterTab.CUSTOM_FILTER}
              label={localize('reports.custom')}
              trackingId="reports_filters_custom"
            >
              <CustomFilterTab
                {...props}
                onCustomFilterChange={edits.following(props.onCustomFilterChange)}
                onCustomFilterToggle={edits.following(props.onCustomFilterToggle)}
              />
            </Tab>
          )}
        </TabsSet>
      </SidePanel.Body>
      <SidePanel.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={edits.cancel} />
        <StyledButton
          primary
          label={localize('core.apply')}
          disabled={hasErrors || hasColumnErrors}
          aria-busy={edits.isApplying}
          onClick={empty.length ? askForMissing : edits.apply}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/**
 * Escape, the close button and a click beside the panel ask the user before they drop changes. The Cancel
 * button drops changes without a question. Values that editors set by themselves don't count as changes.
 */
function useEdits({ ref, onApply, onCancel, onSelectorChange }: FiltersPanelViewProps) {
  // Kept in a ref because no flag affects what is drawn. It is the same object in every render, so
  // handlers and the close handle share it. The flags only go from false to true.
  const state = useRef({ isTouched: false, isChanged: false, isDone: false }).current;
  const [isApplying, setIsApplying] = useState(false);
  // After Cancel or Apply, `isDone` lets the panel close without a question. Otherwise the guard
  // learns from `isChanged` whether there is something to lose.
  useImperativeHandle(ref, () => ({
    componentClose: () => state.isDone || LeaveGuard.leavePopup({ isDirty: state.isChanged }),
  }));
  // Wraps a callback so that calling it marks the filters as changed first. Column and custom
  // filters use it, so their edits count without a previous touch.
  const following =
    <Args extends unknown[]>(change: (...args: Args) => unknown) =>
    (...args: Args) => {
      state.isChanged = true;
      void change(...args);
    };
  return {
    isApplying,
    following,
    // Runs in the capture phase, before the handlers of the editor that was clicked or typed in,
    // so the flag is already set when that editor reports its change.
    touch() {
      state.isTouched = true;
    },
    changeSelector: useEvent((...[name, parameters]: Parameters<typeof onSelectorChange>) => {
      // A change reported before any click or input leaves `isChanged` false. After the first
      // touch, each change sets it, and it stays set.
      state.isChanged ||= state.isTouched;
      onSelectorChange(name, parameters);
    }),
    // The flag must be set first, because `onCancel` closes the panel, and closing may consult it.
    cancel() {
      state.isDone = true;
      onCancel();
    },
    // `onApply` closes the panel before its promise resolves, so `isDone` has to be set before the
    // call. The busy mark is removed even if applying fails.
    async apply() {
      state.isDone = true;
      setIsApplying(true);
      try {
        await onApply();
      } finally {
        setIsApplying(false);
      }
    },
  };
}

/** The filters panel with a copy of the report's filters, which the user edits and applies. */
export const FiltersPanel = withFiltersPanelContainer(FiltersPanelView);
