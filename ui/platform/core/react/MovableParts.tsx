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
  /** The element that contains the movable part of the page with this React key. */
  getElement(key: string): HTMLElement;
  /** Holds elements whose position in the page is removed, until another position takes them. */
  keep(elements: readonly Element[]): void;
}

const PartsContext = createContext<Parts | undefined>(undefined);

/**
 * Renders parts that can move within the page. Their positions are elements with `usePlaceOf`, which names
 * the parts by key. Each part is rendered into an element of its own, and only that element moves: rendered
 * again elsewhere, the part would lose typed text, the focus and loaded data.
 */
export function MovableParts({
  parts,
  children,
}: {
  parts: readonly ReactElement[];
  /** The page's content, with the elements into which `usePlaceOf` moves the parts. */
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
      {/* Renders the children first, so that the movable parts are in the document when their effects run. */}
      {children}
      {/* Holds movable parts between two positions. In a hidden element, they would lose the focus. */}
      <div ref={shelf} style={{ display: 'contents' }} />
      {parts.map((part) => createPortal(part, context.getElement(String(part.key)), part.key))}
    </PartsContext>
  );
}

/** Moves the movable parts with these keys into the returned ref's element, which is otherwise empty. */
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
    // Moves the parts away in time: a layout effect's cleanup runs before React removes the element.
    return () => parts?.keep([...(current?.children ?? [])]);
  }, [parts]);

  return place;
}

/** Moves an element within the page without losing its state, as far as the browser supports that. */
function move(element: Element, parent: Element, next: Node | null) {
  if ('moveBefore' in parent && element.isConnected && parent.isConnected) {
    parent.moveBefore(element, next);
    return;
  }
  // Remembers the focus, which is lost when the element leaves the document for a moment.
  const focused = document.activeElement;
  parent.insertBefore(element, next);
  if (focused instanceof HTMLElement && element.contains(focused)) {
    focused.focus({ preventScroll: true });
  }
}
