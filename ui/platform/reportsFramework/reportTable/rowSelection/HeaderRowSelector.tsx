/*
 * Chooses the control by selection mode: nothing where one row can be selected, a checkbox for
 * MULTI_SELECT, and a menu for the other modes. The state comes in through props and a choice goes
 * out through `onChange`, so nothing is stored here.
 */
import { localize } from '@tovu/i18n';
import { CheckBox } from '../../../components/selection/CheckBox';
import { SelectAllState } from '../../model/reportConstants';
import { RowSelectionMode } from '../../model/reportRecords';
import { AllRowsMenu, type AllRowsMenuProps } from './AllRowsMenu';
import './texts';

interface HeaderRowSelectorProps extends AllRowsMenuProps {
  reportRowSelectionMode: RowSelectionMode;
}

/** The checkbox or menu above the rows' checkboxes, which selects many rows at once. */
export function HeaderRowSelector({ reportRowSelectionMode, ...props }: HeaderRowSelectorProps) {
  if (reportRowSelectionMode === RowSelectionMode.SINGLE_SELECT) return null;
  if (reportRowSelectionMode !== RowSelectionMode.MULTI_SELECT) return <AllRowsMenu {...props} />;
  const { allOnPage, none } = SelectAllState;
  const isAll = props.selectAllState === allOnPage;
  return (
    <CheckBox
      modifiers="m-box"
      checked={isAll}
      inputRef={(input) => {
        // HTML has no attribute for a partly ticked box, so the DOM property is set. Some selected
        // rows without `allOnPage` give the mixed look.
        if (input) input.indeterminate = props.hasSelectedRows && !isAll;
      }}
      ariaLabel={localize('insights_explorer.filter.selectAll')}
      trackingId="2cc7dca2-d4e8-4329-94dd-67f1f911c54c"
      onChange={() => props.onChange(isAll ? none : allOnPage)}
    />
  );
}
