import { Router } from '../../../core/router/Router';
import type { ReportNavigationView } from '../reportRecords';
import { ReportUrlBuilder } from './ReportUrlBuilder';

/** Where the head of a report leads. */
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
