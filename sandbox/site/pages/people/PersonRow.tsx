/*
 * Renders one employee as a table row that ends in a menu of actions. Everything in it comes from
 * the person passed in, and the row keeps no state of its own. The menu offers an email to
 * everyone, while opening the account also requires isAdministrator and an account other than
 * User.account_id.
 */
import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import {
  LOGIN_AS_TYPE,
  LoginAsService,
} from '../../../../ui/platform/app/shell/user/LoginAsService';
import { StyledButton } from '../../../../ui/platform/components/buttons/StyledButton';
import { Tag } from '../../../../ui/platform/components/display/Tag';
import { UserPicture } from '../../../../ui/platform/components/people/UserPicture';
import { ActionsPopover } from '../../../../ui/platform/components/popovers/menus/ActionsPopover';
import { formatDate } from '../../../../ui/platform/core/dates/dateFormatUtils';
import { NavigationModel } from '../../../../ui/platform/core/navigation/NavigationModel';
import { SystemBrowser } from '../../../../ui/platform/core/navigation/SystemBrowser';
import type { Person } from '../../data/people';
import './texts';

/**
 * Returns a bare row of five cells, so it belongs in a table body whose columns have the same
 * order. The name is a row header, which lets screen readers announce it with the other cells. The
 * menu calls isAdministrator, a const declared further down, which works because rendering happens
 * after the module has been evaluated.
 */
export function PersonRow({ person }: { person: Person }) {
  const { account_id, display_name, first_name, last_name, employee_id, email, ein } = person;
  // The photo's address lies in _links and the names on the person itself, so they are gathered
  // here under the prop names that UserPicture takes.
  const picture = { first_name, last_name, photo_href: person._links.photo_href };
  return (
    <tr>
      <th scope="row">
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
      </th>
      <td className="m-wide">{employee_id}</td>
      <td className="m-wide">{ein.display_name}</td>
      <td className="m-wide">{formatDate(person.hired_on)}</td>
      <td className="m-number">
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
              onClick={() =>
                LoginAsService.login({ type: LOGIN_AS_TYPE.CLIENT, accountId: account_id })
              }
            />
          )}
        </ActionsPopover>
      </td>
    </tr>
  );
}

/** Only they get the company's settings. */
const isAdministrator = () => NavigationModel.settings.length > 0;
