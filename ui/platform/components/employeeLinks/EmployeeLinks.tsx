/*
 * Renders the block that identifies an employee or applicant: photo, name, numbers, cost centers
 * and the button for quick links, followed by any further lines passed as children. The name is
 * plain text unless the profile may be viewed. In that case `Config.isBlendedUX` decides whether
 * it leads to a control of the classic site or to a route of the client. The exported component is
 * the block wrapped with theme colors, with the components for further lines attached to it.
 */
import { localize } from '@tovu/i18n';
import { Config } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { classicHost } from '../../core/navigation/classicHost';
import { isDefined } from '../../runtime/objects/objectUtils';
import { ClassicLink } from '../links/ClassicLink';
import { Link } from '../links/Link';
import { UserPicture } from '../people/UserPicture';
import type { UserPictureSize } from '../people/userPictureConstants';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';
import { withThemedStyles } from '../theming/withThemedStyles';
import { EmployeeLinksLink, EmployeeSimpleLink } from './EmployeeLinksLink';
import { QuickLinks } from './QuickLinks';
import './EmployeeLinks.css';
import './texts';

type AccountId = string | number;

interface CostCenterPath {
  /** The name of the tree that the cost center belongs to. */
  rootLabel: string;
  /** The cost center's path within the tree. */
  fullPath: string;
}

export interface EmployeeLinksProps {
  /**
   * Identifies the person for the photo, the profile link and the quick links. Without it, the
   * button for quick links is left out.
   */
  accountId?: AccountId;
  fullName?: string;
  /** The initials of the employee's name, shown while there is no photo. */
  nameAbbreviation?: string;
  photoUrl?: string;
  /**
   * Small by default. The small size also gives the button for quick links its own classes.
   */
  userPictureSize?: UserPictureSize;
  /**
   * Selects the applicant's profile page instead of the employee's. It matters only together with
   * `canViewProfile`.
   */
  isApplicantView?: boolean;
  /** Whether the name is a link to the profile. */
  canViewProfile?: boolean;
  /**
   * True by default. It affects the name only when that is a link, since the plain text ignores
   * it.
   */
  isEmployeeNameTruncated?: boolean;
  /** The employer's identification number. */
  ein?: string;
  /**
   * Shown in parentheses after the name, behind `ein` if both are given, as in "(HV-DE)
   * (HV-0005)".
   */
  employeeId?: string;
  /**
   * The text of the cost centers, shown in parentheses. Without it, `defaultCCFullPaths` isn't
   * shown either.
   */
  defaultCCsToDisp?: string;
  /**
   * The contents of the tooltip on the cost centers. If this is null, missing or empty, there is
   * no tooltip.
   */
  defaultCCFullPaths?: readonly CostCenterPath[] | null;
  /**
   * True by default, but the button also needs an `accountId`.
   */
  isShowQuickLinks?: boolean;
  /**
   * Handed on to the quick links, which call it with the type of the completed action.
   */
  onActionCompleted?: (type: string) => void;
  isPhotoMiddleAlign?: boolean;
  className?: string;
  /** Further lines about the employee: `EmployeeLinks.Link` and `EmployeeLinks.SimpleLink`. */
  children?: ReactNode;
}

/** The profile pages of employees and applicants, in the client and on the classic site. */
const PROFILES = {
  employee: {
    route: 'manage/myEmployees/employeeInformation/profile?id=',
    getControl: (accountId?: AccountId) => ({
      impl: 'tovu.ta.ui.account.UiControl_AccountInfo',
      params: { accountId },
    }),
  },
  applicant: {
    route: 'manage/recruitment/candidates/applicants/applicantEdit?id=',
    // This control takes `AccountId` with a capital A, unlike the employee's control above, so the
    // two parameter objects can't be merged.
    getControl: (accountId?: AccountId) => ({
      impl: 'tovu.hr.recruitment.ui.applicant.UiControl_EditApplicant',
      params: { AccountId: accountId, MobileView: true },
    }),
  },
};

/**
 * Builds CSS from the theme for names on a dark background. On a light one it returns no rules, so
 * the stylesheet's colors apply.
 */
const withNameColors = withThemedStyles(({ theme: { isDarkBackground, main } }) => {
  if (!isDarkBackground) return '';
  // A theme may lack `main` or its font, and each color is optional. A color that is missing drops
  // its own rule only: with just `hover` set, the result is the single `:hover` rule.
  const { main: ink, disabled, hover } = main?.font ?? {};
  const name = '.c-employee-quick-links__name :is(span, a)';
  return [
    ink && `${name} { color: ${ink} !important; }`,
    disabled && `${name}:is(:disabled, .m-disabled) { color: ${disabled} !important; }`,
    hover && `${name}:hover { color: ${hover} !important; }`,
  ]
    .filter(Boolean)
    .join(' ');
});

