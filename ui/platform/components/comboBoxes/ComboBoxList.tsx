import { type ReactNode, type Ref, useLayoutEffect, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { endForComponents } from '../../core/react/endForComponents';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { withThemedStyles } from '../theming/withThemedStyles';
import './ComboBoxList.css';

/** In longer lists, only rows near the visible part are rendered, all with the same height. */
const LONG_LIST = 100;
/** The number of rows that are added or removed at a time while the list scrolls. */
const STEP = 10;

export interface ComboBoxListProps {
  id?: string;
  ariaLabel?: string;
  rowCount: number;
  renderRow: (index: number) => ReactNode;
  /** The index of the highlighted row, which always scrolls into view. */
  highlighted?: number;
  refToContainer?: Ref<HTMLDivElement>;
}

const withRowColors = withThemedStyles(({ theme: { main } }) => {
  const [hovered, selected] = [main?.tertiary2, main?.tertiary1];
  return [
    hovered && `[role=option]:is(:hover, .highlighted) { background: ${hovered} !important; }`,
    selected && `[role=option].selected { background: ${selected} !important; }`,
  ]
    .filter(Boolean)
    .join(' ');
});

/** The options of a combobox. The focus stays in the field, even when an option is clicked. */
export const ComboBoxList = withRowColors(function ComboBoxList({
  id,
  ariaLabel,
  rowCount,
  renderRow,
  highlighted = -1,
  refToContainer,
  className,
}: ComboBoxListProps & { className?: string }) {
  const [container, setContainer] = useSharedRef(refToContainer);
  const [step, setStep] = useState(0);
  const isLong = rowCount > LONG_LIST;
  const first = isLong ? Math.max(0, Math.min(step, Math.floor(rowCount / STEP)) - 1) * STEP : 0;
  const end = isLong ? Math.min(rowCount, first + 4 * STEP) : rowCount;

  const follow = () => {
    const { scrollTop = 0 } = container.current ?? {};
    setStep(Math.floor(scrollTop / getRowHeight(container.current) / STEP));
  };
  useLayoutEffect(() => {
    if (highlighted >= 0 && container.current) showRow(container.current, highlighted, isLong);
  }, [container, highlighted, isLong]);

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only stops clicks from bubbling.
    // biome-ignore lint/a11y/useKeyWithClickEvents: only stops clicks from bubbling.
    <div
      ref={setContainer}
      className={classNames('combobox-options-container', className)}
      onScroll={isLong ? follow : undefined}
      onMouseDown={(event) => event.preventDefault()}
      onClick={endForComponents}
    >
      <div
        id={id}
        role="listbox"
        aria-label={ariaLabel || undefined}
        className={classNames('combobox-options', isLong && 'm-long')}
        style={
          isLong
            ? {
                paddingTop: `calc(${first} * var(--option-height))`,
                paddingBottom: `calc(${rowCount - end} * var(--option-height))`,
              }
            : undefined
        }
      >
        {Array.from({ length: end - first }, (_, offset) => renderRow(first + offset))}
      </div>
    </div>
  );
});

const findRow = (container: Element | null, index = 0) =>
  container?.querySelectorAll<HTMLElement>('[role=option]')[index];

const getRowHeight = (container: Element | null) => findRow(container)?.offsetHeight || 1;

/** Scrolls to a row, only as far as necessary, and without moving the page. */
function showRow(container: HTMLElement, index: number, isLong: boolean) {
  const row = isLong ? undefined : findRow(container, index);
  const height = row?.offsetHeight ?? getRowHeight(container);
  // The space above the first row and below the last one.
  const gap = (container.firstElementChild as HTMLElement).offsetTop;
  const top = row?.offsetTop ?? gap + index * height;
  const { scrollTop, clientHeight } = container;
  const lowest = top + height + gap - clientHeight;
  container.scrollTop = Math.max(lowest, Math.min(scrollTop, top - gap));
}
