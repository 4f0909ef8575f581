import { localize } from '@tovu/i18n';
import type { ReportCellValue } from '../../../../components/lookupsReportBased/common/reportContract';
import type { ConvertersFactory } from '../../../converters/ConvertersFactory';
import { getCellTooltip } from '../../../converters/cellContent';
import type { ReportColumn, ReportDataRow } from '../../../model/reportRecords';
import type { RowPlan } from '../../useRowPlan';
import '../texts';

/** The columns that belong to a group level. */
export const listGroupColumns = (columns: readonly ReportColumn[], groupName: string) =>
  columns.filter(({ name, group_name }) => name === groupName || group_name === groupName);

/** The values that the rows of a group share, as a text. */
export function describeGroup(
  data: ReportDataRow,
  columns: readonly ReportColumn[],
  convert: ConvertersFactory,
) {
  const texts = columns.map(({ name }) => {
    const cell = data[name] as ReportCellValue;
    return convert(cell).getTextualData(cell);
  });
  return texts.filter((text) => typeof text === 'string' && text.trim()).join(', ');
}

/** The text by which users recognize the row. It labels the row's checkbox and links. */
export function describeRow(data: ReportDataRow, plan: RowPlan): string {
  const { visibleColumns, groupedColumns, convert } = plan;
  const number = () => localize('reports.rowNum', [data.rowKey + 1]);
  if (data._groupInfo) {
    const columns = listGroupColumns(groupedColumns, data._groupInfo.name);
    return describeGroup(data, columns, convert) || number();
  }
  if (data.rowDescription) return data.rowDescription;
  const column = visibleColumns.find((one) => !one.control && one.data_type === 'STRING');
  const cell = column && (data[column.name] as ReportCellValue);
  return (column && getCellTooltip({ cell, convertersFactoryInstance: convert })) || number();
}
