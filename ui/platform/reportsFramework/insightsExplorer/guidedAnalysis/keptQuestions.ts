import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { Router } from '../../../core/router/Router';
import type { ChangeChoice, Choices } from './prompts/PromptInput';

/** What somebody has done with a question. */
interface KeptQuestion {
  isExpanded: boolean;
  choices: Choices;
}

const UNTOUCHED: KeptQuestion = { isExpanded: false, choices: {} };

/** The panel can give its place to another one and come back. These wait until the page is left. */
const kept = new Map<string, KeptQuestion>();

function keep(key: string, question: KeptQuestion) {
  if (!kept.size) Router.routeChange(forgetAll);
  kept.set(key, question);
}

function forgetAll() {
  Router.removeRouteChange(forgetAll);
  kept.clear();
}

/** The state of a question of a report. */
export function useKeptQuestion(reportKey: string, name: string) {
  const key = JSON.stringify([reportKey, name]);
  const [question, setQuestion] = useState(() => kept.get(key) ?? UNTOUCHED);
  const change = useEvent((changes: Partial<KeptQuestion>) => {
    const next = { ...(kept.get(key) ?? UNTOUCHED), ...changes };
    keep(key, next);
    setQuestion(next);
  });
  const changeChoices: ChangeChoice<Choices> = useEvent((apply) =>
    // Several changes can come before the next drawing.
    change({ choices: apply((kept.get(key) ?? UNTOUCHED).choices) }),
  );
  return {
    ...question,
    changeChoices,
    toggle: (isExpanded: boolean) => change({ isExpanded }),
  };
}
