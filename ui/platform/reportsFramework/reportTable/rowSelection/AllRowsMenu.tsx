/*
 * Shows a button whose icon reflects the selection, with a menu to select the rows of the page,
 * all rows of the report, or none. It keeps no selection of its own: a click passes the chosen
 * state to `onChange`, and the caller has to hand it back as `selectAllState` before the icon and
 * the marked entry change.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { ActionsPopoverSeparator } from '../../../components/popovers/menus/ActionsPopoverSeparator';
import { formatNumber } from '../../../core/numbers/numberFormatUtils';
import type { SelectAllState } from '../../model/reportConstants';
import './AllRowsMenu.css';
import './texts';

export interface AllRowsMenuProps {
  selectAllState: SelectAllState;
  rowsOnCurrentPage?: number;
  totalRows?: number | null;
  /**
   * Can be true while `selectAllState` is `none`, if just some rows are checked. The icon is then
   * the partial one, and the selection can still be cleared.
   */
  hasSelectedRows: boolean;
  onChange: (state: SelectAllState) => void;
}

const ICONS = {
  none: 'icon-chk-off',
  allOnPage: 'icon-chk-on',
  allOnReport: 'icon-select-all',
};

/** The menu above the rows' checkboxes, which selects many rows at once. */
export function AllRowsMenu({
  selectAllState,
  rowsOnCurrentPage,
  totalRows,
  hasSelectedRows,
  onChange,
}: AllRowsMenuProps) {
  const isNone = selectAllState === 'none';
  // Adds the count in parentheses if there is one; 0, null and undefined leave the bare label.
  const choice = (state: SelectAllState, key: string, count?: number | null) => (
    <StyledButton
      noPresetStyles
      label={localize(key) + (count ? ` (${formatNumber(count)})` : '')}
      buttonClasses={selectAllState === state ? 'selected' : ''}
      onClick={() => onChange(state)}
    />
  );
  return (
    <ActionsPopover
      className="c-report-all-rows"
      buttonClasses="m-box"
      iconName={hasSelectedRows && isNone ? 'icon-chk-partial' : ICONS[selectAllState]}
      iconClasses="icon-field-dpd"
      ariaLabel={localize('reports.selectRows')}
    >
      {choice('allOnPage', 'reports.selectOnPage', rowsOnCurrentPage)}
      {choice('allOnReport', 'reports.selectAll', totalRows)}
      <ActionsPopoverSeparator />
      <StyledButton
        noPresetStyles
        label={localize('reports.clearAllSelected')}
        disabled={!hasSelectedRows}
        onClick={() => onChange('none')}
      />
    </ActionsPopover>
  );
}
