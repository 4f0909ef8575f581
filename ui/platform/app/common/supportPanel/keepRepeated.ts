import { deepEqual } from '../../../runtime/objects/objectUtils';
import type {
  SupportPanelConfig,
  SupportTopic,
} from '../../../services/supportPanel/supportPanelRecords';

/**
 * Returns the support panel's new content, in which all unchanged values are the same objects as before.
 * Otherwise each page would load the open help topic again, and reset the form in which users choose their
 * role at work.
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

/** A topic that differs only in `isViewed` remains the same object, so that it isn't loaded again. */
function keepTopic(known: readonly SupportTopic[], topic: SupportTopic) {
  const same = known.find((other) => deepEqual({ ...other, isViewed: topic.isViewed }, topic));
  return same ? Object.assign(same, { isViewed: topic.isViewed }) : topic;
}
