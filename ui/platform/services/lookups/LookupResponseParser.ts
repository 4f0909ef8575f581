/*
 * Turns the answers to grouped requests into one object of lists by field name. Answers are
 * matched to groups by index, so both arrays must have the same order.
 */
import { isDefined } from '../../runtime/objects/objectUtils';
import type { FieldOfList, LookupAnswer, LookupItem, RequestGroup } from './lookupTypes';

/** Hands the answers to requests for many lists out to the fields that asked. */
export const LookupResponseParser = {
  parseLookupResponses(
    groups: readonly RequestGroup[],
    answers: readonly (LookupAnswer | Record<string, LookupAnswer>)[],
  ): Record<string, unknown> {
    const lists = groups.flatMap(({ fields }, index) => {
      const answer = answers[index] ?? {};
      // An answer with `items` goes to the group's first field. Otherwise its keys are the `param`
      // values of the fields.
      if ('items' in answer) return [toEntry(fields[0], (answer as LookupAnswer).items)];
      return Object.entries(answer as Record<string, LookupAnswer>).map(([param, { items }]) => {
        const field = fields.find((candidate) => (candidate.param ?? '') === param);
        if (!field) throw new Error(`No field has asked for the list "${param}".`);
        return toEntry(field, items);
      });
    });
    return Object.fromEntries(lists);
  },
};

function toEntry(field: FieldOfList | undefined, items: LookupItem[] | null = []) {
  // A null or missing list becomes empty, so `transform` always gets an array.
  const list = (items ?? []).filter(isDefined);
  return [field?.name ?? '', field?.transform ? field.transform(list) : list] as const;
}
