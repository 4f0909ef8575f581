import { wrapper } from '../../../core/react/wrapper';
import type { LookupFilter } from '../common/ReportLookupDataProvider';

/** Narrows a lookup for good, whatever its owner says. */
export const withCompanyEINReportFilter = (filter: LookupFilter) =>
  wrapper('withCompanyEINReportFilter', () => ({ filter }));
