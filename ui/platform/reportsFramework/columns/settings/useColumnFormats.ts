import { useCallback, useMemo } from 'react';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import {
  defineColDataType,
  groupFormatsByType,
  isFormatSupported,
} from '../../model/formatTypeUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { loadColumnFormats } from './loadColumnFormats';

/** Loads the formats that a column can have. Responses for a previous column are ignored. */
export function useColumnFormats(column: ReportColumn | undefined, formatString: string) {
  // Depends on the column alone, so choosing another format doesn't make a new `load`.
  const load = useCallback(async () => {
    try {
      return { column, formats: column && (await loadColumnFormats(column)), hasFailed: false };
    } catch (error) {
      console.error(error);
      // Returns the failure instead of throwing it, so that it carries its column, too, and a late
      // failure can be told from a current one.
      return { column, formats: undefined, hasFailed: true };
    }
  }, [column]);
  const { data, isLoading, refresh } = useAsync(load);
  // While a new column's formats load, the old answer doesn't match. `formats` is then
  // `undefined`, and `isSupported` stays true until there is a list to check against.
  const answer = data?.column === column ? data : undefined;
  const formats = answer?.formats;
  const formatsMap = useMemo(() => formats && groupFormatsByType(formats), [formats]);
  const colDataType = defineColDataType(column?.server_data_type);
  return {
    colDataType,
    formats,
    hasFailed: Boolean(answer?.hasFailed) && !isLoading,
    reload: refresh,
    isSupported:
      !formatsMap || isFormatSupported({ dataTypes: colDataType ?? [], formatString, formatsMap }),
  };
}
