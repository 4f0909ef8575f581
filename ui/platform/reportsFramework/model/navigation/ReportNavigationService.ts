import { Router } from '../../../core/router/Router';
import type { ReportNavigationView } from '../reportRecords';
import { ReportUrlBuilder } from './ReportUrlBuilder';

/** Leads from a report's header to another report or view, or back to the list of reports. */
export const ReportNavigationService = {
  backToList() {
    Router.navigate(Router.getViewPath());
  },

  navigateToView({ showUrl }: Pick<ReportNavigationView, 'showUrl'>, settingsId?: number | string) {
    const address = new ReportUrlBuilder(showUrl);
    if (settingsId !== undefined) address.withSettingsId(settingsId);
    address.navigateTo();
  },
};
