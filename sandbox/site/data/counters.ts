import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { quietService } from './siteService';

/** How much waits for the person, by the types that the menu names. */
export const counters = new ObservableValue<Record<string, number>>({});

/** A menu without counters does as well, so a failure tells nobody. */
export async function loadCounters() {
  const options = { isBackground: true };
  const counts = await quietService
    .get<Record<string, number>>('/ui/navigation/counters', undefined, undefined, options)
    .catch(console.error);
  if (counts) counters.next(counts);
}
