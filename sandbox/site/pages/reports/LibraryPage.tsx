/*
 * Shows the report categories from ReportHubService as groups of links that start open. The
 * function toGroup converts a category, and a report's `show_url` becomes both the id and the
 * address of its link. If the list of categories or of reports is undefined, it counts as empty.
 */
import { localize } from '@tovu/i18n';
import { HubLayout } from '../../../../ui/platform/components/hub/HubLayout';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import {
  type HubCategoryRecord,
  ReportHubService,
} from '../../../../ui/platform/services/reports/ReportHubService';
import { Loaded } from '../../parts/Loaded';
import './texts';

/**
 * Calls the method on the service, so that `this` is kept and no argument from Loaded is passed
 * on.
 */
const loadCategories = () => ReportHubService.loadCategories();

/** The company's reports, by category. */
export const LibraryPage = () => (
  <PageLayout>
    <PageLayout.Header title={localize('site.library.title')} />
    <PageLayout.Content>
      <Loaded load={loadCategories}>
        {({ categories = [] }) => (
          <HubLayout
            groups={categories.map(toGroup)}
            columnBreakpoints={COLUMNS}
            isSeeAllExpanded
            disablePaddings
            popupTitle={localize('site.library.title')}
          />
        )}
      </Loaded>
    </PageLayout.Content>
  </PageLayout>
);

const COLUMNS = { 0: 1, 700: 2 };

const ICONS: Record<string, string> = { people: 'icon-team', time: 'icon-schedule' };

/**
 * The id 'time' gets 'icon-schedule', while an id that ICONS doesn't list gets 'icon-reports'.
 */
const toGroup = ({ id, label, reports = [] }: HubCategoryRecord) => ({
  id,
  label,
  icon: ICONS[id] ?? 'icon-reports',
  isOpenAtFirst: true,
  links: reports.map((report) => ({
    linkId: report.show_url,
    label: report.label,
    url: report.show_url,
  })),
});
