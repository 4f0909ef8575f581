import { deepEqual } from '../../../runtime/objects/objectUtils';
import type {
  SupportPanelConfig,
  SupportTopic,
} from '../../../services/supportPanel/supportPanelRecords';

/**
 * A new configuration in which all that it repeats is the same as before by identity. Otherwise each page
 * would load the open topic anew, and untick the chosen role.
 */
export function keepRepeated(previous: SupportPanelConfig | undefined, next: SupportPanelConfig) {
  if (!previous) return next;
  const events = next.events.map((topic) => keepTopic(previous.events, topic));
  const entries = Object.entries({ ...next, events }).map(([name, value]) => {
    const known = previous[name as keyof SupportPanelConfig];
    return [name, deepEqual(known, value) ? known : value];
  });
  return Object.fromEntries(entries) as SupportPanelConfig;
}

/** Having been read doesn't make it another topic. */
function keepTopic(known: readonly SupportTopic[], topic: SupportTopic) {
  const same = known.find((other) => deepEqual({ ...other, isViewed: topic.isViewed }, topic));
  return same ? Object.assign(same, { isViewed: topic.isViewed }) : topic;
}
