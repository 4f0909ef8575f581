/*
 * Asks for a text in a combo box with the prompt's options. The choice starts empty even if there
 * are options, and it is answered as it stands, so an untouched field gives ''. What the box
 * reports goes through readText before it becomes the choice.
 */
import { localize } from '@tovu/i18n';
import { SimpleComboBox } from '../../../../components/comboBoxes/SimpleComboBox';
import type { ComboPrompt } from '../../../../orvantis/contract/promptRecords';
import { readText } from '../../../selectors/parameterValues';
import type { PromptInput } from './PromptInput';
import '../texts';

export const SimpleComboBoxPrompt: PromptInput<ComboPrompt, string> = {
  getFirstChoice: () => '',
  getAnswer: (value) => value,
  render: ({ prompt: { name, label, settings }, choice, isError, isRequired, onChange }) => (
    <SimpleComboBox
      name={name}
      label={label}
      isError={isError}
      isRequired={isRequired}
      buttonAriaLabel={localize('core.expand')}
      buttonTitle={localize('core.expand')}
      options={settings.options}
      value={choice}
      onChange={(value) => onChange(() => readText(value))}
    />
  ),
};
