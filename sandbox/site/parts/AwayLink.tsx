import { localize } from '@tovu/i18n';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { SitePageLink } from './SitePageLink';
import './Card.css';
import './texts';

export const REQUESTS = 'team/timeOffRequests';
export const AWAY = `${REQUESTS}/away`;

/** A link for managers to the employees who are away this week. Other users don't see it. */
export const AwayLink = () =>
  NavigationModel.getNavItems(REQUESTS).length > 0 && (
    <SitePageLink to={AWAY} className="site-card__link">
      {localize('site.awayThisWeek')}
    </SitePageLink>
  );
