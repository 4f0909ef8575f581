/*
 * Offers three commands on the selection: the rows of this page, those of the whole report, or
 * none. It keeps no state: the button's icon and the checked item follow `selectAllState`, and a
 * click only hands the wanted state to `onChange`.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import type { SelectAllState } from './useReportSelection';
import './texts';

interface AllRowsMenuProps {
  selectAllState: SelectAllState;
  rowsOnCurrentPage: number;
  totalRows?: number | null;
  hasSelectedRows: boolean;
  onChange: (state: SelectAllState) => void;
}

const ICONS = {
  none: 'icon-chk-off',
  allOnPage: 'icon-chk-on',
  allOnReport: 'icon-select-all',
};

/** Stands above the rows' boxes, and chooses many at once. */
export function AllRowsMenu({
  selectAllState,
  rowsOnCurrentPage,
  totalRows,
  hasSelectedRows,
  onChange,
}: AllRowsMenuProps) {
  // An unknown count and 0 both leave out the brackets, while a count of 25 gives a label that
  // ends in ` (25)`.
  const choice = (state: SelectAllState, key: string, count?: number | null) => ({
    component: StyledButton,
    props: {
      noPresetStyles: true,
      label: localize(key) + (count ? ` (${formatNumber(count)})` : ''),
      attrs: { role: 'menuitemradio', 'aria-checked': selectAllState === state },
      onClick: () => onChange(state),
    },
  });
  // A plain command instead of a radio item. It depends on `hasSelectedRows`, not on the state, so
  // rows chosen one by one can be cleared too.
  const clear = {
    component: StyledButton,
    props: {
      noPresetStyles: true,
      label: localize('reports.clearAllSelected'),
      disabled: !hasSelectedRows,
      onClick: () => onChange('none'),
    },
  };
  return (
    <MenuPopover
      buttonClasses="m-box"
      iconName={ICONS[selectAllState]}
      iconClasses="icon-field-dpd"
      ariaLabel={localize('reports.selectRows')}
      menuItems={[
        choice('allOnPage', 'reports.selectOnPage', rowsOnCurrentPage),
        choice('allOnReport', 'reports.selectAll', totalRows),
        clear,
      ]}
    />
  );
}
