import type {
  ReportColumnFormat,
  ReportSettingsResponse,
} from '../../../services/reports/reportViewRecords';
import { repeatableColumnName } from './repeatableColumnsUtils';

/**
 * The stored formats of a view's columns, by their names in the table. A view stores formats with its
 * columns, in a separate list, or in both.
 */
export function indexStoredFormats(view?: Pick<ReportSettingsResponse, 'report' | 'settings'>) {
  const formats = new Map<string, ReportColumnFormat>();
  const add = (name: string, index?: number, format?: ReportColumnFormat | null) => {
    const key = repeatableColumnName(name, index);
    if (format) formats.set(key, { ...formats.get(key), ...format });
  };
  for (const { name, index, format } of view?.report.columns ?? []) add(name, index, format);
  for (const { field_name, index, format } of view?.settings.formats ?? []) {
    add(field_name, index, format);
  }
  return formats;
}
