import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { SearchInput } from '../../../components/formControls/search/SearchInput';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { classNames } from '../../../core/dom/domUtils';
import type { ModifiersValue } from '../../../core/react/classNames';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { ResumeSearchTooltip } from './ResumeSearchTooltip';
import {
  findSearch,
  readSearchText,
  SEARCH_SELECTOR_TYPES,
  type SearchType,
  withSearchTexts,
} from './searchSelectors';
import './texts';
import './headerSearch.css';

interface HeaderSearchComponentProps {
  selectors: readonly ReportSelector[];
  /** Gets all parameters of the report, and runs it with them. */
  onApplySelectors: (selectors: ReportSelector[]) => unknown;
  /** Of the button, where there is one. */
  modifiers?: ModifiersValue;
  /** A button that opens a popup, or fields for a report inside another page. */
  mode?: 'mobile' | 'embedded';
}

/** The searches of a report: in its rows, and in the resumes of applicants. */
export function HeaderSearchComponent({
  selectors,
  onApplySelectors,
  modifiers,
  mode,
}: HeaderSearchComponentProps) {
  const quickFind = findSearch(selectors, 'TextSearch');
  const resumeSearch = findSearch(selectors, 'FullTextSearch');
  if (!quickFind && !resumeSearch) return null;

  if (mode === 'mobile') {
    const openPopup = async () => {
      const { SearchPopupContainer } = await loadPart(import('./SearchPopupContainer'));
      ViewPopupService.showPopup({
        baseId: 'report_search',
        componentElement: (
          <SearchPopupContainer
            selectors={selectors}
            quickFindSelector={quickFind}
            resumeSearchSelector={resumeSearch}
            onApplySelectors={onApplySelectors}
          />
        ),
      });
    };
    return (
      <div className="c-search-selectors-mobile" data-test="ReportsFrameworkMobileHeaderSearch">
        <IconButton
          iconName="icon-search"
          ariaLabel={localize('core.search')}
          modifiers={modifiers}
          trackingId="987f2d0d-f1c8-4e02-bbb5-af3ee67b471e"
          onClick={() => void openPopup().catch(console.error)}
        />
      </div>
    );
  }

  const search = (text: string, type: SearchType) =>
    onApplySelectors(withSearchTexts(selectors, { [type]: text }));
  return (
    <div
      className={classNames('c-search-selectors', {
        'm-embedded': mode === 'embedded',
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
      onEscape={showAll}
    />
  );
}
