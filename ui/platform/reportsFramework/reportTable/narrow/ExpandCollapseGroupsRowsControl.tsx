/*
 * Draws one icon button whose icon, label and click handler follow from two flags that the parent
 * holds. The button keeps no state of its own, so each step of the cycle needs new flags from the
 * parent after a click.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { reportToggles } from '../../model/reportToggles';
import './texts';

interface ExpandCollapseGroupsRowsControlProps {
  isAllGroupsCollapsed?: boolean;
  isAllRowsExpanded?: boolean;
  onToggleAllGroups: () => void;
  onToggleAllRows: () => void;
}

/** A button: the first click expands all groups, the next one all rows, and the third collapses both. */
export function ExpandCollapseGroupsRowsControl({
  isAllGroupsCollapsed = false,
  isAllRowsExpanded = false,
  onToggleAllGroups,
  onToggleAllRows,
}: ExpandCollapseGroupsRowsControlProps) {
  const toggleBoth = () => {
    onToggleAllGroups();
    onToggleAllRows();
  };
  // Collapsed groups are tested first and win even if all rows count as expanded. With both flags
  // false, the groups are at least partly open, so the click goes on to the rows.
  const getFace = () => {
    if (isAllGroupsCollapsed) {
      return ['icon-collapse-all', 'reports.expandGroupsCollapseRows', onToggleAllGroups] as const;
    }
    return isAllRowsExpanded
      ? (['icon-expand-all', 'reports.collapseAll', toggleBoth] as const)
      : (['icon-expand-partially', 'reports.expandAll', onToggleAllRows] as const);
  };
  const [icon, label, onClick] = getFace();
  return (
    <IconButton
      iconName={icon}
      modifiers={reportToggles.isModern() ? 'm-small-icon' : undefined}
      ariaLabel={localize(label)}
      trackingId="1b6e5269-5031-47d1-b962-24886550126f"
      onClick={onClick}
    />
  );
}
