/*
 * Asks for one value in a lookup that searches the prompt's own options in memory. Suggestions and
 * the popup table share one filter by label that ignores case. The table sorts all matches before
 * it takes a page, since sorting a page alone would give the wrong rows. The choice is kept as
 * text, so the selected record is found by comparing text.
 */
import { useMemo } from 'react';
import { SingleSelectLookup } from '../../../../components/lookups/SingleSelectLookup';
import { sortRows, takePage } from '../../../../components/lookups/searchInMemory';
import { useSuggestions } from '../../../../components/lookups/useSuggestions';
import { containsIgnoreCase } from '../../../../core/text/stringUtils';
import type { SingleLookupPrompt } from '../../../../orvantis/contract/promptRecords';
import { readText } from '../../../selectors/parameterValues';
import { readBrowsed } from './browsedTable';
import type { PromptInput, PromptInputProps } from './PromptInput';

export const SingleSelectPrompt: PromptInput<SingleLookupPrompt, string> = {
  getFirstChoice: () => '',
  getAnswer: (value) => value,
  render: (props) => <SingleLookup {...props} />,
};

function SingleLookup({
  prompt,
  choice,
  isError,
  isRequired,
  onChange,
}: PromptInputProps<SingleLookupPrompt, string>) {
  // Without the memo, all options would be converted again at each rendering.
  const { records, tableSettings, popupTitle } = useMemo(() => readBrowsed(prompt), [prompt]);
  const find = (text: string) =>
    records.filter(({ label }) => containsIgnoreCase(readText(label), text));
  const suggestions = useSuggestions((text, count) => {
    // The total is counted before the cut: 30 matches with a count of 10 give 10 options and a
    // total of 30.
    const found = find(text);
    return { options: found.slice(0, count), total: found.length };
  });
  return (
    <SingleSelectLookup
      {...suggestions}
      tableSettings={tableSettings}
      popupTitle={popupTitle}
      isError={isError}
      isRequired={isRequired}
      name={prompt.name}
      label={prompt.label}
      value={choice}
      chosenOption={records.find(({ value }) => readText(value) === choice)}
      onTableSearch={(request) => takePage(sortRows(find(request.q), request.sorting), request)}
      onChange={(value) => onChange(() => readText(value))}
    />
  );
}
