import { useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { PillQuestion, PillWords } from '../SelectorRow';

/** The last answers, since the header may draw a pill anew at each run of the report. */
const answers = new Map<string, PillWords>();

/**
 * The words that a pill asks for. Until they come there are those of the last answer to the same
 * question, or else what stood there before.
 */
export function useAnswer(question: PillQuestion | undefined) {
  const key = question?.key;
  const [shown, setShown] = useState<PillWords>();
  const ask = useEvent(() => question?.ask());

  useEffect(() => {
    if (key === undefined) {
      setShown(undefined);
      return undefined;
    }
    let isOpen = true;
    ask()?.then(
      (words) => {
        if (words) answers.set(key, words);
        else answers.delete(key);
        if (isOpen) setShown(words);
      },
      (error) => {
        console.error(error);
        if (isOpen) setShown(undefined);
      },
    );
    return () => {
      isOpen = false;
    };
  }, [key, ask]);

  return key === undefined ? undefined : (answers.get(key) ?? shown);
}
