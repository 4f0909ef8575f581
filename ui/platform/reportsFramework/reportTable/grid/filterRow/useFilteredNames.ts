import { useReport } from '../../../api/useReport';
import { isAppliedFilter } from '../../../model/filters/reportFilterUtils';

/** The names of the columns by which the rows are filtered, as one text. */
export const useFilteredNames = () =>
  useReport(({ filters }) =>
    Object.keys(filters)
      .filter((name) => filters[name] && isAppliedFilter(filters[name]))
      .join(),
  );
