import { memo } from 'react';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { joinPath } from './answers';
import type { ChangeChoice, Choices } from './prompts/PromptInput';
import { findInput, isRequired, readChoice } from './prompts/promptInputs';

interface PromptComponentProps {
  prompt: PromptRecord;
  /** Of the question, or of the prompt in which this one stands. */
  path: string;
  choice: unknown;
  /** Of the prompts that had errors when the question was last asked. */
  errorKeys: ReadonlySet<string>;
  onChange: ChangeChoice<Choices>;
}

/** The input for one prompt, whatever its type. A change in another one doesn't draw it anew. */
export const PromptComponent = memo(function PromptComponent({
  prompt,
  path,
  choice,
  errorKeys,
  onChange,
}: PromptComponentProps) {
  const key = joinPath(path, prompt);
  return findInput(prompt)?.draw({
    prompt,
    choice,
    isError: errorKeys.has(key),
    isRequired: isRequired(prompt),
    onChange: (change) =>
      onChange((choices) => ({
        ...choices,
        [prompt.name]: change(readChoice(prompt, choices)),
      })),
    renderPrompt: (inner, choices, onInnerChange) => (
      <PromptComponent
        key={joinPath(key, inner)}
        prompt={inner}
        path={key}
        choice={readChoice(inner, choices)}
        errorKeys={errorKeys}
        onChange={onInnerChange}
      />
    ),
  });
});
