import { localize } from '@tovu/i18n';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import { SitePageLink } from './SitePageLink';
import './Card.css';
import './texts';

const REQUESTS = 'team/timeOffRequests';

/** The page with requests for time off, in the view for this week. */
const AWAY_PAGE = `${REQUESTS}?settingsId=112`;

/** A link for managers to the employees who are away this week. Other users don't see it. */
export const AwayLink = () =>
  NavigationModel.getNavItems(REQUESTS).length > 0 && (
    <SitePageLink to={AWAY_PAGE} className="site-card__link">
      {localize('site.awayThisWeek')}
    </SitePageLink>
  );
