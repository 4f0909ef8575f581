/*
 * Shows the recently visited links from fixed data, with no service or store involved.
 */
import { SimpleLink } from '../links/SimpleLink';
import { RecentlyVisitedInner } from './RecentlyVisitedInner';

const PagedLink = ({ data }: { data: string }) => (
  <SimpleLink href={`#${encodeURIComponent(data)}`}>{data}</SimpleLink>
);

const categoryConfig = {
  categories: [
    { id: 'people', label: 'People' },
    { id: 'reports', label: 'Reports' },
  ],
  component: PagedLink,
};

/**
 * Four people are more than the list shows at first, so it can be expanded; the single report
 * can't.
 */
export const Visits = () => (
  <RecentlyVisitedInner
    categoryConfig={categoryConfig}
    items={[
      { type: 'people', data: ['Zoë Ibáñez', 'Amélie Lefèvre', 'Jan Kowalski', 'Noor Haddad'] },
      { type: 'reports', data: ['Hours in June'] },
    ]}
  />
);

export const None = () => <RecentlyVisitedInner categoryConfig={categoryConfig} items={[]} />;
