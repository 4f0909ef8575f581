/*
 * Lists what a selection holds, one section per kind, under a search field whose text goes to all
 * the tables. The selection's counters decide which tables are mounted, so a kind without entries
 * sends no request. The filter is treated apart, since it has no table and must outlast its own
 * removal. The draft and selection are passed on unchanged to each section, and the search text
 * and seen pages belong to the caller.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import type { SelectorRowType } from '../../../../services/selectorLists/selectorTypes';
import { RealTimeSearchInput } from '../../../formControls/search/RealTimeSearchInput';
import { InlineMessages } from '../../../messages/InlineMessages';
import { SelectorCountersUtils } from '../../SelectorCountersUtils';
import type { SelectionDraft, WorkingSelection } from '../selection/SelectionDraft';
import { ListAsEmployeesButton } from './ListAsEmployeesButton';
import { type SeenPages, SelectedTable } from './SelectedTable';
import { SelectionFilter } from './SelectionFilter';
import { type SelectedEntity, selectedEntities } from './selectedEntities';
import '../texts';

interface SelectionSummaryProps {
  draft: SelectionDraft;
  selection: WorkingSelection;
  search: string;
  onSearch: (text: string) => void;
  seenPages: SeenPages;
  onEditList: (list: SelectedEntity) => void;
}

/**
 * The order of the sections on the page. The filter stands among the tables, although it has no
 * entry in `selectedEntities`.
 */
const ORDER: readonly (SelectorRowType | 'filter')[] = [
  ...(['employees', 'lists', 'groups', 'profiles', 'filter'] as const),
  ...(['serviceaccounts', 'oauthapplications'] as const),
];

/** Everything in a selection of employees, with a table for each kind, such as groups. */
export function SelectionSummary({
  search,
  onSearch,
  seenPages,
  onEditList,
  ...shared
}: SelectionSummaryProps) {
  const { counters } = shared.selection;
  // Replaces only the search field with a message. The sections below are still rendered, so a
  // filter just removed stays mounted even if nothing else is left.
  const isEmpty = SelectorCountersUtils.isSelectorFullyEmpty(shared.selection);
  return (
    <div className="c-section-selected">
      {isEmpty ? (
        <InlineMessages>
          <InlineMessages.StaticInfo>
            {localize('core.employeesSelectorNoSelection')}
          </InlineMessages.StaticInfo>
        </InlineMessages>
      ) : (
        <RealTimeSearchInput
          value={search}
          placeholder={localize('core.employeesSelectorSearchEmployeesGroupsAndProfiles')}
          modifiers="m-no-max-width"
          onSearch={onSearch}
        />
      )}
      {ORDER.map((type) => {
        // Must come before the counter is looked up, since `selectedEntities` has no settings for
        // the filter. It is rendered whatever the counters say, because `SelectedFilter` has to
        // remember that there was one.
        if (type === 'filter') return <SelectedFilter key={type} {...shared} />;
        if (!counters[selectedEntities[type].counter]) return null;
        return (
          <SelectedTable
            key={type}
            type={type}
            search={search}
            seenPages={seenPages}
            onEditList={onEditList}
            {...shared}
          />
        );
      })}
    </div>
  );
}

/** The selection's filter. Once removed, it is only hidden, since its editor may still be closing. */
function SelectedFilter(props: Pick<SelectionSummaryProps, 'draft' | 'selection'>) {
  const hasFilter = props.selection.counters.advanced_filter_configured;
  const [hadFilter, setHadFilter] = useState(hasFilter);
  // Setting state while rendering makes React render again at once with the new value. It is never
  // set back: a filter that is added and then removed leaves `hasFilter` false and `hadFilter`
  // true, so the section is hidden but mounted.
  if (hasFilter && !hadFilter) setHadFilter(true);
  if (!hadFilter) return null;
  return (
    <section className="c-section-selected-item" hidden={!hasFilter}>
      <header className="c-section-selected-accounts-table__header">
        <h3 className="c-section-selected__title">
          {localize('core.employeesSelectorAdvancedFilter')}
        </h3>
        <ListAsEmployeesButton type="filter" draft={props.draft} />
      </header>
      <SelectionFilter {...props} />
    </section>
  );
}
