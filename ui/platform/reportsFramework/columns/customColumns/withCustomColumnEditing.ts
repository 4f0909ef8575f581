import { pureWrapper } from '../../../components/wrappers/pureWrapper';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ReportDataTableProps } from '../../api/ReportDataTableProps';
import { renameByModes } from './customColumnNames';
import { showManageCustomColumnsPopup } from './showManageCustomColumnsPopup';

type ReportWithCustomColumns = Pick<
  ReportDataTableProps,
  | ('columns' | 'customColumnsSettings' | 'fieldsProvider' | 'isAdvancedCustomColumnEnabled')
  | ('isRenderMobileVersion' | 'onCustomColumnsUpdate')
>;

/** Opens the custom columns that a report shows, if wanted at one of them, and gives it the changes. */
export const editCustomColumns = (report: ReportWithCustomColumns, name?: string) =>
  showManageCustomColumnsPopup({
    customColumns: report.columns.flatMap(({ name, format }) =>
      format?.custom_column ? { name, format, position: 1 } : [],
    ),
    initialFocusedColumnName: name,
    fieldsProvider: report.fieldsProvider,
    customColumnsSettings: report.customColumnsSettings,
    isAdvancedCustomColumnEnabled: report.isAdvancedCustomColumnEnabled,
    isMobile: report.isRenderMobileVersion,
    onSave: (saved, modes) => {
      const limit = report.customColumnsSettings?.maxCustomColumnsPerReport ?? 0;
      const { columns, newNames } = renameByModes(saved, modes, limit);
      return report.onCustomColumnsUpdate(columns, newNames);
    },
  });

/** Lets the head of a table open the expression of a custom column. */
export const withCustomColumnEditing = () =>
  pureWrapper('withCustomColumnEditing', (table: ReportWithCustomColumns) => ({
    onEditCustomColumn: useEvent((name: string) => void editCustomColumns(table, name)),
  }));
