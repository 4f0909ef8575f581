import { articleSlot } from '../platform/components/hub/articleSlot';
import { reportLookupSlot } from '../platform/components/lookupsReportBased/ReportBasedLookupEntry';

/** Hands the library the parts that stand above it. Each is loaded when it is first needed. */
export function fillSlots() {
  reportLookupSlot.load = () => import('../platform/reportsFramework/smallReport/SmallReport');
  articleSlot.load = async () => ({
    default: (await import('../platform/app/shell/survey/ArticlePopupContainer'))
      .ArticlePopupContainer,
  });
}
