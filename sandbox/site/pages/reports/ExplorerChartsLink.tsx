import { localize } from '@tovu/i18n';
import { SitePageLink } from '../../parts/SitePageLink';
import '../../parts/Card.css';
import './texts';

/** A link to the library, where users find the charts that they have saved in the explorer. */
export const ExplorerChartsLink = () => (
  <SitePageLink to="reports/library" className="site-card__link only-desktop">
    {localize('site.library.explorerCharts')}
  </SitePageLink>
);
