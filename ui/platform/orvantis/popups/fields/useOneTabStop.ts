import { type FocusEvent, type KeyboardEvent, useLayoutEffect, useRef } from 'react';

const CONTROLS = 'button, input';

const listControls = (element: Element) => [...element.querySelectorAll<HTMLElement>(CONTROLS)];

/**
 * A list with hundreds of rows has a single tab stop. Arrow keys move the focus from row to row, and between
 * the controls of a row.
 */
export function useOneTabStop<List extends HTMLElement>() {
  const list = useRef<List>(null);
  const stop = useRef<HTMLElement>(undefined);
  const applyStop = () => {
    const controls = list.current ? listControls(list.current) : [];
    if (!stop.current || !controls.includes(stop.current)) {
      stop.current = controls.find((control) => control.matches('input')) ?? controls[0];
    }
    for (const control of controls) {
      const tabIndex = control === stop.current ? 0 : -1;
      if (control.tabIndex !== tabIndex) control.tabIndex = tabIndex;
    }
  };
  // Runs after each rendering, as rows may have been added or removed.
  useLayoutEffect(applyStop);
  return {
    ref: list,
    onFocus({ target }: FocusEvent<HTMLElement>) {
      if (!target.matches(CONTROLS) || target === stop.current) return;
      stop.current = target;
      applyStop();
    },
    onKeyDown(event: KeyboardEvent<List>) {
      const next = findNext(event.currentTarget, event.target as Element, event.key);
      if (!next) return;
      event.preventDefault();
      next.focus();
    },
  };
}

function findNext(list: Element, control: Element, key: string) {
  const row = control.closest('li');
  if (!row) return undefined;
  const own = listControls(row);
  if (key === 'ArrowLeft') return own[own.indexOf(control as HTMLElement) - 1];
  if (key === 'ArrowRight') return own[own.indexOf(control as HTMLElement) + 1];
  const rows = [...list.querySelectorAll('li')];
  const place = rows.indexOf(row);
  const steps: Readonly<Record<string, number>> = {
    ArrowDown: place + 1,
    ArrowUp: place - 1,
    Home: 0,
    End: rows.length - 1,
  };
  const next = rows[steps[key] ?? -1];
  if (!next) return undefined;
  const controls = listControls(next);
  // From the header of a group, the focus moves to the checkbox of the next row.
  const kind = own.length === 1 ? 'INPUT' : control.tagName;
  return controls.find(({ tagName }) => tagName === kind) ?? controls[0];
}
