import { localize } from '@tovu/i18n';
import type {
  CounterGroupPrompt as Prompt,
  PromptRecord,
} from '../../../../orvantis/contract/promptRecords';
import type { Choices, PromptInput } from './PromptInput';
import '../texts';

/** The maximum number of counters in a field, unless the service sets another one. */
const MOST_COUNTERS = 2;

/** Several fields that share their counters: a counter selected in one field is missing in the others. */
export const CounterGroupPrompt: PromptInput<Prompt, Choices> = {
  getFirstChoice({ settings: { options, counterSelects } }) {
    const free = options.values();
    return Object.fromEntries(
      counterSelects.map(({ name, isMultiple, required, isAllowEmpty }) => {
        if (isMultiple) return [name, []];
        return [name, required && !isAllowEmpty ? (free.next().value?.value ?? '') : ''];
      }),
    );
  },
  getAnswer: () => ({}),
  listInner: (choices, prompt) => ({ choices, prompts: listSelects(prompt, choices) }),
  render: ({ prompt, choice, renderPrompt, onChange }) =>
    listSelects(prompt, choice).map((select) => renderPrompt(select, choice, onChange)),
};

function listSelects({ settings }: Prompt, choices: Choices): PromptRecord[] {
  const { options, counterSelects } = settings;
  return counterSelects.map(({ maxCountersCount, isMultiple, ...select }) => {
    const others = counterSelects.filter(({ name }) => name !== select.name);
    const taken = new Set(others.flatMap(({ name }) => choices[name]).map(String));
    const free = options.filter(({ value }) => !taken.has(String(value)));
    if (!isMultiple) return { ...select, type: 'select', settings: { options: free } };
    return {
      ...select,
      type: 'multiselect',
      validationRules: maxCountersCount
        ? {
            maxItemsCount: {
              value: maxCountersCount,
              errorLabel: localize('reports.guidedAnalysis.maxCountersCountError', {
                maxItemsCount: maxCountersCount,
              }),
            },
          }
        : undefined,
      settings: {
        options: free,
        most: maxCountersCount ?? MOST_COUNTERS,
        table: {
          columnLabel: localize('core.counterName'),
          popupTitle: localize('reports.guidedAnalysis.browseAndSelectCounters'),
          itemsPlaceholder: `${localize('core.counters')} ({0})`,
        },
      },
    };
  });
}
