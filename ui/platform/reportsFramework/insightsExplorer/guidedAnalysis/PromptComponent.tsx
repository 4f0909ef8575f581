import { memo } from 'react';
import type { PromptRecord } from '../../../orvantis/contract/promptRecords';
import { joinPath } from './answers';
import type { ChangeChoice, Choices } from './prompts/PromptInput';
import { findInput, isRequired, readChoice } from './prompts/promptInputs';

interface PromptComponentProps {
  prompt: PromptRecord;
  path: string;
  choice: unknown;
  /** The keys of the fields that had errors when the user last submitted a guided analysis question. */
  errorKeys: ReadonlySet<string>;
  onChange: ChangeChoice<Choices>;
}

/** A field of a guided analysis question. Memoized, so that changes of other fields don't render it. */
export const PromptComponent = memo(function PromptComponent({
  prompt,
  path,
  choice,
  errorKeys,
  onChange,
}: PromptComponentProps) {
  const key = joinPath(path, prompt);
  return findInput(prompt)?.render({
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
