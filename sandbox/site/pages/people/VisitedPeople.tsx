import { localize } from '@tovu/i18n';
import { useLayoutEffect, useState } from 'react';
import { EmployeeLinks } from '../../../../ui/platform/components/employeeLinks/EmployeeLinks';
import { ErrorBoundary } from '../../../../ui/platform/components/messages/ErrorBoundary';
import { RecentlyVisited } from '../../../../ui/platform/components/recentlyVisited/RecentlyVisited';
import { Router } from '../../../../ui/platform/core/router/Router';
import { parseQueryString } from '../../../../ui/platform/core/text/addressQuery';
import { RecentlyVisitedStore } from '../../../../ui/platform/services/recentlyVisited/RecentlyVisitedStore';
import type { Person } from '../../data/people';
import './VisitedPeople.css';
import './texts';

const WORKSPACE = 'people';
const CATEGORY = 'people';

const getCategories = () => [{ id: CATEGORY, label: localize('site.people.visited') }];

/** Whether an employee's page has been opened on this device. Known before the page is painted. */
export function useHasVisits() {
  const [hasVisits, setHasVisits] = useState(false);
  useLayoutEffect(() => {
    RecentlyVisitedStore.getRecentlyVisited(WORKSPACE, getCategories())
      .then(({ categories }) => setHasVisits(categories.some(({ items }) => items.length > 0)))
      .catch(console.error);
  }, []);
  return hasVisits;
}

/** Remembers that the user has opened the employee's page at the current address, from wherever it was. */
export function recordVisit() {
  const visit = { url: Router.getFullPath() };
  RecentlyVisitedStore.updateRecentlyVisited(WORKSPACE, CATEGORY, visit).catch(console.error);
}

/** The employees whose pages the user has opened last. */
export function VisitedPeople() {
  const [categoryConfig] = useState(() => ({
    categories: getCategories(),
    component: VisitedPerson,
  }));
  const hint = <p className="site-visits__hint">{localize('site.people.noVisits')}</p>;
  return (
    // Shows a hint if this list fails, so that the failure doesn't affect the page.
    <ErrorBoundary renderError={() => hint}>
      <div className="site-visits">
        <RecentlyVisited
          workspaceName={WORKSPACE}
          recentlyVisitedId="people"
          categoryConfig={categoryConfig}
          // Employees' pages record their visits themselves, since many pages without this list link to them.
          onTrackLeavePage={() => undefined}
          onParseId={(_, { url }) => Number(parseQueryString(url).id)}
        />
        {hint}
      </div>
    </ErrorBoundary>
  );
}

function VisitedPerson({ data: { account_id, display_name, abbr, _links } }: { data: Person }) {
  // The employee whose page is open needs no link.
  if (account_id === Number(Router.getParam('id'))) return null;
  return (
    <EmployeeLinks
      accountId={account_id}
      fullName={display_name}
      nameAbbreviation={abbr}
      photoUrl={_links.photo_href}
      canViewProfile
      isShowQuickLinks={false}
    />
  );
}
