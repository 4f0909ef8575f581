import { useState } from 'react';
import { useTimer } from '../../../core/react/hooks/useTimer';

/** How long one may think between two keys, in ms, before the message helps. */
const PAUSE = 1000;

/**
 * How a message about unfinished text is shown: not while one types, then quietly, and as an error
 * once the field is left. So a whole date that is typed in one go moves nothing on the page.
 */
export function useMessageStage(isUnfinished: boolean) {
  const [stage, setStage] = useState<'typing' | 'paused' | 'left'>('left');
  const timer = useTimer();
  const isShown = isUnfinished && stage !== 'typing';
  return {
    isShown,
    isTyping: stage !== 'left',
    isError: isShown && stage === 'left',
    noteTyping() {
      // A message that stands there already stays.
      setStage(isShown ? 'paused' : 'typing');
      timer.start(() => setStage('paused'), PAUSE);
    },
    noteLeaving() {
      timer.cancel();
      setStage('left');
    },
  };
}
