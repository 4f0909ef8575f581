import { type KeyboardEvent, type MouseEvent, type ReactNode, useRef } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';

/** How long a button is held before its action is repeated, in ms. Further repetitions follow faster. */
const FIRST_PAUSE = 400;
const PAUSE = 200;

interface LongClickProps {
  /** Called when the button is pressed, and again while it is held. `false` ends the repetition. */
  onTriggerAction: () => boolean | undefined;
  /** The button. It needs no click handler, since `onTriggerAction` is called for its clicks, too. */
  children: ReactNode;
}

/** Repeats the action of a button while it is held by mouse, finger or key. */
export function LongClick({ onTriggerAction, children }: LongClickProps) {
  const timer = useTimer();
  const isClickExpected = useRef(false);
  const tick = useEvent((pause: number) => {
    if (onTriggerAction() !== false) timer.start(() => tick(PAUSE), pause);
  });
  const stop = timer.cancel;
  const isOwnKey = ({ key }: KeyboardEvent) => key === 'Enter' || key === ' ';
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: handles the events of the button in it.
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
      // Prevents the context menu that would open when the user holds a finger on the button.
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
        // Clicks of screen readers trigger the action here, since they come without pointer events.
        if (!detail || !isClickExpected.current) onTriggerAction();
        isClickExpected.current = false;
      }}
    >
      {children}
    </span>
  );
}
