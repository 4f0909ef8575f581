/*
 * Renders the head of the quick links' popup: picture, name, and the job and employee ID if they
 * are known. The wrapper supplies the visual refresh modifiers, so the popup's view doesn't pass
 * them. The name is rendered by a helper that picks a classic link, a link within the app or plain
 * text, depending on the host and on the addresses that the link offers.
 */
import { localize } from '@tovu/i18n';
import { Config } from '@tovu/runtime';
import { classNames } from '../../../core/dom/domUtils';
import { getEmployeeDisplayName } from '../../../core/text/messages';
import type {
  QuickLink,
  QuickLinksAccount,
} from '../../../services/quickLinks/QuickLinksConverter';
import { ClassicLink } from '../../links/ClassicLink';
import { Link } from '../../links/Link';
import { UserPicture } from '../../people/UserPicture';
import { withVisualRefreshModifier } from '../../theming/themeModifiers';
import './QuickLinksPopup.css';
import '../texts';

interface EmployeeInfoProps {
  account: QuickLinksAccount;
  /** The link to the employee's own page. */
  accountLink?: QuickLink;
  isSavePageStateBeforeNavigate?: boolean;
  visualRefreshModifier: string[];
}

/** The employee at the top of the quick links' popup. */
export const EmployeeInfo = withVisualRefreshModifier(function EmployeeInfo({
  account,
  accountLink,
  isSavePageStateBeforeNavigate = false,
  visualRefreshModifier,
}: EmployeeInfoProps) {
  const { abbr, accountId, displayName, employeeId, defaultJob, _links } = account;
  // Keeps only facts with a value; if none is left, the `ul` is left out too. A job counts only if
  // its ID is truthy: ID 5 with `Buyer` gives a row, while a missing ID or 0 drops the job even if
  // it has a name.
  const facts = [
    { label: localize('core.job'), value: defaultJob.id ? defaultJob.displayName : undefined },
    { label: localize('core.employeeId'), value: employeeId },
  ].filter(({ value }) => value);
  return (
    <div className={classNames('c-employee-block', 'm-margin-bottom', visualRefreshModifier)}>
      <UserPicture
        abbr={abbr}
        full_name={displayName}
        photo_href={_links.photoHref}
        size={UserPicture.SIZES.LARGE}
        accountId={accountId}
      />
      <div>
        <div className="c-employee-block__name">
          <NameLink
            account={account}
            accountLink={accountLink}
            isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
          />
        </div>
        {facts.length > 0 && (
          <ul className="c-employee-block_props">
            {facts.map(({ label, value }) => (
              <li key={label}>
                <span className="c-employee-block__prop-label">{label}</span>{' '}
                <span className="c-employee-block__prop-value">{value}</span>
              </li>
            ))}
          </ul>
        )}
      </div>
    </div>
  );
});
EmployeeInfo.displayName = 'EmployeeInfo';

function NameLink({
  account: { displayName: fullName, ein },
  accountLink,
  isSavePageStateBeforeNavigate,
}: Omit<EmployeeInfoProps, 'visualRefreshModifier'>) {
  // Without `accountLink`, all three stay undefined and the name ends up as plain text.
  const { label, spaHref, classicHref } = accountLink ?? {};
  // Both conditions are needed: in the classic host, a link without `classicHref` falls through to
  // the route in `spaHref`.
  if (Config.isBlendedUX && classicHref) {
    return (
      <ClassicLink
        uri={classicHref}
        linkClass="btn-inline"
        isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}
      >
        {label}
      </ClassicLink>
    );
  }
  // Builds the name from the account, since there may be no link to take a label from.
  if (!spaHref) return getEmployeeDisplayName({ fullName, ein });
  return (
    <Link to={spaHref} isSavePageStateBeforeNavigate={isSavePageStateBeforeNavigate}>
      {label}
    </Link>
  );
}
