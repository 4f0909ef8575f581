import { localize } from '@tovu/i18n';
import { useLayoutEffect, useRef } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ContextBaseInputFullWidth } from '../../../components/formControls/baseInput/inputWidthContext';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { getAnswers, listErrors } from './answers';
import { PromptComponent } from './PromptComponent';
import type { PromptError } from './PromptValidator';
import type { ChangeChoice, Choices } from './prompts/PromptInput';
import { readChoice } from './prompts/promptInputs';
import './texts';

export type SubmitQuestion = (
  name: string,
  answers: Record<string, string>,
  errors: readonly PromptError[],
) => void;

export interface QuestionFormProps {
  name: string;
  prompts: readonly PromptRecord[];
  choices: Choices;
  /** The keys of the fields that had errors when the user last submitted a guided analysis question. */
  errorKeys: ReadonlySet<string>;
  /** Whether guided analysis is answering any question, by creating a view of the report. */
  isViewBeingCreated: boolean;
  /** Whether guided analysis is answering this question, by creating a view of the report. */
  isBusy: boolean;
  /** Has to be the same function at each rendering. Otherwise, all fields of the form render again. */
  onChange: ChangeChoice<Choices>;
  onSubmitQuestion: SubmitQuestion;
}

/** The form for a guided analysis question: its input fields, and the button that submits them. */
export function QuestionForm({
  name,
  prompts,
  choices,
  errorKeys,
  isViewBeingCreated,
  isBusy,
  onChange,
  onSubmitQuestion,
}: QuestionFormProps) {
  const form = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (errorKeys.size) form.current?.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
  }, [errorKeys]);
  return (
    <div ref={form} className="c-question">
      <ContextBaseInputFullWidth>
        {prompts.map((prompt) => (
          <PromptComponent
            key={prompt.name}
            prompt={prompt}
            errorKeys={errorKeys}
            onChange={onChange}
            path={name}
            choice={readChoice(prompt, choices)}
          />
        ))}
      </ContextBaseInputFullWidth>
      <StyledButton
        primary
        label={localize('actions.assistMe')}
        aria-busy={isBusy}
        disabled={isViewBeingCreated && !isBusy}
        trackingId="6f0f7c2e-5f0c-4c55-9c1f-2f3f8d5c7a41"
        onClick={() =>
          onSubmitQuestion(name, getAnswers(prompts, choices), listErrors(name, prompts, choices))
        }
      />
    </div>
  );
}
