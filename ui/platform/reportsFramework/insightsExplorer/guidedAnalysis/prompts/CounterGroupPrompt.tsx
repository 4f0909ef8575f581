/*
 * Turns one group into a select or multiselect prompt for each of its counter fields and leaves
 * their rendering to the caller. The choice maps each field's name to its value. Both listInner
 * and render go through listSelects, which works out the options anew from the current choices, so
 * a counter taken in one field disappears from the others.
 */
import { localize } from '@tovu/i18n';
import type {
  CounterGroupPrompt as Prompt,
  PromptRecord,
} from '../../../../orvantis/contract/promptRecords';
import type { Choices, PromptInput } from './PromptInput';
import '../texts';

/** How many counters, such as overtime or sick leave, a field can hold if the service sets no limit. */
const MOST_COUNTERS = 2;

/** Several fields for counters, such as overtime. Each counter can be selected in only one of them. */
export const CounterGroupPrompt: PromptInput<Prompt, Choices> = {
  getFirstChoice({ settings: { options, counterSelects } }) {
    // All fields draw from this one iterator, so required single fields start with different
    // counters: with options A, B and C, two such fields start with A and B. When the options run
    // out, a field starts empty.
    const free = options.values();
    return Object.fromEntries(
      counterSelects.map(({ name, isMultiple, required, isAllowEmpty }) => {
        if (isMultiple) return [name, []];
        return [name, required && !isAllowEmpty ? (free.next().value?.value ?? '') : ''];
      }),
    );
  },
  // The group has no value of its own, only those of its nested fields, for which the object
  // leaves room.
  getAnswer: () => ({}),
  listInner: (choices, prompt) => ({ choices, prompts: listSelects(prompt, choices) }),
  render: ({ prompt, choice, renderPrompt, onChange }) =>
    listSelects(prompt, choice).map((select) => renderPrompt(select, choice, onChange)),
};

function listSelects({ settings }: Prompt, choices: Choices): PromptRecord[] {
  const { options, counterSelects } = settings;
  return counterSelects.map(({ maxCountersCount, isMultiple, ...select }) => {
    const others = counterSelects.filter(({ name }) => name !== select.name);
    // Compares as text, so 7 and '7' are the same counter. The field's own choice isn't in the
    // set, or its selected counter would vanish from its own list.
    const taken = new Set(others.flatMap(({ name }) => choices[name]).map(String));
    const free = options.filter(({ value }) => !taken.has(String(value)));
    if (!isMultiple) return { ...select, type: 'select', settings: { options: free } };
    // A limit of 5 becomes both a validation rule and the field's `most`. Without a limit there is
    // no such rule, and `most` is 2.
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
