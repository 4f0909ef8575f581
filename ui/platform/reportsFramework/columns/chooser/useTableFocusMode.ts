import { type FocusEvent, type KeyboardEvent, useLayoutEffect, useRef } from 'react';

const STEPS: Readonly<Record<string, number>> = { ArrowDown: 1, ArrowUp: -1 };
const CONTROLS = 'input, button, a';

const listControls = (element: Element) => [...element.querySelectorAll<HTMLElement>(CONTROLS)];

/**
 * Makes a table of hundreds of rows a single stop for the Tab key. Enter moves the focus into the table,
 * where Tab reaches all controls and arrow keys change the row. Escape leaves the table.
 */
export function useTableFocusMode() {
  const table = useRef<HTMLTableElement>(null);
  const isInside = useRef(false);
  const isPressed = useRef(false);
  const focused = useRef<Element>(null);

  const applyMode = () => {
    if (!table.current) return;
    table.current.tabIndex = isInside.current ? -1 : 0;
    for (const control of listControls(table.current)) {
      const tabIndex = isInside.current ? 0 : -1;
      if (control.tabIndex !== tabIndex) control.tabIndex = tabIndex;
    }
  };
  // New rows need the current `tabIndex`. If the focused row was removed, the table gets the focus.
  useLayoutEffect(() => {
    applyMode();
    if (!focused.current || focused.current.isConnected) return;
    focused.current = null;
    isInside.current = false;
    applyMode();
    table.current?.focus({ preventScroll: true });
  });
  const changeMode = (isNowInside: boolean) => {
    isInside.current = isNowInside;
    applyMode();
  };

  return {
    ref: table,
    onPointerDown() {
      isPressed.current = true;
    },
    onFocus({ target, currentTarget }: FocusEvent) {
      focused.current = target;
      if (isPressed.current && target !== currentTarget) changeMode(true);
      isPressed.current = false;
    },
    onBlur({ currentTarget, relatedTarget }: FocusEvent) {
      focused.current = null;
      if (relatedTarget && !currentTarget.contains(relatedTarget)) changeMode(false);
    },
    onKeyDown(event: KeyboardEvent<HTMLElement>) {
      const { key, target, currentTarget } = event;
      if (!currentTarget.contains(target as Node)) return;
      if (!isInside.current) {
        if (key !== 'Enter' || target !== currentTarget) return;
        event.preventDefault();
        changeMode(true);
        listControls(currentTarget)
          .find((control) => !control.matches(':disabled'))
          ?.focus();
      } else if (key === 'Escape') {
        event.preventDefault();
        event.stopPropagation();
        changeMode(false);
        currentTarget.focus();
      } else if (STEPS[key]) {
        event.preventDefault();
        focusBeside(currentTarget, target as Element, STEPS[key]);
      }
    },
  };
}

/** Focuses the same control in the next row where that control is enabled. */
function focusBeside(table: Element, control: Element, step: number) {
  const rows = [...table.querySelectorAll('tr')];
  const row = control.closest('tr');
  if (!row) return;
  const kind = control.tagName;
  for (let index = rows.indexOf(row) + step; rows[index]; index += step) {
    const controls = listControls(rows[index] as Element);
    const next = controls.find((other) => other.tagName === kind && !other.matches(':disabled'));
    if (next) {
      next.focus();
      return;
    }
  }
}
