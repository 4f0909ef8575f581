/*
 * Lets the user divide the height between the table and the charts by pointer or keyboard. While
 * the handle moves, the share is written straight to the `--rows-share` style of the container,
 * without rendering, and the current percentage is read back from the measured panes. The owner
 * hears of a value only at the end, through `onTopPercentChange`.
 */
import { localize } from '@tovu/i18n';
import {
  type KeyboardEvent,
  type PointerEvent,
  type RefObject,
  useEffect,
  useRef,
  useState,
} from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { classNames } from '../../../core/dom/domUtils';
import { DEFAULT_REPORT_HEIGHT } from '../../model/reportConstants';
import './HorizontalResizer.css';
import './texts';

interface HorizontalResizerProps {
  topRef: RefObject<HTMLElement | null>;
  containerRef: RefObject<HTMLElement | null>;
  /** The table's part of the height that it shares with the charts below, in percent. */
  topPercent?: number | null;
  onTopPercentChange: (percent: number) => void;
}

const KEY_STEP = 2;

/** The handle between the table and the charts, with which the user changes their heights. */
export function HorizontalResizer({
  topRef,
  containerRef,
  topPercent: givenPercent,
  onTopPercentChange,
}: HorizontalResizerProps) {
  const topPercent = givenPercent ?? DEFAULT_REPORT_HEIGHT;
  const root = useRef<HTMLDivElement>(null);
  const separator = useRef<HTMLButtonElement>(null);
  const [isAdjusting, setIsAdjusting] = useState(false);

  /** Measures the height of the top pane and of both panes, and the middle of the handle, in px. */
  const measure = () => {
    // A pane that isn't there counts as a box of zero size.
    const getBox = (element?: Element | null) => element?.getBoundingClientRect() ?? new DOMRect();
    const handle = getBox(root.current);
    const top = getBox(topRef.current).height;
    const room = top + getBox(root.current?.nextElementSibling).height;
    // The fallback to 1 avoids a division by zero when neither pane has a height.
    return { top, room: room || 1, middle: handle.top + handle.height / 2 };
  };
  // Gives the share that the top pane would have if the middle of the handle were at `y`. With a
  // top of 300 px, a room of 600 px and the middle at 400, a `y` of 430 gives (300 + 30) / 600, or
  // 55 percent. Without `y` it is the present share, 50.
  const toPercent = (y?: number) => {
    const { top, room, middle } = measure();
    return ((top + (y ?? middle) - middle) / room) * 100;
  };
  const readPercent = () => Math.round(toPercent());
  const show = (percent: number) => {
    separator.current?.setAttribute('aria-valuenow', String(percent));
    // A pointer can leave the panes, so the share is kept between 0 and 1.
    const share = Math.min(Math.max(percent / 100, 0), 1);
    containerRef.current?.style.setProperty('--rows-share', String(share));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: an effect, since it needs the rendered panes.
  useEffect(() => show(topPercent), [topPercent]);

  const handleMove = (event: PointerEvent) => {
    // Capture is set on pointer down, so plain hovering over the handle is ignored.
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    event.preventDefault();
    show(toPercent(event.clientY));
  };
  const handleUp = (event: PointerEvent) => {
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    event.currentTarget.releasePointerCapture(event.pointerId);
    onTopPercentChange(readPercent());
  };

  // Calls `show` itself because the effect runs only when `topPercent` changes. After Escape or a
  // lost focus it stays the same, and the panes would keep the abandoned heights.
  const finish = (percent: number) => {
    setIsAdjusting(false);
    show(percent);
    onTopPercentChange(percent);
  };
  // Runs on key up, so holding an arrow key makes one step, not many. Arrows do nothing until
  // Space or Enter has started the adjusting.
  const handleKey = ({ key }: KeyboardEvent) => {
    const isSwitch = key === ' ' || key === 'Enter';
    if (!isAdjusting) {
      if (isSwitch) setIsAdjusting(true);
      return;
    }
    if (isSwitch) finish(readPercent());
    else if (key === 'Escape') finish(topPercent);
    else if (key === 'ArrowUp') show(readPercent() - KEY_STEP);
    else if (key === 'ArrowDown') show(readPercent() + KEY_STEP);
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the button in it has the role.
    <div
      ref={root}
      className={classNames('c-horizontal-resizer', { 'm-focused': isAdjusting })}
      onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)}
      onPointerMove={handleMove}
      onPointerUp={handleUp}
      onKeyUp={handleKey}
      onBlur={() => isAdjusting && finish(topPercent)}
    >
      <div className="c-horizontal-resizer__line" />
      <div className="c-horizontal-resizer__button-container">
        <IconButton
          ref={separator}
          iconName="icon-drag-handle"
          role="separator"
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={topPercent}
          aria-controls={topRef.current?.id}
          ariaLabel={localize('reports.dataSection')}
        />
      </div>
    </div>
  );
}
