import type {
  ReportColumnFormat,
  ReportSettingsResponse,
} from '../../../services/reports/reportViewRecords';
import { repeatableColumnName } from './repeatableColumnsUtils';

/**
 * How the view's columns look as it is stored, by their names in the table. It tells so with the columns,
 * in a list of its own, or in both.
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
