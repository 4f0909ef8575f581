import { useState } from 'react';
import { Accordion } from '../../../components/display/Accordion';
import { ErrorBoundary } from '../../../components/messages/ErrorBoundary';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { explainFailure } from '../../../core/http/explainFailure';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useAsync } from '../../../core/react/hooks/useAsync';
import { Router } from '../../../core/router/Router';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ChangeChoice, Choices } from './prompts/PromptInput';
import type { QuestionFormProps } from './QuestionForm';

/** Loads the code of the inputs when the user expands the first guided analysis question. */
const loadForm = () => loadPart(import('./QuestionForm'));

interface QuestionContainerProps extends Omit<QuestionFormProps, 'choices' | 'onChange'> {
  reportKey: string;
  title: string;
}

/** A guided analysis question, which expands to show its inputs, such as a period or a cost center. */
export function QuestionContainer({ reportKey, title, ...question }: QuestionContainerProps) {
  const { isExpanded, toggle, choices, changeChoices } = useKeptQuestion(reportKey, question.name);
  return (
    <Accordion.Item
      title={title}
      isAddSeparators
      height={0}
      isExpanded={isExpanded}
      onToggle={toggle}
    >
      {/* If one guided analysis question can't be rendered, the others stay in the panel. */}
      <ErrorBoundary>
        <LoadedForm {...question} choices={choices} onChange={changeChoices} />
      </ErrorBoundary>
    </Accordion.Item>
  );
}

function LoadedForm(props: QuestionFormProps) {
  const { data, error, isLoading, refresh } = useAsync(loadForm);
  if (data) return <data.QuestionForm {...props} />;
  return (
    <LoadingInPopup
      reasons={isLoading ? undefined : explainFailure(error)}
      onTryAgain={() => refresh().catch(() => {})}
    />
  );
}

/** Whether a guided analysis question is expanded, and what the user has entered for it. */
interface KeptQuestion {
  isExpanded: boolean;
  choices: Choices;
}

const UNTOUCHED: KeptQuestion = { isExpanded: false, choices: {} };

/** What the user has entered for each guided analysis question. Stored until the user leaves the page. */
const kept = new Map<string, KeptQuestion>();

function keep(key: string, question: KeptQuestion) {
  if (!kept.size) Router.routeChange(forgetAll);
  kept.set(key, question);
}

function forgetAll() {
  Router.removeRouteChange(forgetAll);
  kept.clear();
}

/** The state of one guided analysis question, which is still there when the panel opens again. */
function useKeptQuestion(reportKey: string, name: string) {
  const key = JSON.stringify([reportKey, name]);
  const [question, setQuestion] = useState(() => kept.get(key) ?? UNTOUCHED);
  const change = useEvent((changes: Partial<KeptQuestion>) => {
    const next = { ...(kept.get(key) ?? UNTOUCHED), ...changes };
    keep(key, next);
    setQuestion(next);
  });
  const changeChoices: ChangeChoice<Choices> = useEvent((apply) =>
    // Uses the latest choices, since several changes may come before the next rendering.
    change({ choices: apply((kept.get(key) ?? UNTOUCHED).choices) }),
  );
  return {
    ...question,
    changeChoices,
    toggle: (isExpanded: boolean) => change({ isExpanded }),
  };
}
