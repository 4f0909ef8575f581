import {
  createContext,
  type ReactElement,
  type ReactNode,
  use,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';

interface Parts {
  /** What a part is drawn into. */
  getElement(key: string): HTMLElement;
  /** Keeps elements whose place goes, until another one takes them. */
  keep(elements: readonly Element[]): void;
}

const PartsContext = createContext<Parts | undefined>(undefined);

/**
 * Draws parts that change their places in the page, each of which `usePlaceOf` names by its key. A part
 * is drawn into an element of its own, and only that moves: drawn anew elsewhere, the part would lose
 * what is typed in it, the focus and what it has loaded.
 */
export function MovableParts({
  parts,
  children,
}: {
  parts: readonly ReactElement[];
  /** The places. */
  children: ReactNode;
}) {
  const [elements] = useState(() => new Map<string, HTMLElement>());
  const shelf = useRef<HTMLDivElement>(null);
  const [context] = useState<Parts>(() => ({
    getElement(key) {
      const known = elements.get(key);
      if (known) return known;
      const element = document.createElement('div');
      element.style.display = 'contents';
      elements.set(key, element);
      return element;
    },
    keep(kept) {
      for (const element of kept) if (shelf.current) move(element, shelf.current, null);
    },
  }));

  useLayoutEffect(() => {
    const keys = new Set(parts.map(({ key }) => String(key)));
    for (const [key, element] of elements) {
      if (keys.has(key)) continue;
      element.remove();
      elements.delete(key);
    }
  }, [elements, parts]);

  return (
    <PartsContext value={context}>
      {/* First, so that parts stand in the page when their own effects run. */}
      {children}
      {/* Not hidden, or the focus couldn't stay in what lies there for a moment. */}
      <div ref={shelf} style={{ display: 'contents' }} />
      {parts.map((part) => createPortal(part, context.getElement(String(part.key)), part.key))}
    </PartsContext>
  );
}

/** For an element without children of its own: brings the parts of these keys into it, in this order. */
export function usePlaceOf(keys: readonly string[]) {
  const place = useRef<HTMLDivElement>(null);
  const parts = use(PartsContext);

  useLayoutEffect(() => {
    const { current } = place;
    if (!current || !parts) return;
    let next = current.firstChild;
    for (const key of keys) {
      const element = parts.getElement(key);
      if (element === next) next = element.nextSibling;
      else move(element, current, next);
    }
  });

  useLayoutEffect(() => {
    const { current } = place;
    // Runs while the place is still in the page.
    return () => parts?.keep([...(current?.children ?? [])]);
  }, [parts]);

  return place;
}

/** Moves an element within the page with all that is going on in it. */
function move(element: Element, parent: Element, next: Node | null) {
  if ('moveBefore' in parent && element.isConnected && parent.isConnected) {
    parent.moveBefore(element, next);
    return;
  }
  // Other browsers take it out for a moment, and with it the focus.
  const focused = document.activeElement;
  parent.insertBefore(element, next);
  if (focused instanceof HTMLElement && element.contains(focused)) {
    focused.focus({ preventScroll: true });
  }
}
