import { localize } from '@tovu/i18n';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import {
  getQuickLinksTitle,
  QuickLinks,
} from '../../../../ui/platform/components/employeeLinks/QuickLinks';
import { Link } from '../../../../ui/platform/components/links/Link';
import { UserPicture } from '../../../../ui/platform/components/people/UserPicture';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import { PERSON_PAGE, type Person } from '../../data/people';
import './texts';

/** What was found lets the page of a person step to the next one. */
export const getPeopleColumns = (objects?: string): TableColumn<Person>[] => [
  {
    name: 'display_name',
    label: localize('site.people.columns.display_name'),
    isSortable: true,
    cellRender: ({ data }) => <PersonName person={data} objects={objects} />,
  },
  {
    name: 'employee_id',
    label: localize('site.people.columns.employee_id'),
    isSortable: true,
    isTransformOnMobile: true,
  },
  {
    name: 'ein',
    label: localize('site.people.columns.ein'),
    isSortable: true,
    isTransformOnMobile: true,
    cellRender: ({ data }) => data.ein.display_name,
  },
  {
    name: 'hired_on',
    label: localize('site.people.columns.hired_on'),
    isSortable: true,
    isTransformOnMobile: true,
    cellRender: ({ data }) => formatDate(data.hired_on),
  },
  {
    name: 'actions',
    label: localize('site.people.actions'),
    isWidthByContent: true,
    alignment: 'right',
    cellRender: ({ data }) => (
      <QuickLinks
        accountId={data.account_id}
        attrs={{ 'aria-label': `${getQuickLinksTitle()}: ${data.display_name}` }}
      />
    ),
  },
];

function PersonName({ person, objects }: { person: Person; objects?: string }) {
  const { account_id, display_name, first_name, last_name, _links } = person;
  const picture = { first_name, last_name, photo_href: _links.photo_href };
  return (
    <div className="site-person">
      <UserPicture {...picture} accountId={account_id} size="medium" />
      <div className="site-person__text">
        <span className="site-person__name">
          <Link
            to={`${PERSON_PAGE}?id=${account_id}`}
            nextPageState={objects ? { objectScrollerData: { objects } } : undefined}
          >
            {display_name}
          </Link>
        </span>
        <span className="u-second">{person.default_job.display_name}</span>
      </div>
      {person.status.terminated && (
        <Tag label={localize('site.people.former')} modifiers="m-charcoal-lighter" />
      )}
    </div>
  );
}
