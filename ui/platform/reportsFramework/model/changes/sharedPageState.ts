import { isObject } from '../../../runtime/objects/objectUtils';

/** Stores the state of a page until the user returns: `PageStateService`, or the page's own service. */
export interface ExternalStateService {
  onSaveState(registration: { key: string; onSaveState: () => unknown }): void;
  offSaveState(key: string): void;
  /** Returns the saved state to the first caller only. */
  getSavedStateOnce(key: string): unknown;
}

/** Identifies the state of one report among those that the reports of a page store under one key. */
export interface PageStatePlace {
  externalStateService: ExternalStateService;
  key: string;
  reportKey: string;
}

interface Share {
  /** Reports that store their state. If a popup shows a report of the page too, the page's state counts. */
  savers: { reportKey: string; getState: () => unknown }[];
  /** States from the user's last visit to the page that their reports haven't fetched yet. */
  waiting: Record<string, unknown>;
}

const shares = new WeakMap<ExternalStateService, Map<string, Share>>();

/** Lets a page's reports share one key: an `ExternalStateService` stores one state for each key. */
export function shareState(place: PageStatePlace, getState: () => unknown) {
  const { externalStateService: service, key, reportKey } = place;
  const byKey = shares.get(service) ?? new Map<string, Share>();
  const share = byKey.get(key) ?? { savers: [], waiting: {} };
  service.onSaveState({ key, onSaveState: () => collect(share) });
  shares.set(service, byKey.set(key, share));
  share.savers.push({ reportKey, getState });
}

/** Collects the states of all reports. A report that isn't rendered yet preserves its stored state. */
function collect({ savers, waiting }: Share) {
  const states = savers.map(({ reportKey, getState }) => [reportKey, getState()] as const);
  return { ...waiting, ...Object.fromEntries(states.reverse()) };
}

/** Stops storing the report's state together with those of the other reports on the page. */
export function stopSharingState({
  externalStateService: service,
  key,
  reportKey,
}: PageStatePlace) {
  const share = shares.get(service)?.get(key);
  if (!share) return;
  const last = share.savers.findLastIndex((saver) => saver.reportKey === reportKey);
  share.savers = share.savers.filter((_, place) => place !== last);
  if (share.savers.length > 0) return;
  shares.get(service)?.delete(key);
  service.offSaveState(key);
}

/** Returns the report's stored state, once. Call `shareState` first, or the other reports lose theirs. */
export function takeSharedState({ externalStateService: service, key, reportKey }: PageStatePlace) {
  const share = shares.get(service)?.get(key);
  const saved = service.getSavedStateOnce(key);
  const { [reportKey]: own, ...others } = { ...share?.waiting, ...(isObject(saved) && saved) };
  if (share) share.waiting = others;
  return isObject(own) ? own : {};
}
