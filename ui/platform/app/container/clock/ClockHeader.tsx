/*
 * Renders the top of the punch clock: a dark bar with the company's logo, a heading that is hidden
 * from view and the user's picture, and below the bar the notice about the connection. It keeps no
 * state and loads nothing, so it changes only when its caller passes other values.
 */
import { localize } from '@tovu/i18n';
import { UserPicture } from '../../../components/people/UserPicture';
import { DarkBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { classNames } from '../../../core/dom/domUtils';
import type { StoredUser } from '../../../core/user/UserConfig';
import { ConnectionError } from './ConnectionError';

/**
 * Every value may be missing, and the header still renders.
 */
interface ClockHeaderProps {
  user?: StoredUser;
  /**
   * Passed on unchanged to ConnectionError, which chooses the text.
   */
  status?: string;
  /**
   * Without it, the logo's place gets the class m-default-logo instead of an image.
   */
  companyLogo?: string;
  userPicture?: string;
}

/** Whose clock it is, and why it is shown. */
export const ClockHeader = ({ user, status, companyLogo, userPicture }: ClockHeaderProps) => (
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
