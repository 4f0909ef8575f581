import { loadPart } from '../../../../ui/platform/runtime/loaders/loadPart';
import { Loaded } from '../../parts/Loaded';

const loadReport = () =>
  loadPart(import('../../../../ui/platform/reportsFramework/report/InlineReport'));

/** What somebody has worked, day by day. The rest of the page doesn't wait for it. */
export const HoursSection = ({ accountId }: { accountId: number }) => (
  <Loaded load={loadReport}>
    {({ InlineReport }) => (
      <InlineReport
        key={accountId}
        reportURI="/time/hours/PersonHours"
        parameters={{ AccountId: accountId }}
      />
    )}
  </Loaded>
);
