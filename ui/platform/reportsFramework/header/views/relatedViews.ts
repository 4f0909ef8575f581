import { StyledButton } from '../../../components/buttons/StyledButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { Router } from '../../../core/router/Router';
import type { ReportNavigationView } from '../../model/reportRecords';

/** The related report whose address is that of the current page, or else the first one. */
export const getSelectedView = (views: readonly ReportNavigationView[]) =>
  views.find(({ showUrlRef }) => showUrlRef === Router.getRef()) ?? views[0];

/** Menu entries for related reports, which show the same data in other ways. */
export function buildRelatedViewItems(
  views: readonly ReportNavigationView[],
  getLabel: (view: ReportNavigationView) => string,
  onViewChange?: (view: ReportNavigationView) => void,
): MenuItem[] {
  const selected = getSelectedView(views);
  return views.map((view) => ({
    component: StyledButton,
    props: {
      key: view.showUrl,
      label: getLabel(view),
      noPresetStyles: true,
      trackingId: '46423bbc-8221-4c7d-87a1-dccab2906399',
      buttonClasses: view === selected ? 'selected' : '',
      onClick: view === selected ? undefined : () => onViewChange?.(view),
    },
  }));
}
