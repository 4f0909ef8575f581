import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { BaseService } from '../../../ui/platform/core/http/BaseService';

/** How much waits for the person, by the types that the menu names. */
export const counters = new ObservableValue<Record<string, number>>({});

const service = new BaseService({ isReturnErrors: true });

/** A menu without counters does as well, so a failure tells nobody. */
export async function loadCounters() {
  const options = { canShowOfflineModal: false };
  const counts = await service
    .get<Record<string, number>>('/ui/navigation/counters', undefined, undefined, options)
    .catch(console.error);
  if (counts) counters.next(counts);
}
