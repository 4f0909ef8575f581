/*
 * Renders three reports on pages of their own, which differ only in their id, and one lookup from
 * which account groups can be selected.
 */
import { useState } from 'react';
import type { ReportLookupOption } from '../../components/lookupsReportBased/common/reportContract';
import { GenericReport } from './GenericReport';
import ReportBasedLookupEntry from './ReportBasedLookupEntry';

export const People = () => <GenericReport reportId="PEOPLE" />;

/** A report with 60,000 rows. */
export const DetailedHours = () => <GenericReport reportId="DETAILED_HOURS" />;

export function ToChooseFrom() {
  // The lookup gets this list as its selection and hands each changed one to the setter.
  const [groups, setGroups] = useState<ReportLookupOption[]>([]);
  return (
    <ReportBasedLookupEntry
      reportURI="company/selectors/AccountGroups"
      isSelectAllPagesAllowed
      selectedRows={groups}
      onChangeSelectedRows={setGroups}
    />
  );
}

export const Gone = () => <GenericReport reportId="NOT_THERE" />;
