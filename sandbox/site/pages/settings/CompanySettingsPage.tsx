/*
 * Shows the company's employers, jobs and articles as a hub of links, next to fixed links to cost
 * centers and letters. The loaded map goes to CompanyMapHub, which derives the groups and the card
 * from it. The placeholder shown while loading feeds a made-up map through the same component, so
 * a change to the hub's layout applies to both.
 */
import { localize } from '@tovu/i18n';
import { HubLayout } from '../../../../ui/platform/components/hub/HubLayout';
import type { HubGroup } from '../../../../ui/platform/components/hub/hubRecords';
import { PageLayout } from '../../../../ui/platform/components/pageLayout/PageLayout';
import { type CompanyMap, loadCompanyMap } from '../../data/companyMap';
import { Loaded } from '../../parts/Loaded';
import { Waiting } from '../../parts/Waiting';
import { COST_CENTER_TREES } from './costCenterTrees';
import './CompanySettingsPage.css';
import '../../../../ui/platform/app/shell/texts';
import '../letters/texts';
import './texts';

/** An overview of the company's employers and jobs. */
export const CompanySettingsPage = () => (
  <PageLayout>
    <PageLayout.Header title={localize('site.companySettings.title')} />
    <PageLayout.Content>
      <Loaded load={loadCompanyMap} skeleton={<LoadingMap />}>
        {(map) => <CompanyMapHub map={map} />}
      </Loaded>
    </PageLayout.Content>
  </PageLayout>
);

const CompanyMapHub = ({ map }: { map: CompanyMap }) => (
  <div className="site-company-map">
    <HubLayout
      groups={getGroups(map)}
      card={getCard(map)}
      columnBreakpoints={COLUMNS}
      isSeeAllExpanded
      disablePaddings
      popupTitle={localize('site.companySettings.title')}
    />
  </div>
);

/** The number of columns by the page's width. Names are short, so two columns fit on a tablet. */
const COLUMNS = { 0: 1, 700: 2, 960: 3 };

/** The page's placeholder: the same layout with bars instead of names. */
const LoadingMap = () => (
  <Waiting className="site-loading-map">
    <CompanyMapHub map={UNKNOWN} />
  </Waiting>
);

/**
 * Serves as the mapping function of Array.from, which passes the index as second argument. The
 * index becomes the id, so six entries get the ids 0 to 5 and their link ids stay distinct.
 */
const toUnknown = (_: unknown, id: number) => ({ id, display_name: '', label: '', ds_alias: '-' });
/**
 * The lists must not be empty: getGroups drops categories without links and getCard returns
 * nothing without articles, so the placeholder would lose those areas.
 */
const UNKNOWN: CompanyMap = {
  employers: Array.from({ length: 6 }, toUnknown),
  jobs: Array.from({ length: 6 }, toUnknown),
  articles: Array.from({ length: 3 }, toUnknown),
};

/**
 * Builds the hub's groups in the order in which they are returned. A category without links is
 * filtered out: with four employers and no jobs, only `employers` remains.
 */
function getGroups({ jobs, employers }: CompanyMap): HubGroup[] {
  const categories = [
    {
      categoryId: 'employers',
      label: localize('site.companySettings.byEmployer'),
      links: employers.map(({ id, display_name }) => ({
        linkId: `employer-${id}`,
        label: display_name,
        url: `team/people?ein=${id}`,
      })),
    },
    {
      categoryId: 'jobs',
      label: localize('site.companySettings.byJob'),
      links: jobs.map(({ id, display_name }) => ({
        linkId: `job-${id}`,
        label: display_name,
        url: `team/people?job=${id}`,
      })),
    },
  ].filter(({ links }) => links.length > 0);
  const people = {
    id: 'people',
    label: localize('site.companySettings.people'),
    icon: 'icon-team',
    categories,
  };
  // One link for each known tree. The name in the URL, such as `tree=project`, has to come from
  // COST_CENTER_TREES, because the cost center page looks it up there.
  const costCenters = {
    id: 'costCenters',
    label: localize('site.costCenters.title'),
    icon: 'icon-cc',
    links: COST_CENTER_TREES.map((tree) => ({
      linkId: `tree-${tree}`,
      label: localize(`site.costCenters.trees.${tree}`),
      url: `settings/costCenters?tree=${tree}`,
    })),
  };
  const letters = {
    id: 'letters',
    label: localize('site.letters.title'),
    icon: 'icon-email',
    links: [
      { linkId: 'letters', label: localize('site.letters.all'), url: 'settings/letters' },
      {
        linkId: 'newLetter',
        label: localize('site.letters.write'),
        url: 'settings/letters?id=new',
      },
    ],
  };
  // Without employers and jobs, the people group would be an empty heading, so it is left out. The
  // other two groups don't depend on the map and are present in any case.
  return [...(categories.length ? [people] : []), costCenters, letters];
}

/**
 * Returns undefined if there are no articles, so the hub gets no card. Each link keeps the
 * article's other properties, while its id only survives as part of `linkId`: 7 becomes
 * `article-7`.
 */
const getCard = ({ articles }: CompanyMap) =>
  articles.length
    ? {
        categories: [
          {
            categoryId: 'articles',
            label: localize('site.companySettings.articles'),
            icon: 'icon-idea',
            links: articles.map(({ id, ...article }) => ({
              ...article,
              linkId: `article-${id}`,
              url: '',
              recentLinkUrl: article.ds_alias,
            })),
          },
        ],
      }
    : undefined;
