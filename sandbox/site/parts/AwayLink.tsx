import { localize } from '@tovu/i18n';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { SitePageLink } from './SitePageLink';
import './Card.css';
import './texts';

const REQUESTS = 'team/timeOffRequests';

/** The id of the view for this week, on the page with requests for time off. */
export const AWAY_VIEW = 112;

/** A link for managers to the employees who are away this week. Other users don't see it. */
export const AwayLink = () =>
  NavigationModel.getNavItems(REQUESTS).length > 0 && (
    <SitePageLink to={`${REQUESTS}?settingsId=${AWAY_VIEW}`} className="site-card__link">
      {localize('site.awayThisWeek')}
    </SitePageLink>
  );
