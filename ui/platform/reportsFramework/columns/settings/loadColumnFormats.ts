/*
 * Finds the source of a column's formats by precedence: its pivot type, then the column's own
 * format type, then its data type. Several data types are joined into one query value, such as
 * `DATE,DATE_TIME`.
 */
import { PivotTypeRegistry } from '../../../services/reports/pivotTypes/PivotTypeRegistry';
import { TypeFormatsService } from '../../../services/reports/TypeFormatsService';
import { defineColDataType } from '../../model/formatTypeUtils';
import type { ReportColumn } from '../../model/reportRecords';

/** Loads the formats that a column can have. `undefined` if the column's values can't be formatted. */
export async function loadColumnFormats(column: ReportColumn) {
  const dataType = defineColDataType(column.server_data_type)?.join();
  if (!dataType) return undefined;
  const { pivot_type, pivot_object_id = '', pivot_metadata, user_format_type, format } = column;
  const pivotType = PivotTypeRegistry.getInstance().findByType(pivot_type);
  if (pivotType) return pivotType.getAvailableColumnFormats(pivot_object_id, pivot_metadata);
  if (user_format_type) return TypeFormatsService.loadWithoutCache({ type: user_format_type });
  // Only money narrows the formats by currency, and without a currency the parameter is left out.
  const currency_code = dataType === 'MONEY' ? format?.currency_code : undefined;
  return TypeFormatsService.loadWithoutCache({
    type: dataType,
    ...(currency_code && { currency_code }),
  });
}
