import type { ReactNode } from 'react';
import type { PromptRecord, PromptRules } from '../../../../orvantis/contract/promptRecords';

/** What somebody has chosen, by the names of the prompts. Whom nobody has touched is missing. */
export type Choices = Readonly<Record<string, unknown>>;

/** A prompt that stands in another one. */
export type InnerPrompts = readonly PromptRecord[];

/** Changes build on the newest choice, as several can come before the next drawing. */
export type ChangeChoice<Choice> = (change: (choice: Choice) => Choice) => void;

export interface PromptInputProps<Prompt, Choice> {
  prompt: Prompt;
  choice: Choice;
  /** The last question had an error here. */
  isError: boolean;
  isRequired: boolean;
  onChange(change: (choice: Choice) => Choice): void;
  /** Draws a prompt that stands in this one. */
  renderPrompt(
    prompt: PromptRecord,
    choices: Choices,
    onChange: (change: (choices: Choices) => Choices) => void,
  ): ReactNode;
}

/** One of the inputs that ask for an answer. Methods, so that each may name its own kind of prompt. */
export interface PromptInput<Prompt = PromptRecord, Choice = unknown> {
  /** What is chosen until somebody changes it. */
  getFirstChoice(prompt: Prompt): Choice;
  /** What the service gets; nothing while nothing is chosen. A group adds the answers of its prompts. */
  getAnswer(choice: Choice, prompt: Prompt): string | Record<string, string> | undefined;
  /** Those of a group. */
  listInner?(choice: Choice, prompt: Prompt): { prompts: InnerPrompts; choices: Choices };
  /** What always has to be kept here, whatever the service says. */
  rules?: PromptRules;
  draw(props: PromptInputProps<Prompt, Choice>): ReactNode;
}
