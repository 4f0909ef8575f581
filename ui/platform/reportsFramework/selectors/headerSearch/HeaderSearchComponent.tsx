import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { classNames } from '../../../core/dom/domUtils';
import type { ModifiersValue } from '../../../core/react/classNames';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { HeaderSearchFieldsProps } from './HeaderSearchFields';
import { findSearch, readSearchText, type TypedSearches } from './searchSelectors';
import './texts';
import './headerSearch.css';

/** The search fields in a report's header. Loaded on demand, since phones show only a button. */
const HeaderSearchFields = onDemand<HeaderSearchFieldsProps>(
  async () => (await loadPart(import('./HeaderSearchFields'))).HeaderSearchFields,
  () => <div className="c-search-selectors m-loading" />,
);

interface HeaderSearchComponentProps {
  selectors: readonly ReportSelector[];
  /** Takes all selectors of the report, and runs the report with them. */
  onApplySelectors: (selectors: ReportSelector[]) => unknown;
  /** Modifiers of the search button, which is only rendered in the mode "mobile". */
  modifiers?: ModifiersValue;
  /** Texts that the user has typed but not searched for. They outlast the fields, which may be unmounted. */
  typed?: TypedSearches;
  /** "mobile" renders a search button that opens a popup. "embedded" is for a report in another page. */
  mode?: 'mobile' | 'embedded';
}

/** The searches of a report: in its rows, and in the resumes of applicants. */
export function HeaderSearchComponent({
  selectors,
  onApplySelectors,
  modifiers,
  typed,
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
            typed={typed}
          />
        ),
      });
    };
    const applied = [quickFind, resumeSearch]
      .map((selector) => readSearchText(selector?.parameters))
      .filter(Boolean)
      .join(', ');
    return (
      <div className="c-search-selectors-mobile" data-test="ReportsFrameworkMobileHeaderSearch">
        <IconButton
          iconName="icon-search"
          ariaLabel={localize('core.search')}
          // The search field is hidden, so only this tooltip says that a search reduces the rows.
          title={applied || undefined}
          modifiers={classNames(modifiers, applied && 'm-active')}
          trackingId="987f2d0d-f1c8-4e02-bbb5-af3ee67b471e"
          onClick={() => void openPopup().catch(console.error)}
        />
      </div>
    );
  }

  return (
    <HeaderSearchFields
      selectors={selectors}
      onApplySelectors={onApplySelectors}
      quickFind={quickFind}
      resumeSearch={resumeSearch}
      typed={typed}
      isEmbedded={mode === 'embedded'}
    />
  );
}
