/*
 * Draws a small menu in which the user picks between a chart and the table of its numbers. It
 * holds no state: the owner passes the current view, and a pick only reports the wanted view
 * through onChange.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { ActionsPopover } from '../../components/popovers/menus/ActionsPopover';
import './texts';

export type ChartCardView = 'chart' | 'grid';

interface ViewSwitcherActionsProps {
  viewType: ChartCardView;
  isDisabled: boolean;
  onChange: (viewType: ChartCardView) => void;
}

/** Turns a chart into its numbers, and back. */
export function ViewSwitcherActions({ viewType, isDisabled, onChange }: ViewSwitcherActionsProps) {
  const isGrid = viewType === 'grid';
  // The selected class follows viewType, so the mark moves only after the owner has taken over the
  // new view.
  const toItem = (view: ChartCardView, key: string) => (
    <StyledButton
      key={view}
      label={localize(key)}
      buttonClasses={view === viewType ? 'selected' : ''}
      onClick={() => onChange(view)}
    />
  );
  return (
    <ActionsPopover
      iconName={isGrid ? 'icon-grid' : 'icon-pivot-chart'}
      iconClasses="icon-field-dpd"
      ariaLabel={localize(isGrid ? 'reports.viewingGrid' : 'reports.viewingChart')}
      disabled={isDisabled}
    >
      {toItem('chart', 'reports.viewChart')}
      {toItem('grid', 'reports.viewGrid')}
    </ActionsPopover>
  );
}
