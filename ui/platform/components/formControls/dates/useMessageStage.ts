import { useState } from 'react';
import { useTimer } from '../../../core/react/hooks/useTimer';

/** How long one may think between two keys, in ms, before the message helps. */
const PAUSE = 1000;
/** How often to look whether a press is over, in ms. */
const PRESS_STEP = 50;

/**
 * How a message about unfinished text is shown: not while one types, then quietly, and as an error
 * once the field is left. So a whole date that is typed in one go moves nothing on the page.
 */
export function useMessageStage(isUnfinished: boolean) {
  const [stage, setStage] = useState<'typing' | 'paused' | 'leaving' | 'left'>('left');
  const timer = useTimer();
  const isShown = isUnfinished && (stage === 'paused' || stage === 'left');

  const finish = () => {
    // What is being pressed mustn't be moved away from under the mouse.
    const isPressed = !isShown && document.querySelector(':active') !== null;
    setStage(isPressed ? 'leaving' : 'left');
    if (isPressed) timer.start(finish, PRESS_STEP);
    else timer.cancel();
  };
  return {
    isShown,
    isTyping: stage === 'typing' || stage === 'paused',
    isError: isShown && stage === 'left',
    noteTyping() {
      // A message that stands there already stays.
      setStage(isShown ? 'paused' : 'typing');
      timer.start(() => setStage('paused'), PAUSE);
    },
    noteLeaving: finish,
  };
}
