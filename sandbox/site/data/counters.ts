import { newestOnly } from '../../../ui/platform/core/async/newestOnly';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { quietService } from './siteService';

const newest = newestOnly();

/** How much waits for the person, by the types that the menu names. */
export const counters = new ObservableValue<Record<string, number>>({});

/** A menu without counters does as well, so a failure tells nobody. */
export async function loadCounters() {
  const options = { isBackground: true };
  const question = quietService.get<Record<string, number>>(
    '/ui/navigation/counters',
    undefined,
    undefined,
    options,
  );
  const latest = await newest(question).catch(console.error);
  if (latest?.answer) counters.next(latest.answer);
}
