import { isObject } from '../../../runtime/objects/objectUtils';

/** Keeps the state of a page for the way back: `PageStateService`, or a host's own. */
export interface ExternalStateService {
  onSaveState(registration: { key: string; onSaveState: () => unknown }): void;
  offSaveState(key: string): void;
  /** What was saved, for the first who asks. */
  getSavedStateOnce(key: string): unknown;
}

/** Where a report finds its own among what the reports of a page keep together. */
export interface PageStatePlace {
  externalStateService: ExternalStateService;
  key: string;
  reportKey: string;
}

interface Share {
  /** A popup may show the same report as the page below it, which comes first. */
  savers: { reportKey: string; getState: () => unknown }[];
  /** Given back by the service, and not yet fetched by their reports. */
  waiting: Record<string, unknown>;
}

const shares = new WeakMap<ExternalStateService, Map<string, Share>>();

/** The service knows one state for each key, and several reports may stand on a page. */
export function shareState(place: PageStatePlace, getState: () => unknown) {
  const { externalStateService: service, key, reportKey } = place;
  const byKey = shares.get(service) ?? new Map<string, Share>();
  const share = byKey.get(key) ?? { savers: [], waiting: {} };
  service.onSaveState({ key, onSaveState: () => collect(share) });
  shares.set(service, byKey.set(key, share));
  share.savers.push({ reportKey, getState });
}

/** A report that isn't drawn yet keeps what it had. */
function collect({ savers, waiting }: Share) {
  const states = savers.map(({ reportKey, getState }) => [reportKey, getState()] as const);
  return { ...waiting, ...Object.fromEntries(states.reverse()) };
}

/** Ends what `shareState` began. */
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

/** What the report had when the page was left; once. Ask after `shareState`, or the others lose theirs. */
export function takeSharedState({ externalStateService: service, key, reportKey }: PageStatePlace) {
  const share = shares.get(service)?.get(key);
  const saved = service.getSavedStateOnce(key);
  const { [reportKey]: own, ...others } = { ...share?.waiting, ...(isObject(saved) && saved) };
  if (share) share.waiting = others;
  return isObject(own) ? own : {};
}
