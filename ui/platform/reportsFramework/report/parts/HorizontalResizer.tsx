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
  /** The share of the top pane. */
  topPercent?: number | null;
  onTopPercentChange: (percent: number) => void;
}

/** What the handle takes of the height, on each of its sides, in px. */
const HANDLE = 32;
const KEY_STEP = 2;

/** Lies between the rows and the charts, and moves up and down. */
export function HorizontalResizer({
  topRef,
  containerRef,
  topPercent: givenPercent,
  onTopPercentChange,
}: HorizontalResizerProps) {
  const topPercent = givenPercent ?? DEFAULT_REPORT_HEIGHT;
  const separator = useRef<HTMLButtonElement>(null);
  const [isAdjusting, setIsAdjusting] = useState(false);

  const measure = () => {
    const [top, container] = [topRef.current, containerRef.current];
    if (!top || !container) return undefined;
    const { top: start, bottom } = top.getBoundingClientRect();
    const offset = start - container.getBoundingClientRect().top;
    return { top, start, bottom, offset, room: container.clientHeight - offset - 2 * HANDLE };
  };
  const toPercent = (y: number) => {
    const size = measure();
    return size ? ((y - size.start - HANDLE) / size.room) * 100 : 0;
  };
  const readPercent = () => Math.round(toPercent((measure()?.bottom ?? 0) + HANDLE));
  const show = (percent: number) => {
    const size = measure();
    if (!size) return;
    separator.current?.setAttribute('aria-valuenow', String(percent));
    const taken = ((size.offset + 2 * HANDLE) * percent) / 100;
    Object.assign(size.top.style, { flex: 'unset', height: `calc(${percent}% - ${taken}px)` });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the panes are there once it is drawn.
  useEffect(() => show(topPercent), [topPercent]);
  useEffect(() => {
    const { current: top } = topRef;
    return () => {
      if (top) Object.assign(top.style, { flex: '1', height: '' });
    };
  }, [topRef]);

  const handleMove = (event: PointerEvent) => {
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    event.preventDefault();
    show(toPercent(event.clientY));
  };
  const handleUp = (event: PointerEvent) => {
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    event.currentTarget.releasePointerCapture(event.pointerId);
    onTopPercentChange(readPercent());
  };

  const finish = (percent: number) => {
    setIsAdjusting(false);
    show(percent);
    onTopPercentChange(percent);
  };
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
    // biome-ignore lint/a11y/noStaticElementInteractions: its button has the role.
    <div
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
