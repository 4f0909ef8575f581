import { type KeyboardEvent, type MouseEvent, type ReactNode, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';

/** In ms: before the second step, and between further ones. */
const FIRST_PAUSE = 400;
const PAUSE = 200;

interface LongClickProps {
  /** One step. False ends the press. */
  onTriggerAction: () => boolean | undefined;
  /** A button without a click of its own. */
  children: ReactNode;
}

/** Repeats what a button does for as long as it is held, by mouse, finger or key. */
export function LongClick({ onTriggerAction, children }: LongClickProps) {
  const timer = useTimer();
  const isClickExpected = useRef(false);
  const tick = useEvent((pause: number) => {
    if (onTriggerAction() !== false) timer.start(() => tick(PAUSE), pause);
  });
  const stop = timer.cancel;
  const isOwnKey = ({ key }: KeyboardEvent) => key === 'Enter' || key === ' ';
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: they come from the button in it.
    <span
      className="c-long-click"
      onPointerDown={({ button }) => {
        if (button !== 0) return;
        isClickExpected.current = true;
        tick(FIRST_PAUSE);
      }}
      onPointerUp={stop}
      onPointerLeave={stop}
      onPointerCancel={stop}
      onBlur={stop}
      // Where a finger rests, it has one.
      onContextMenu={(event) => event.preventDefault()}
      onKeyDown={(event) => {
        if (!isOwnKey(event)) return;
        event.preventDefault();
        if (!event.repeat) tick(FIRST_PAUSE);
      }}
      onKeyUp={(event) => {
        if (isOwnKey(event)) event.preventDefault();
        stop();
      }}
      onClick={({ detail }: MouseEvent) => {
        // Screen readers click without a press.
        if (!detail || !isClickExpected.current) onTriggerAction();
        isClickExpected.current = false;
      }}
    >
      {children}
    </span>
  );
}
