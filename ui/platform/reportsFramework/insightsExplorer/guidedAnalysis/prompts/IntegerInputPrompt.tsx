/*
 * Asks for an integer but keeps the choice as text, so that unfinished input can stay in the field
 * while the user types. Text that canBeTyped rejects is never passed on, and the choice keeps the
 * last accepted text.
 */
import { TextInput } from '../../../../components/formControls/inputs/TextInput';
import { isInteger } from '../../../../core/numbers/numberUtils';
import type { IntegerPrompt } from '../../../../orvantis/contract/promptRecords';
import type { PromptInput } from './PromptInput';

/** The user may type a minus sign first, but alone it isn't a number yet. */
const MINUS = '-';

const canBeTyped = (text: string) => !text || text === MINUS || isInteger(text);

export const IntegerInputPrompt: PromptInput<IntegerPrompt, string> = {
  getFirstChoice: ({ settings }) => String(settings?.default ?? ''),
  // A lone minus counts as an empty field here, though it stays visible to the user.
  getAnswer: (text) => (text === MINUS ? '' : text),
  render: ({ prompt: { name, label }, choice, isError, isRequired, onChange }) => (
    <TextInput
      name={name}
      label={label}
      value={choice}
      required={isRequired}
      error={isError}
      onChange={(text) => {
        if (canBeTyped(text)) onChange(() => text);
      }}
    />
  ),
};
