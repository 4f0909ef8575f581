import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Icon } from '../../../../components/icons/Icon';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { editCustomColumns } from '../../../columns/customColumns/withCustomColumnEditing';
import { getReportAction } from '../../../header/actions/reportActions';
import type { GridProps } from '../gridTypes';
import '../texts';

export type HeaderRowActionsMenuProps = Pick<
  GridProps,
  | ('allColumns' | 'selectedFields' | 'fieldsProvider' | 'reportTitle' | 'frozenColumnsLimit')
  | ('showCustomSettings' | 'customColumnsSettings' | 'isAdvancedCustomColumnEnabled')
  | ('onSaveReportColumnSettings' | 'onCustomColumnsUpdate' | 'isRowActionsEnabled')
  | ('isCompactView' | 'isLoading' | 'uniqueReportInstanceId')
> & { isDisabled: boolean };

/** What can be done with all columns, from above the menus of the rows. */
export function HeaderRowActionsMenu(props: HeaderRowActionsMenuProps) {
  const report = { ...props, columns: props.allColumns, isColumnBased: true };
  return (
    <ActionsPopover
      iconClasses="icon-table-edit"
      ariaLabel={localize('reports.columnManagementActions')}
      disabled={props.isDisabled || props.isLoading}
      isCapitalizeItems={false}
    >
      {props.selectedFields && (
        <StyledButton
          key="add-remove-columns"
          noPresetStyles
          trackingId="20376bb6-8a52-4ee7-b501-8ccaf250db79"
          onClick={() => getReportAction('ADD_REMOVE_COLUMNS').triggerAction(report)}
        >
          <ItemContent icon="icon-add-remove-columns" textKey="reports.selectReportColumns" />
        </StyledButton>
      )}
      {props.isAdvancedCustomColumnEnabled && (
        <StyledButton
          key="manage-custom-columns"
          noPresetStyles
          trackingId="89805694-8f69-4e6b-a3bd-04e50965d13a"
          onClick={() => void editCustomColumns(report)}
        >
          <ItemContent icon="icon-column-settings" textKey="reports.manageCustomColumns" />
        </StyledButton>
      )}
    </ActionsPopover>
  );
}

const ItemContent = ({ icon, textKey }: { icon: string; textKey: string }) => (
  <span className="c-header-row-actions-menu__item-content">
    <span className="c-header-row-actions-menu__icon" aria-hidden="true">
      <Icon icon={icon} />
    </span>
    {localize(textKey)}
  </span>
);
