import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { OneOfPrompt } from '../../../../orvantis/contract/promptRecords';
import type { Choices, PromptInput } from './PromptInput';

interface Chosen {
  /** The id of the option that the user has selected. */
  id: string;
  /** The user's input in the fields that belong to the selected option. */
  choices: Choices;
}

/** A field of guided analysis whose options have input fields of their own. */
export const OneOfParametersPrompt: PromptInput<OneOfPrompt, Chosen> = {
  getFirstChoice: ({ settings }) => ({ id: settings.options[0]?.id ?? '', choices: {} }),
  getAnswer: ({ id }, { name }) => ({ [name]: id }),
  listInner: ({ id, choices }, prompt) => ({ choices, prompts: listPrompts(prompt, id) }),
  render: ({ prompt, choice, isError, isRequired, renderPrompt, onChange }) => (
    <>
      <SelectUnified
        name={prompt.name}
        label={prompt.label}
        options={prompt.settings.options}
        valueFieldName="id"
        value={choice.id}
        required={isRequired}
        error={isError}
        onChange={(id) => onChange(() => ({ id, choices: {} }))}
      />
      {listPrompts(prompt, choice.id).map((inner) =>
        renderPrompt(inner, choice.choices, (change) =>
          onChange((now) =>
            // Ignores late changes in the fields of an option that is no longer selected.
            now.id === choice.id ? { ...now, choices: change(now.choices) } : now,
          ),
        ),
      )}
    </>
  ),
};

const listPrompts = ({ settings }: OneOfPrompt, chosen: string) =>
  settings.options.find(({ id }) => String(id) === String(chosen))?.uiConfig ?? [];
