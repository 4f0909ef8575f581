/*
 * Lays out the popup's two levels of tabs and renders the section that is open. The open section
 * belongs to the parent: both levels only call onOpen, and the new section comes back as a prop.
 * What must outlast a switch between sections, namely the summary's search text and its seen
 * pages, is held here, because the section components are unmounted when another one opens.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { useFocusAfterWork } from '../../../core/react/hooks/useFocusAfterWork';
import { buildMessage } from '../../../core/text/messages';
import { AriaLiveRegion } from '../../display/AriaLiveRegion';
import { ButtonsTabs } from '../../display/ButtonsTabs';
import { TabsNav } from '../../tabs/TabsNav';
import { SelectorCountersUtils } from '../SelectorCountersUtils';
import { BrowseSection } from './sections/BrowseSection';
import {
  browseSections,
  type EmployeesScope,
  isBrowseSection,
  type SelectorSection,
} from './sections/browseSections';
import type { SeenPages } from './sections/SelectedTable';
import { SelectionFilter } from './sections/SelectionFilter';
import { SelectionSummary } from './sections/SelectionSummary';
import type { SelectedEntity } from './sections/selectedEntities';
import type { SelectionDraft, WorkingSelection } from './selection/SelectionDraft';
import './texts';

interface SelectorTabsProps {
  draft: SelectionDraft;
  selection: WorkingSelection;
  section: SelectorSection;
  onOpen: (section: SelectorSection) => void;
  /** The sections in which the user can add employees, groups or the like to the selection. */
  available: readonly SelectorSection[];
  scope: EmployeesScope;
  /**
   * Only tells the focus hook when work starts and ends; unlike isLocked, it doesn't make the tabs
   * inert.
   */
  isBusy: boolean;
  /** Whether the selection of employees can't be changed at the moment. */
  isLocked: boolean;
  onEditList: (list: SelectedEntity) => void;
}

/** The tabs of the popup for selecting employees: some for finding them, one with the selected ones. */
export function SelectorTabs({
  draft,
  selection,
  section,
  onOpen,
  available,
  scope,
  isBusy,
  isLocked,
  onEditList,
}: SelectorTabsProps) {
  // The reset below runs during rendering, and its check for a non-empty search keeps it from
  // repeating endlessly.
  const [search, setSearch] = useState('');
  // Clears the search once nothing is selected, since the search field is hidden then.
  if (search && SelectorCountersUtils.isSelectorFullyEmpty(selection)) setSearch('');
  // One Map for the component's whole life, handed to the summary as a mutable store. Changing its
  // entries doesn't cause a render.
  const [seenPages] = useState<SeenPages>(() => new Map());
  const content = useFocusAfterWork<HTMLDivElement>(isBusy);
  const isSummary = section === 'SELECTION_SUMMARY';
  // Counts accounts of all kinds, not just employees: with 12 visible, of which 2 are service
  // accounts and 1 is an OAuth application, the text has 12, while countAccounts would give 9
  // employees.
  const count = buildMessage(
    localize('core.employeesSelectorSelected'),
    selection.counters.visible,
  );
  // The live region gets a memoized array, which is replaced only when the count's text changes,
  // not on each render. Returning to the available tab opens ACCOUNTS, whichever section was open
  // before. The second level is left out if there is just one section to choose. The key on
  // BrowseSection forces a fresh instance per section, so no state of one list carries over into
  // the next.
  return (
    <div className="c-employee-lookup-tabs" inert={isLocked}>
      <AriaLiveRegion messages={useMemo(() => [count], [count])} />
      <div className="c-employee-lookup-tabs__first-level-nav">
        <ButtonsTabs
          selectedTab={isSummary ? 'SELECTED' : 'AVAILABLE'}
          onTabChange={(id) => onOpen(id === 'SELECTED' ? 'SELECTION_SUMMARY' : 'ACCOUNTS')}
        >
          <ButtonsTabs.Tab id="AVAILABLE">{localize('core.available')}</ButtonsTabs.Tab>
          <ButtonsTabs.Tab id="SELECTED">{count}</ButtonsTabs.Tab>
        </ButtonsTabs>
      </div>
      {!isSummary && available.length > 1 && (
        <div className="c-employee-lookup-tabs__second-level-nav">
          <TabsNav
            items={available.map((id) => ({ id, label: localize(getTitle(id)) }))}
            selectedItemId={section}
            onNavigate={(id) => onOpen(id as SelectorSection)}
          />
        </div>
      )}
      <div ref={content} className="c-employee-lookup-tabs__content">
        {isBrowseSection(section) && (
          <BrowseSection
            key={section}
            id={section}
            draft={draft}
            selection={selection}
            scope={scope}
          />
        )}
        {section === 'ADVANCED_FILTER' && <SelectionFilter draft={draft} selection={selection} />}
        {isSummary && (
          <SelectionSummary
            draft={draft}
            selection={selection}
            search={search}
            seenPages={seenPages}
            onEditList={onEditList}
            onSearch={setSearch}
          />
        )}
      </div>
    </div>
  );
}

/**
 * Each id that isn't a browse section gets the filter's title, so the available sections must not
 * include SELECTION_SUMMARY, which would be mislabeled.
 */
const getTitle = (id: SelectorSection) =>
  isBrowseSection(id) ? browseSections[id].title : 'core.employeesSelectorAdvancedFilter';
