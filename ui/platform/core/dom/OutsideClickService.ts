import { PORTAL_IDS } from '../UiConstants';

/** The larger the number, the lower the layer. A click notifies overlays in the same layer and in higher ones. */
export const OUTSIDE_CLICK_WEIGHT = {
  POPUP: 80,
  ASIDE: 100,
  POPOVER: 60,
  TOOLTIP_POPOVER: 50,
  CONTROL: 40,
  OTHER: 120,
};

const LAYERS = [
  [PORTAL_IDS.POPUP_PORTAL, OUTSIDE_CLICK_WEIGHT.POPUP],
  [PORTAL_IDS.SIDE_PANEL_PORTAL, OUTSIDE_CLICK_WEIGHT.ASIDE],
  [PORTAL_IDS.POPOVER_PORTAL, OUTSIDE_CLICK_WEIGHT.POPOVER],
  [PORTAL_IDS.TOOLTIP_PORTAL, OUTSIDE_CLICK_WEIGHT.TOOLTIP_POPOVER],
  [PORTAL_IDS.CONTROL_PORTAL, OUTSIDE_CLICK_WEIGHT.CONTROL],
] as const;

type Handler = (event: MouseEvent) => void;

/** Notifies open overlays of clicks outside them. */
export class OutsideClickServiceClass {
  private readonly subscriptions = new Map<Element, { handler: Handler; weight: number }>();
  private isStarted = false;

  /** Starts to watch clicks. Called before the page has any iframes, since it only notices new iframes. */
  start() {
    if (this.isStarted) return;
    this.isStarted = true;
    // Not "pointerdown": a finger that scrolls the page fires no "mousedown", and a tap must reach its target
    // before the overlay closes.
    document.addEventListener('mousedown', this.handlePress, { capture: true });
    new MutationObserver((records) => {
      for (const { addedNodes } of records) addedNodes.forEach(this.watchFrame);
    }).observe(document, { childList: true, subtree: true });
  }

  subscribe(element: Element, handler: Handler) {
    this.start();
    // Clicks in other layers don't close a panel, since these layers were opened from the panel.
    const isPanel = element.matches('.c-global-panel');
    const weight = isPanel ? OUTSIDE_CLICK_WEIGHT.OTHER : getWeight(element);
    this.subscriptions.set(element, { handler, weight });
  }

  unsubscribe(element: Element) {
    this.subscriptions.delete(element);
  }

  private handlePress = (event: MouseEvent) => {
    const { target } = event;
    if (!(target instanceof Element) || target.closest(`#${PORTAL_IDS.TOAST_PORTAL}`)) return;
    const weight = getWeight(target);
    this.notify(event, target, weight);
  };

  /** Listens to clicks in an iframe, which don't reach the page's own listener. */
  private watchFrame = (node: Node) => {
    if (node instanceof HTMLIFrameElement) node.addEventListener('load', this.handleFrameLoad);
  };

  private handleFrameLoad = ({ currentTarget: frame }: Event) => {
    if (!(frame instanceof HTMLIFrameElement)) return;
    const body = frame.contentDocument?.body;
    if (!body) {
      console.warn('Clicks in a frame of another origin are not heard.', frame);
      return;
    }
    body.addEventListener('click', (event) =>
      this.notify(event, frame, OUTSIDE_CLICK_WEIGHT.OTHER),
    );
  };

  private notify(event: MouseEvent, place: Element, weight: number) {
    for (const [element, subscription] of [...this.subscriptions]) {
      if (subscription.weight > weight || element.contains(place)) continue;
      // Looks up the handler again, since an earlier handler may have closed or replaced this overlay.
      this.subscriptions.get(element)?.handler(event);
    }
  }
}

function getWeight(element: Element) {
  if (element.closest('.c-global-panel.m-above-popup')) return OUTSIDE_CLICK_WEIGHT.POPOVER;
  const layer = LAYERS.find(([id]) => element.closest(`#${id}`));
  return layer?.[1] ?? OUTSIDE_CLICK_WEIGHT.OTHER;
}

export const OutsideClickService = new OutsideClickServiceClass();
