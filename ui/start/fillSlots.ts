import { reportLookupSlot } from '../platform/components/lookupsReportBased/ReportBasedLookupEntry';

/** Hands the library the parts that stand above it. Each is loaded when it is first needed. */
export function fillSlots() {
  reportLookupSlot.load = () => import('../platform/reportsFramework/smallReport/SmallReport');
}