/** Names the employee or applicant that a screen is about, with links to their pages. */
function EmployeeLinksBlock({
  accountId,
  fullName,
  nameAbbreviation,
  photoUrl,
  userPictureSize = UserPicture.SIZES.SMALL,
  isApplicantView = false,
  canViewProfile = false,
  isEmployeeNameTruncated = true,
  ein,
  employeeId,
  defaultCCsToDisp,
  defaultCCFullPaths,
  isShowQuickLinks = true,
  onActionCompleted,
  isPhotoMiddleAlign = false,
  className,
  children,
}: EmployeeLinksProps) {
  // Compared with the constant rather than a literal, as the default above uses the same one.
  const isSmall = userPictureSize === UserPicture.SIZES.SMALL;
  return (
    <div
      className={classNames(
        'c-employee-quick-links',
        isPhotoMiddleAlign && 'm-photo-middle-align',
        className,
      )}
    >
      <span className="c-employee-quick-links__wrapper">
        <span className="c-employee-quick-links__photo">
          <UserPicture
            accountId={accountId}
            abbr={nameAbbreviation}
            full_name={fullName}
            photo_href={photoUrl}
            size={userPictureSize}
          />
        </span>
        <span className="c-employee-quick-links__name">
          {canViewProfile ? (
            <ProfileLink
              accountId={accountId}
              fullName={fullName}
              isApplicantView={isApplicantView}
              isEmployeeNameTruncated={isEmployeeNameTruncated}
            />
          ) : (
            <span className="c-employee-quick-links__name-text">{fullName}</span>
          )}
          <span className="c-employee-quick-links__ein">
            {ein && `(${ein})`}
            {employeeId && ` (${employeeId})`}
          </span>
        </span>
        {defaultCCsToDisp && (
          <CostCenters text={defaultCCsToDisp} paths={defaultCCFullPaths ?? []} />
        )}
        {isShowQuickLinks && isDefined(accountId) && (
          <QuickLinks
            accountId={accountId}
            onActionCompleted={onActionCompleted}
            className={`low ${isSmall ? 'm-small m-big-icon' : ''}`}
          />
        )}
      </span>
      {children}
    </div>
  );
}

type ProfileLinkProps = Pick<
  EmployeeLinksProps,
  'accountId' | 'fullName' | 'isApplicantView' | 'isEmployeeNameTruncated'
>;

/**
 * Renders the name as a link to the profile. Both variants take their address from the same entry
 * of `PROFILES`, so a new kind of profile needs a `route` as well as a `getControl`.
 */
function ProfileLink({
  accountId,
  fullName,
  isApplicantView,
  isEmployeeNameTruncated,
}: ProfileLinkProps) {
  const { route, getControl } = PROFILES[isApplicantView ? 'applicant' : 'employee'];
  // Within the classic site the profile is a control of that site, addressed by `impl` and
  // `params`, and not a route of the client.
  if (Config.isBlendedUX) {
    return (
      <ClassicLink
        uri={classicHost.getUiControlLink(getControl(accountId))}
        linkClass={classNames('c-link', isEmployeeNameTruncated && 'u-truncated')}
      >
        {fullName}
      </ClassicLink>
    );
  }
  // The route ends with "?id=", so the id is simply appended: account 1005 gives
  // "manage/myEmployees/employeeInformation/profile?id=1005". The label for screen readers
  // replaces the bare name as the link's accessible name.
  return (
    <Link
      to={`${route}${accountId}`}
      modifiers={isEmployeeNameTruncated ? 'm-truncated' : undefined}
      ariaLabel={localize('employee.nameAndProfile', { NAME: fullName })}
    >
      {fullName}
    </Link>
  );
}

/**
 * Puts the cost centers in parentheses, as plain text or, if there are paths, as the trigger of a
 * tooltip that lists them.
 */
function CostCenters({ text, paths }: { text: string; paths: readonly CostCenterPath[] }) {
  // The opening parenthesis is part of the text, but the closing one is an element of its own.
  // Both variants share it, and it stays outside the tooltip's trigger.
  const end = <span className="c-employee-quick-links__default-cc-tooltip-right-paren">)</span>;
  if (!paths.length) {
    return (
      <span className="c-employee-quick-links__default-cc">
        <span className="c-employee-quick-links__default-cc-list">{` (${text}`}</span>
        {end}
      </span>
    );
  }
  return (
    <div className="c-employee-quick-links__default-cc-tooltip c-employee-quick-links__default-cc">
      <ContextInfoWithTooltip iconType="info" text={<PathList paths={paths} />}>
        <span className="c-employee-quick-links__default-cc-list">{`(${text}`}</span>
      </ContextInfoWithTooltip>
      {end}
    </div>
  );
}

/**
 * Lists each path under the name of its tree. The path serves as the key, so it has to be unique
 * within the list.
 */
const PathList = ({ paths }: { paths: readonly CostCenterPath[] }) => (
  <ul className="c-employee-quick-links__default-cc-tooltip-list">
    {paths.map(({ rootLabel, fullPath }) => (
      <li key={fullPath} className="c-employee-quick-links__default-cc-tooltip-list-item">
        <h2 className="c-employee-quick-links__default-cc-tooltip-list-heading">{rootLabel}</h2>
        {fullPath}
      </li>
    ))}
  </ul>
);

/**
 * Attaches the line components to the wrapped component, not to `EmployeeLinksBlock`, so that
 * callers can write `<EmployeeLinks.Link>` and still get the theme's colors.
 */
export const EmployeeLinks = Object.assign(withNameColors(EmployeeLinksBlock), {
  displayName: 'EmployeeLinks',
  Link: EmployeeLinksLink,
  SimpleLink: EmployeeSimpleLink,
});
