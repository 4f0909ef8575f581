/*
 * Shows the links from loadExplorerLinks in groups that start open. GROUPS sets the order and the
 * icons, and each id in it is also the key of a list in the loaded links and of a text. A group
 * whose list is empty is left out.
 */
import { localize } from '@tovu/i18n';
import { HubLayout } from '../../../../ui/platform/components/hub/HubLayout';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { loadExplorerLinks } from '../../data/explorer';
import { Loaded } from '../../parts/Loaded';
import { Subtitle } from '../../parts/Subtitle';
import './texts';

/** The reports that can be explored, and the user's own views of them. */
export const ExplorerPage = () => (
  <PageLayout>
    <PageLayout.Header title={localize('site.explorer.title')} />
    <PageLayout.Content>
      <Subtitle>{localize('site.explorer.subtitle')}</Subtitle>
      <Loaded load={loadExplorerLinks}>
        {(links) => (
          <HubLayout
            groups={GROUPS.filter(({ id }) => links[id].length).map(({ id, icon }) => ({
              id,
              icon,
              label: localize(`site.explorer.${id}`),
              isOpenAtFirst: true,
              links: links[id].map(({ label, url, charts }) => ({
                linkId: url,
                label,
                url,
                description: charts ? localize('site.explorer.charts', { count: charts }) : '',
              })),
            }))}
            columnBreakpoints={COLUMNS}
            descriptionsToggleInitValue
            disablePaddings
          />
        )}
      </Loaded>
    </PageLayout.Content>
  </PageLayout>
);

/**
 * A new id needs a list of that name in the loaded links and a text under `site.explorer`. With
 * `as const`, the ids keep their literal types, so the compiler can check `links[id]`.
 */
const GROUPS = [
  { id: 'reports', icon: 'icon-pivot' },
  { id: 'views', icon: 'icon-username' },
] as const;

const COLUMNS = { 0: 1, 700: 2 };
