/*
 * Renders the menu that manages the report's columns as a set. One entry triggers the report
 * action for adding and removing columns, the other opens the editor of custom columns with the
 * columns that are in the state at the time of the click. The second one appears only if the state
 * enables advanced custom columns.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Icon } from '../../../../components/icons/Icon';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { useOwnedReport, useReport } from '../../../api/useReport';
import { editCustomColumns } from '../../../columns/customColumns/editCustomColumns';
import { getReportAction } from '../../../header/actions/reportActions';
import { isLoading } from '../../../model/ReportState';
import '../texts';

/** The menu for all columns, in the header above the menus of the rows. */
export function HeaderRowActionsMenu({ isDisabled }: { isDisabled: boolean }) {
  const report = useOwnedReport();
  // The selector reduces the loading state to a boolean, which disables the menu while the report
  // loads.
  const isBusy = useReport(({ loadingState }) => isLoading(loadingState));
  const hasCustomColumns = useReport((state) => state.isAdvancedCustomColumnEnabled);
  // Looks the action up on click, and hands it the report it should work on.
  const chooseColumns = () => getReportAction('ADD_REMOVE_COLUMNS').triggerAction(report);
  return (
    <ActionsPopover
      iconClasses="icon-table-edit"
      ariaLabel={localize('reports.columnManagementActions')}
      disabled={isDisabled || isBusy}
      isCapitalizeItems={false}
    >
      <StyledButton
        key="add-remove-columns"
        noPresetStyles
        trackingId="20376bb6-8a52-4ee7-b501-8ccaf250db79"
        onClick={chooseColumns}
      >
        <ItemContent icon="icon-add-remove-columns" textKey="reports.selectReportColumns" />
      </StyledButton>
      {hasCustomColumns && (
        <StyledButton
          key="manage-custom-columns"
          noPresetStyles
          trackingId="89805694-8f69-4e6b-a3bd-04e50965d13a"
          onClick={() => void editCustomColumns(report, report.getState().columns)}
        >
          <ItemContent icon="icon-column-settings" textKey="reports.manageCustomColumns" />
        </StyledButton>
      )}
    </ActionsPopover>
  );
}

/**
 * The icon is hidden from screen readers, so the text alone names the entry.
 */
const ItemContent = ({ icon, textKey }: { icon: string; textKey: string }) => (
  <span className="c-header-row-actions-menu__item-content">
    <span className="c-header-row-actions-menu__icon" aria-hidden="true">
      <Icon icon={icon} />
    </span>
    {localize(textKey)}
  </span>
);
