/*
 * Asks for a number that may have a fraction. Null stands for an empty field and is answered as
 * ''. Zero is a real value: ?? replaces only null and undefined, so 0 is answered as '0'.
 */
import { NumInput } from '../../../../components/formControls/numbers/NumInput';
import type { DoublePrompt } from '../../../../orvantis/contract/promptRecords';
import { readNumber } from '../../../selectors/parameterValues';
import type { PromptInput } from './PromptInput';

export const DoubleInputPrompt: PromptInput<DoublePrompt, number | null> = {
  getFirstChoice: ({ settings }) => readNumber(settings?.default) ?? null,
  getAnswer: (number) => String(number ?? ''),
  render: ({ prompt: { name, label, settings }, choice, isError, isRequired, onChange }) => (
    <NumInput
      name={name}
      label={label}
      fraction={settings?.fraction}
      value={choice}
      required={isRequired}
      error={isError}
      onChange={(number) => onChange(() => number)}
    />
  ),
};
