import type { MainAction } from '../../../../../../components/cards/MainActions';
import { readRecords, readText } from '../../replyContent';

/** The buttons below a card. Each triggers an event on `window`, which the page handles. */
export const toFooterActions = (actions: unknown): MainAction[] =>
  readRecords(actions).map(({ label, id, trackingId, disabled, onClick }, index) => ({
    label: readText(label) || `Action${index}`,
    trackingId: [trackingId, id, label].map(readText).find(Boolean) ?? `action-${index}`,
    disabled: Boolean(disabled),
    onClick: () => (typeof onClick === 'function' ? onClick() : raiseEvent(readText(onClick))),
  }));

function raiseEvent(name: string) {
  if (name && !isBrowserEvent(name)) window.dispatchEvent(new CustomEvent(name));
}

/** A chat agent's buttons can't trigger browser events: "offline" would disconnect the client. */
const isBrowserEvent = (name: string) => [window, document].some((target) => `on${name}` in target);
