/*
 * Lays out the whole page of the punch clock and connects its data with its widget. useClock
 * supplies the records and the actions that change them. Until there are records, the page shows
 * its header and a spinner, and afterwards the widget gets the records along with the actions. The
 * exported component adds a style that colors the bar at the top if the theme has a primary color.
 */
import { localize } from '@tovu/i18n';
import { Spinner } from '../../../components/display/Spinner';
import { UserPicture } from '../../../components/people/UserPicture';
import { DarkBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { withThemedStyles } from '../../../components/theming/withThemedStyles';
import { classNames } from '../../../core/dom/domUtils';
import { joinClassNames } from '../../../core/react/classNames';
import type { StoredUser, UserConfig } from '../../../core/user/UserConfig';
import { ClockWidget } from './ClockWidget';
import { ConnectionError } from './ConnectionError';
import { useClock } from './useClock';
import './ClockPage.css';

interface ClockPageProps {
  /**
   * Clock renders this page only if the configuration contains a user.
   */
  userConfig: UserConfig;
  status?: string;
  /**
   * Added to the page's own classes, which stay in place.
   */
  className?: string;
}

function ClockView({ userConfig, status, className }: ClockPageProps) {
  // Everything that the hook returns besides the records goes to ClockWidget as props, so the
  // names there have to match.
  const { records, ...actions } = useClock(userConfig);
  // While the records are still missing, the header gets neither logo nor picture but already says
  // why the clock is shown.
  const { companyLogo, userPicture } = records ?? {};
  return (
    <div className={joinClassNames('context offline-punches', className)}>
      <div id="_layout" className="layout">
        <ClockHeader
          user={userConfig.user}
          status={status}
          companyLogo={companyLogo}
          userPicture={userPicture}
        />
        <main id="_feature" aria-labelledby="feature-title">
          {records ? (
            <ClockWidget userConfig={userConfig} records={records} {...actions} />
          ) : (
            <Spinner size={5} />
          )}
        </main>
      </div>
    </div>
  );
}
// The function has another name than the exported component, and React's developer tools show this
// one.
ClockView.displayName = 'ClockPage';

/** The punch clock of a phone that can't reach the company's site. */
export const ClockPage = withThemedStyles<object>(
  ({ theme }) => theme.main?.primaryColor && `.head { background: ${theme.main.primaryColor}; }`,
)(ClockView);

/**
 * The header's heading has the id feature-title, by which the main element of the page is
 * labelled, so that id must stay the same in both places.
 */
interface ClockHeaderProps {
  user?: StoredUser;
  status?: string;
  companyLogo?: string;
  userPicture?: string;
}

/** Shows the user, the company's logo, and why the clock is shown. */
const ClockHeader = ({ user, status, companyLogo, userPicture }: ClockHeaderProps) => (
  <header id="_header">
    <DarkBackgroundThemingComp>
      <div id="_head" className="head m-clock">
        <div className="c-header m-hybrid">
          <div className="head__hamburger m-has-logo only-desktop">
            <div className={classNames('c-logo', { 'm-default-logo': !companyLogo })}>
              {companyLogo && <img src={companyLogo} alt={localize('offline.clock.companyLogo')} />}
            </div>
          </div>
          <div className="head__logo">
            <h1 id="feature-title" className="c-feature-title u-visually-hidden">
              {localize('offline.clock.clock')}
            </h1>
          </div>
          <div className="head__links">
            <div className="links">
              <UserPicture
                size={UserPicture.SIZES.MEDIUM}
                photo_href={userPicture}
                first_name={user?.first_name}
                last_name={user?.last_name}
              />
            </div>
          </div>
        </div>
      </div>
    </DarkBackgroundThemingComp>
    <ConnectionError status={status} />
  </header>
);
