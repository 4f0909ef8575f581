import { type ReactNode, useLayoutEffect, useRef } from 'react';

/**
 * What can be done with a list. A press may disable the very button that has the focus; another one takes it
 * over then, or else the list.
 */
export function ColumnListToolbar({ children }: { children: ReactNode }) {
  const toolbar = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const { activeElement } = document;
    if (!toolbar.current?.contains(activeElement) || !activeElement?.matches(':disabled')) return;
    const next =
      toolbar.current.querySelector<HTMLElement>('button:enabled') ??
      toolbar.current.parentElement?.querySelector('table');
    next?.focus();
  });
  return (
    <div ref={toolbar} className="toolbar">
      {children}
    </div>
  );
}
