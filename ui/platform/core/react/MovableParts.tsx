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
  /** The element around the form field or section with this React key, which can move within the page. */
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
  /** The page's content, with empty elements into which `usePlaceOf` moves the form fields or sections. */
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
      {/* Renders the layout first, so that fields and sections are in the document when their effects run. */}
      {children}
      {/* When the layout changes, form fields and sections whose old position is removed wait here for the
          new one. The element isn't hidden, or a field in it would lose the focus. */}
      <div ref={shelf} style={{ display: 'contents' }} />
      {parts.map((part) => createPortal(part, context.getElement(String(part.key)), part.key))}
    </PartsContext>
  );
}

/** Returns a ref for an empty element, and moves the form fields or sections with these keys into it. */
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
    // A layout effect's cleanup runs before React removes the element, so its content can still move out.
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
