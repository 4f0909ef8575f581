import type { ReactNode } from 'react';
import type { PromptRecord, PromptRules } from '../../../../orvantis/contract/promptRecords';

/** The user's input in guided analysis, by the name of the field. Fields without changes are missing. */
export type Choices = Readonly<Record<string, unknown>>;

/** Fields of guided analysis that are nested in another field, such as those of a selected option. */
export type InnerPrompts = readonly PromptRecord[];

/** Takes a function of the field's latest value, since several changes may come before a rendering. */
export type ChangeChoice<Choice> = (change: (choice: Choice) => Choice) => void;

export interface PromptInputProps<Prompt, Choice> {
  prompt: Prompt;
  choice: Choice;
  /** Whether the field had an error when the user last submitted the guided analysis question. */
  isError: boolean;
  isRequired: boolean;
  onChange(change: (choice: Choice) => Choice): void;
  /** Renders a field of guided analysis that is nested in the current one. */
  renderPrompt(
    prompt: PromptRecord,
    choices: Choices,
    onChange: (change: (choices: Choices) => Choices) => void,
  ): ReactNode;
}

/** An input for a type of guided analysis field. Method syntax lets each have its own type of `prompt`. */
export interface PromptInput<Prompt = PromptRecord, Choice = unknown> {
  /** The field's value until the user changes it. */
  getFirstChoice(prompt: Prompt): Choice;
  /** The field's value for the service, if there is one. An object also gets the values of nested fields. */
  getAnswer(choice: Choice, prompt: Prompt): string | Record<string, string> | undefined;
  /** The fields that are nested in the current one, and the user's input in them. */
  listInner?(choice: Choice, prompt: Prompt): { prompts: InnerPrompts; choices: Choices };
  /** Validation rules that always apply to the field, in addition to those of the service. */
  rules?: PromptRules;
  render(props: PromptInputProps<Prompt, Choice>): ReactNode;
}
