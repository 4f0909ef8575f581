import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { UserPicture } from '../../../../ui/platform/components/people/UserPicture';
import { ActionsPopover } from '../../../../ui/platform/components/popovers/menus/ActionsPopover';
import type { TableColumn } from '../../../../ui/platform/components/table/TableColumn';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import { NavigationModel } from '../../../../ui/platform/core/navigation/NavigationModel';
import { SystemBrowser } from '../../../../ui/platform/core/navigation/SystemBrowser';
import { LOGIN_AS_TYPE, LoginAsService } from '../../../../ui/platform/services/LoginAsService';
import type { Person } from '../../data/people';
import './texts';

export const getPeopleColumns = (): TableColumn<Person>[] => [
  {
    ...{ name: 'display_name', label: localize('site.people.columns.display_name') },
    isSortable: true,
    cellRender: ({ data }) => <PersonName person={data} />,
  },
  {
    ...{ name: 'employee_id', label: localize('site.people.columns.employee_id') },
    ...{ isSortable: true, isTransformOnMobile: true },
  },
  {
    ...{ name: 'ein', label: localize('site.people.columns.ein') },
    ...{ isSortable: true, isTransformOnMobile: true },
    cellRender: ({ data }) => data.ein.display_name,
  },
  {
    ...{ name: 'hired_on', label: localize('site.people.columns.hired_on') },
    ...{ isSortable: true, isTransformOnMobile: true },
    cellRender: ({ data }) => formatDate(data.hired_on),
  },
  {
    ...{ name: 'actions', label: localize('site.people.actions') },
    ...{ isWidthByContent: true, alignment: 'right' },
    cellRender: ({ data }) => <PersonActions person={data} />,
  },
];

function PersonName({ person }: { person: Person }) {
  const { account_id, display_name, first_name, last_name, _links } = person;
  const picture = { first_name, last_name, photo_href: _links.photo_href };
  return (
    <div className="site-person">
      <UserPicture {...picture} accountId={account_id} size="medium" />
      <div className="site-person__text">
        <span className="site-person__name">{display_name}</span>
        <span className="u-second">{person.default_job.display_name}</span>
      </div>
      {person.status.terminated && (
        <Tag label={localize('site.people.former')} modifiers="m-charcoal-lighter" />
      )}
    </div>
  );
}

const PersonActions = ({ person: { account_id, display_name, email } }: { person: Person }) => (
  <ActionsPopover
    ariaLabel={localize('site.people.actionsFor', { name: display_name })}
    iconClasses="icon-more-actions"
  >
    <StyledButton
      label={localize('site.people.email')}
      iconClasses="icon-email"
      onClick={() => SystemBrowser.open(`mailto:${email}`, '_self')}
    />
    {isAdministrator() && account_id !== User.account_id && (
      <StyledButton
        label={localize('site.people.openAccount')}
        iconClasses="icon-employee-links"
        onClick={() => LoginAsService.login({ type: LOGIN_AS_TYPE.CLIENT, accountId: account_id })}
      />
    )}
  </ActionsPopover>
);

/** Only they get the company's settings. */
const isAdministrator = () => NavigationModel.settings.length > 0;
