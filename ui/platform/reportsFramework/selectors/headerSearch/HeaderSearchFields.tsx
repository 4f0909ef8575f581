import { localize } from '@tovu/i18n';
import { SearchInput } from '../../../components/formControls/search/SearchInput';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ResumeSearchTooltip } from './ResumeSearchTooltip';
import {
  readSearchText,
  SEARCH_SELECTOR_TYPES,
  type SearchType,
  withSearchTexts,
} from './searchSelectors';
import './texts';
import './headerSearch.css';

export interface HeaderSearchFieldsProps {
  selectors: readonly ReportSelector[];
  onApplySelectors: (selectors: ReportSelector[]) => unknown;
  quickFind?: ReportSelector;
  resumeSearch?: ReportSelector;
  isEmbedded: boolean;
}

/** The searches of a report as fields. */
export function HeaderSearchFields({
  selectors,
  onApplySelectors,
  quickFind,
  resumeSearch,
  isEmbedded,
}: HeaderSearchFieldsProps) {
  const search = (text: string, type: SearchType) =>
    onApplySelectors(withSearchTexts(selectors, { [type]: text }));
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
          onSearch={search}
        />
      )}
      {resumeSearch && (
        <ResumeSearchComponent
          selectorType={SEARCH_SELECTOR_TYPES.FullTextSearch}
          parameters={resumeSearch.parameters}
          onSearch={search}
        />
      )}
    </div>
  );
}

interface SearchFieldProps {
  selectorType: SearchType;
  parameters: ReportSelector['parameters'];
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
  onSearch,
  title,
}: SearchFieldProps & { title: string }) {
  const applied = readSearchText(parameters);
  // Whoever empties the field wants to see all rows again.
  const showAll = () => applied && onSearch('', selectorType);
  return (
    <SearchInput
      value={applied}
      placeholder={title}
      ariaLabel={title}
      onSearch={(text) => onSearch(text, selectorType)}
      onClear={showAll}
    />
  );
}
