import { localize } from '@tovu/i18n';
import { HubLayout } from '../../../../ui/platform/components/hub/HubLayout';
import type { HubGroup } from '../../../../ui/platform/components/hub/hubRecords';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import type { HubCategoryRecord } from '../../../../ui/platform/services/reports/ReportHubService';
import { type ExplorerLinks, loadLibrary } from '../../data/library';
import { Loaded } from '../../parts/Loaded';
import './texts';

/** The company's reports, by category. Phones have no explorer, so they don't show its links. */
export function LibraryPage() {
  const isPhone = useIsMobileBreakpoint();
  return (
    <PageLayout>
      <PageLayout.Header title={localize('site.library.title')} />
      <PageLayout.Content>
        <Loaded load={loadLibrary}>
          {({ categories, explorer }) => (
            <HubLayout
              groups={[...categories.map(toGroup), ...(isPhone ? [] : [toExplorerGroup(explorer)])]}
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
}

const COLUMNS = { 0: 1, 700: 2 };

const ICONS: Record<string, string> = { people: 'icon-team', time: 'icon-schedule' };

const toGroup = ({ id, label, reports = [] }: HubCategoryRecord): HubGroup => ({
  id,
  label,
  icon: ICONS[id] ?? 'icon-reports',
  isOpenAtFirst: true,
  links: reports.map(({ label: name, show_url: url }) => toLink({ label: name, url })),
});

const toExplorerGroup = ({ reports, views }: ExplorerLinks): HubGroup => ({
  id: 'explorer',
  label: localize('site.library.explorer'),
  icon: 'icon-pivot',
  links: reports.map(toLink),
  categories: views.length
    ? [{ categoryId: 'views', label: localize('site.library.views'), links: views.map(toLink) }]
    : [],
});

const toLink = ({ label, url }: { label: string; url: string }) => ({ linkId: url, label, url });
