import { localize } from '@tovu/i18n';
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

/** On tablets, the employee's number stands below the name. Phones only show the main columns. */
export type PeopleWidth = 'phone' | 'tablet' | 'wide';

const MISSING: Readonly<Record<PeopleWidth, readonly string[]>> = {
  phone: ['employee_id', 'ein', 'hired_on'],
  tablet: ['employee_id'],
  wide: [],
};

/** The usual widths of the values, in px. */
export const PEOPLE_WIDTHS = { display_name: 190, employee_id: 61, ein: 178, hired_on: 81 };

/** `objects` is the id of the search's result, by which an employee's page leads to the next employee. */
export const getPeopleColumns = (width: PeopleWidth, objects?: string) =>
  getAllColumns(width, objects).filter(({ name }) => !MISSING[width].includes(name));

const getAllColumns = (width: PeopleWidth, objects?: string): TableColumn<Person>[] => [
  {
    name: 'display_name',
    label: localize('site.people.columns.display_name'),
    isSortable: true,
    ...(width !== 'phone' && { width: 210, isOneLine: true }),
    cellClasses: 'site-people__name',
    cellRender: ({ data }) => (
      <PersonName person={data} objects={objects} hasNumber={width !== 'wide'} />
    ),
  },
  {
    name: 'employee_id',
    label: localize('site.people.columns.employee_id'),
    isSortable: true,
    width: 110,
  },
  {
    name: 'ein',
    label: localize('site.people.columns.ein'),
    isSortable: true,
    width: 202,
    isOneLine: true,
    cellRender: ({ data }) => data.ein.display_name,
  },
  {
    name: 'hired_on',
    label: localize('site.people.columns.hired_on'),
    isSortable: true,
    width: 121,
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

interface PersonNameProps {
  person: Person;
  objects?: string;
  /** Whether the employee's number is shown below the name, since it has no column of its own. */
  hasNumber: boolean;
}

function PersonName({ person, objects, hasNumber }: PersonNameProps) {
  const { account_id, display_name, first_name, last_name, default_job, _links } = person;
  const isFormer = person.status.terminated;
  // Next to the name, this status would often need a line of its own, which would make the row higher.
  const details = [
    hasNumber && person.employee_id,
    isFormer && localize('site.people.former'),
    !(isFormer && hasNumber) && default_job.display_name,
  ];
  const job = details.filter(Boolean).join(' · ');
  const picture = { first_name, last_name, photo_href: _links.photo_href };
  return (
    <div className="site-person">
      <UserPicture {...picture} accountId={account_id} size="medium" />
      <div className="site-person__text">
        <span className="site-person__name">
          <Link
            to={`${PERSON_PAGE}?id=${account_id}`}
            title={display_name}
            nextPageState={objects ? { objectScrollerData: { objects } } : undefined}
          >
            {display_name}
          </Link>
        </span>
        <span className="site-person__job">
          <span title={job}>{job}</span>
        </span>
      </div>
    </div>
  );
}
