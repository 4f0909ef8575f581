import { type ReactNode, useLayoutEffect, useRef } from 'react';

/**
 * The buttons above a list of columns. If a click disables the button that has the focus, the focus moves to
 * another button, or else to the list.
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
