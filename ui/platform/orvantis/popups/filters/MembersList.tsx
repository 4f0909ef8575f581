import { type KeyboardEvent, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { CheckBox } from '../../../components/selection/CheckBox';
import type { MemberOption } from './pivotFilterUtils';
import './MembersList.css';

/** The number of rendered rows. Includes some rows before and after the visible ones. */
const RENDERED_ROWS = 40;
const ROWS_BEFORE = 10;
const PAGE = 8;

interface MembersListProps {
  options: readonly MemberOption[];
  selected: ReadonlySet<string>;
  ariaLabel: string;
  onToggle: (value: string) => void;
}

/**
 * A list in which the user selects some of a field's values, such as cost centers. There may be thousands, so
 * only values near the visible ones are rendered. The list has a single tab stop, and arrow keys move between
 * the values.
 */
export function MembersList({ options, selected, ariaLabel, onToggle }: MembersListProps) {
  const list = useRef<HTMLUListElement>(null);
  const [first, setFirst] = useState(0);
  const [active, setActive] = useState(0);
  const near = Array.from({ length: RENDERED_ROWS }, (_, row) => first + row);
  // The focused row stays rendered, wherever the user scrolls.
  const rendered = near.includes(active) ? near : [...near, active].sort((a, b) => a - b);

  const handleKeyDown = (event: KeyboardEvent) => {
    const last = options.length - 1;
    const moves: Readonly<Record<string, number>> = {
      ArrowDown: active + 1,
      ArrowUp: active - 1,
      PageDown: Math.min(active + PAGE, last),
      PageUp: Math.max(active - PAGE, 0),
      Home: 0,
      End: last,
    };
    const next = moves[event.key];
    if (next === undefined) return;
    event.preventDefault();
    if (next < 0 || next > last) return;
    flushSync(() => setActive(next));
    list.current?.querySelector<HTMLElement>('[tabindex="0"]')?.focus();
  };
  return (
    <div
      className="c-members-list"
      onScroll={({ currentTarget: { scrollTop, scrollHeight } }) => {
        const row = Math.floor((scrollTop / scrollHeight) * options.length);
        setFirst(Math.max(0, Math.floor(row / ROWS_BEFORE - 1) * ROWS_BEFORE));
      }}
    >
      <ul
        ref={list}
        aria-label={ariaLabel}
        style={{ '--rows': options.length }}
        onKeyDown={handleKeyDown}
      >
        {rendered.map((index) => {
          const option = options[index];
          return (
            option && (
              <li
                key={option.value}
                aria-posinset={index + 1}
                aria-setsize={options.length}
                style={{ '--row': index }}
              >
                <CheckBox
                  label={<span title={option.label}>{option.label}</span>}
                  modifiers="m-option"
                  checked={selected.has(option.value)}
                  tabIndex={index === active ? 0 : -1}
                  onFocus={() => setActive(index)}
                  onChange={() => onToggle(option.value)}
                />
              </li>
            )
          );
        })}
      </ul>
    </div>
  );
}
