/*
 * Uses the date selector of reports as a field of guided analysis. The prompt is put into the
 * shape of a report's selector and loaded by DateSelectorTransform, which gives the options and
 * the initial parameters. The options then stay as loaded, while each edit replaces the
 * parameters. Only the parameters are answered, as JSON.
 */
import { useId } from 'react';
import type { DatePrompt } from '../../../../orvantis/contract/promptRecords';
import { DateSelectorTransform } from '../../../model/selectors/DateSelectorTransform';
import { DATE_SELECTOR } from '../../../model/selectors/dateSelectorConstants';
import { DateSelector } from '../../../selectors/kinds/dates/DateSelector';
import type { EditedParameters } from '../../../selectors/SelectorProps';
import type { PromptInput, PromptInputProps } from './PromptInput';

interface Chosen {
  options: Record<string, unknown>;
  parameters: EditedParameters;
}

/** Selects a date or a period, like the date selector of a report. */
export const ReportDateSelectorPrompt: PromptInput<DatePrompt, Chosen> = {
  getFirstChoice({ name, settings }) {
    const selector = { name, type: DATE_SELECTOR, ...settings };
    const { options = {}, parameters } = DateSelectorTransform.loadedSelector(selector);
    return { options, parameters };
  },
  getAnswer: ({ parameters }) => JSON.stringify(parameters),
  rules: { errors: true },
  // DateField calls a hook, so it has to be rendered as a component.
  render: (props) => <DateField {...props} />,
};

function DateField({ prompt, choice, onChange }: PromptInputProps<DatePrompt, Chosen>) {
  // Links the group to its heading. The id differs for each field, so several date fields on a
  // page keep their own labels.
  const titleId = useId();
  return (
    <fieldset className="c-question__dates" aria-labelledby={titleId}>
      <h4 id={titleId}>{prompt.label}</h4>
      <DateSelector
        selectorName={prompt.name}
        {...choice}
        onChange={(parameters) => onChange((now) => ({ ...now, parameters }))}
      />
    </fieldset>
  );
}
