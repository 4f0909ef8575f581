import { newestOnly } from '../../../ui/platform/core/async/newestOnly';
import { ObservableValue } from '../../../ui/platform/core/collections/ObservableValue';
import { quietService } from './siteService';

const newest = newestOnly();

/** How many tasks wait for the user, by the counter types that the menu's items name. */
export const counters = new ObservableValue<Record<string, number>>({});

/** The menu also works without counters, so the user doesn't see a failure. */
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
