/*
 * Renders a field for each search the report has and turns a submitted text into a new selector
 * list for `onApplySelectors`. Until then, the text is a draft in the shared `typed` map, stored
 * with the text that was applied when it was typed. Both fields use the same `SearchField` and
 * differ in title, type and wrapper. Submitting a text or clearing an applied one ends in
 * `search`, which drops the draft first.
 */
import { localize } from '@tovu/i18n';
import { SearchInput } from '../../../components/formControls/search/SearchInput';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ResumeSearchTooltip } from './ResumeSearchTooltip';
import {
  readSearchText,
  readTypedText,
  SEARCH_SELECTOR_TYPES,
  type SearchType,
  type TypedSearches,
  withSearchTexts,
} from './searchSelectors';
import './texts';
import './headerSearch.css';

export interface HeaderSearchFieldsProps {
  selectors: readonly ReportSelector[];
  onApplySelectors: (selectors: ReportSelector[]) => unknown;
  quickFind?: ReportSelector;
  resumeSearch?: ReportSelector;
  typed?: TypedSearches;
  isEmbedded: boolean;
}

export function HeaderSearchFields({
  selectors,
  onApplySelectors,
  quickFind,
  resumeSearch,
  typed,
  isEmbedded,
}: HeaderSearchFieldsProps) {
  // Writes the text to all selectors of this type, though the field shows only one of them. The
  // other type keeps its parameters and its draft.
  const search = (text: string, type: SearchType) => {
    // Without this, a draft "lift" typed over the applied "crane" would come back once "crane" is
    // applied again, since `readTypedText` compares only the applied texts.
    typed?.delete(type);
    return onApplySelectors(withSearchTexts(selectors, { [type]: text }));
  };
  return (
    <div
      className={classNames('c-search-selectors', {
        'm-embedded': isEmbedded,
        'm-two-searches': Boolean(quickFind && resumeSearch),
      })}
      data-test="ReportsFrameworkDesktopHeaderSearch"
    >
      {quickFind && (
        <QuickFindComponent
          selectorType={SEARCH_SELECTOR_TYPES.TextSearch}
          parameters={quickFind.parameters}
          typed={typed}
          onSearch={search}
        />
      )}
      {resumeSearch && (
        <ResumeSearchComponent
          selectorType={SEARCH_SELECTOR_TYPES.FullTextSearch}
          parameters={resumeSearch.parameters}
          typed={typed}
          onSearch={search}
        />
      )}
    </div>
  );
}

interface SearchFieldProps {
  selectorType: SearchType;
  parameters: ReportSelector['parameters'];
  typed?: TypedSearches;
  onSearch: (text: string, selectorType: SearchType) => unknown;
}

export const QuickFindComponent = (props: SearchFieldProps) => (
  <div className="c-quick-find">
    <SearchField {...props} title={localize('reports.quickFind')} />
  </div>
);

export const ResumeSearchComponent = (props: SearchFieldProps) => (
  <ResumeSearchTooltip>
    <SearchField {...props} title={localize('reports.resumeSearch')} />
  </ResumeSearchTooltip>
);

function SearchField({
  selectorType,
  parameters,
  typed,
  onSearch,
  title,
}: SearchFieldProps & { title: string }) {
  // Marks which applied text a draft belongs to, and decides whether clearing runs a search: with
  // nothing applied, `showAll` does nothing.
  const applied = readSearchText(parameters);
  // A user who clears the field wants to see all rows again.
  const showAll = () => applied && onSearch('', selectorType);
  // Changing the map triggers no render, so `value` picks up a draft only when something else
  // renders the field or it mounts again.
  return (
    <SearchInput
      value={readTypedText(selectorType, parameters, typed)}
      placeholder={title}
      ariaLabel={title}
      onChange={(text) => typed?.set(selectorType, { text, applied })}
      onSearch={(text) => onSearch(text, selectorType)}
      onClear={showAll}
    />
  );
}
