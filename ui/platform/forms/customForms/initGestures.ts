export interface Point {
  x: number;
  y: number;
}

interface Gestures {
  onTap(target: Element): void;
  onDoubleTap(point: Point): void;
  /** Two fingers have begun to move apart or together; returns what follows their moves. */
  onPinch(center: Point): (factor: number, center: Point) => void;
}

/** How long a tap waits for a second one, in ms, and how far off that may be, in px. */
const DOUBLE_TAP = 300;
const TAP_DISTANCE = 150;
/** By how many px the distance between two fingers changes before they pinch: side by side they scroll. */
const PINCH_START = 10;

/** Listens to taps and pinches; returns what ends that. Scrolling is left to the browser. */
export function initGestures(element: HTMLElement, gestures: Gestures) {
  const listening = new AbortController();
  const { signal } = listening;
  const endPinches = listenToPinches(element, gestures, signal);
  const taps = listenToTaps(element, gestures, signal);
  return () => {
    listening.abort();
    endPinches();
    taps.cancel();
  };
}

function listenToTaps(element: HTMLElement, gestures: Gestures, signal: AbortSignal) {
  let waiting: (Tap & { timer: ReturnType<typeof setTimeout> }) | undefined;
  const cancel = () => {
    clearTimeout(waiting?.timer);
    waiting = undefined;
  };
  const finish = () => {
    const target = waiting?.target;
    cancel();
    if (target) gestures.onTap(target);
  };
  const handleClick = (event: MouseEvent) => {
    const target = event.target as Element;
    // Keys and screen readers press once.
    if (event.detail === 0) return gestures.onTap(target);
    const point = { x: event.clientX, y: event.clientY };
    if (waiting && isSamePlace(waiting, { point, target })) {
      cancel();
      return gestures.onDoubleTap(point);
    }
    finish();
    waiting = { timer: setTimeout(finish, DOUBLE_TAP), point, target };
  };
  element.addEventListener('click', handleClick, { signal });
  return { cancel };
}

interface Tap {
  point: Point;
  target: Element;
}

/** Who taps one button after another means each of them. */
const isSamePlace = (a: Tap, b: Tap) =>
  a.target.closest('button') === b.target.closest('button') &&
  getDistance(a.point, b.point) <= TAP_DISTANCE;

function listenToPinches(element: HTMLElement, gestures: Gestures, signal: AbortSignal) {
  let start: number | undefined;
  let follow: ReturnType<Gestures['onPinch']> | undefined;
  const end = () => {
    start = undefined;
    follow = undefined;
  };
  const handleMove = (event: TouchEvent) => {
    const [a, b] = Array.from(event.touches, ({ clientX: x, clientY: y }) => ({ x, y }));
    if (!a || !b || event.touches.length > 2) return end();
    const distance = getDistance(a, b);
    const center = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
    start ??= distance;
    if (!follow) {
      if (Math.abs(distance - start) < PINCH_START) return;
      // Without the px that it took to tell, or the page would jump.
      start = distance;
      follow = gestures.onPinch(center);
    }
    if (event.cancelable) event.preventDefault();
    follow(distance / start, center);
  };
  element.addEventListener('touchstart', end, { signal, passive: true });
  element.addEventListener('touchmove', handleMove, { signal, passive: false });
  element.addEventListener('touchend', end, { signal, passive: true });
  element.addEventListener('touchcancel', end, { signal, passive: true });
  return end;
}

const getDistance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
