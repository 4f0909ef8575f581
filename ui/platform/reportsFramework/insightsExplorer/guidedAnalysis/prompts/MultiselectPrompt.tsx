/*
 * Asks for several values in a lookup with a popup table. The prompt's options become records and
 * table settings, the lookup reports the selected values, and the answer joins them with commas: 3
 * and 8 give '3,8'. Nothing is selected at first.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { MultiSelectLookupContainer } from '../../../../components/lookups/MultiSelectLookupContainer';
import type { MultiselectPrompt as Prompt } from '../../../../orvantis/contract/promptRecords';
import { readBrowsed } from './browsedTable';
import type { PromptInput, PromptInputProps } from './PromptInput';
import '../texts';

export const MultiselectPrompt: PromptInput<Prompt, readonly unknown[]> = {
  getFirstChoice: () => [],
  getAnswer: (values) => values.join(','),
  // The hook below needs a component to run in, so render only creates one.
  render: (props) => <MultiLookup {...props} />,
};

function MultiLookup({
  prompt,
  choice,
  isError,
  isRequired,
  onChange,
}: PromptInputProps<Prompt, readonly unknown[]>) {
  // The records are built again only for another prompt object, not for each change of the
  // selection.
  const { records, searchColumn, ...table } = useMemo(() => readBrowsed(prompt), [prompt]);
  // If this is missing or 0, the lookup gets no limit at all.
  const { most } = prompt.settings;
  return (
    <MultiSelectLookupContainer
      {...table}
      isError={isError}
      isRequired={isRequired}
      name={prompt.name}
      label={prompt.label}
      listOptions={records}
      searchColumns={[searchColumn]}
      value={choice}
      isShowCheckboxForMultiSelect={false}
      limitSelectionConfig={
        most
          ? {
              max: most,
              limitInfoMessage: localize('core.limitCountersInfoMessage', { max: most }),
              limitExceededMessage: localize('core.limitCountersExceededMessage', { max: most }),
            }
          : undefined
      }
      onChange={(values) => onChange(() => values ?? [])}
    />
  );
}
