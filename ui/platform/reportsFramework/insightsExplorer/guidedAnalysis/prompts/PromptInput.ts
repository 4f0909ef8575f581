import type { ReactNode } from 'react';
import type { PromptRecord, PromptRules } from '../../../../orvantis/contract/promptRecords';

/** The user's choices, by the name of the prompt. Prompts that the user hasn't changed are missing. */
export type Choices = Readonly<Record<string, unknown>>;

/** Prompts that are nested in another prompt. */
export type InnerPrompts = readonly PromptRecord[];

/** Takes a function of the latest choice, since several changes may come before the next rendering. */
export type ChangeChoice<Choice> = (change: (choice: Choice) => Choice) => void;

export interface PromptInputProps<Prompt, Choice> {
  prompt: Prompt;
  choice: Choice;
  /** Whether the prompt had an error when the user last submitted the question. */
  isError: boolean;
  isRequired: boolean;
  onChange(change: (choice: Choice) => Choice): void;
  /** Renders a prompt that is nested in the current one. */
  renderPrompt(
    prompt: PromptRecord,
    choices: Choices,
    onChange: (change: (choices: Choices) => Choices) => void,
  ): ReactNode;
}

/** An input for one type of prompt. With method syntax, each input can have its own type of `prompt`. */
export interface PromptInput<Prompt = PromptRecord, Choice = unknown> {
  /** The initial choice, until the user changes it. */
  getFirstChoice(prompt: Prompt): Choice;
  /** The answer for the service, if there is one. A group's answer is completed by nested prompts. */
  getAnswer(choice: Choice, prompt: Prompt): string | Record<string, string> | undefined;
  /** The prompts that are nested in a group, and the user's choices in them. */
  listInner?(choice: Choice, prompt: Prompt): { prompts: InnerPrompts; choices: Choices };
  /** Rules for the answer that always apply, in addition to those of the service. */
  rules?: PromptRules;
  render(props: PromptInputProps<Prompt, Choice>): ReactNode;
}
