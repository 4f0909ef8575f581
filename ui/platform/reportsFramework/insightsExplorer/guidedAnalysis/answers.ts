import type { PromptRecord, PromptRules } from '../../../orvantis/contract/promptRecords';
import { type PromptError, PromptValidator } from './PromptValidator';
import type { Choices } from './prompts/PromptInput';
import { findInput, isRequired, readChoice } from './prompts/promptInputs';

type Answers = Record<string, string>;

/** What the user has entered in guided analysis, which creates a view of a report from these answers. */
export function getAnswers(prompts: readonly PromptRecord[], choices: Choices): Answers {
  const answers: Answers = {};
  for (const prompt of prompts) {
    const answer = getAnswer(prompt, readChoice(prompt, choices));
    if (answer !== undefined) answers[prompt.name] = answer;
  }
  return answers;
}

function getAnswer(prompt: PromptRecord, choice: unknown) {
  const input = findInput(prompt);
  const answer = input?.getAnswer(choice, prompt);
  if (typeof answer !== 'object') return answer;
  const inner = input?.listInner?.(choice, prompt);
  return JSON.stringify({ ...answer, ...(inner && getAnswers(inner.prompts, inner.choices)) });
}

/** Identifies a field of guided analysis by its path, since fields can be nested in other fields. */
export const joinPath = (path: string, { name }: PromptRecord) => `${path}/${name}`;

/** The errors that prevent the user from submitting a guided analysis form, in the order of its fields. */
export const listErrors = (
  path: string,
  prompts: readonly PromptRecord[],
  choices: Choices,
): PromptError[] =>
  prompts.flatMap((prompt) => {
    const input = findInput(prompt);
    if (!input) return [];
    const key = joinPath(path, prompt);
    const choice = readChoice(prompt, choices);
    const inner = input.listInner?.(choice, prompt);
    if (inner) return listErrors(key, inner.prompts, inner.choices);
    const rules: PromptRules = { ...prompt.validationRules, ...input.rules };
    return PromptValidator.validate({
      rules: isRequired(prompt) ? { ...rules, required: true } : rules,
      settings: prompt.settings,
      value: getAnswer(prompt, choice),
      promptLabel: prompt.label,
    }).map((error) => ({ ...error, key }));
  });
