import { localize } from '@tovu/i18n';
import { useIsMobileBreakpoint } from '../../../../ui/platform/core/react/hooks/modifierHooks';
import { SitePageLink } from '../../parts/SitePageLink';
import '../../parts/Card.css';
import './texts';

/** A link to the page on which users find the charts that they have saved in the pivot explorer. */
export const ExplorerChartsLink = () =>
  !useIsMobileBreakpoint() && (
    <SitePageLink to="reports/explorer" className="site-card__link">
      {localize('site.explorer.savedCharts')}
    </SitePageLink>
  );
