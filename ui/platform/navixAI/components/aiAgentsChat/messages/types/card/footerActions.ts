import type { MainAction } from '../../../../../../components/cards/MainActions';
import { readRecords, readText } from '../../replyContent';

/** What the buttons below a card do: each raises an event on the window, for the page to hear. */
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

/** An agent's "offline" would cut the client off, and its "hashchange" confuse it. */
const isBrowserEvent = (name: string) => [window, document].some((target) => `on${name}` in target);
