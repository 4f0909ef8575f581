import { isObject } from '../../../ui/platform/runtime/objects/objectUtils';

/** The data that a response must contain before a page can render it. `null` accepts any value. */
export type Sample<Data> =
  | null
  | (Data extends readonly (infer Item)[]
      ? Sample<Item>[]
      : Data extends object
        ? { [Key in keyof Data]?: Sample<Data[Key]> }
        : Data);

/**
 * Whether a response contains the sample's fields, with values of the same types. The only item of a list in
 * the sample stands for all items of the response's list.
 */
export function isLike<Data>(answer: unknown, sample: Sample<Data>): answer is Data {
  if (sample === null) return answer !== undefined;
  if (typeof sample !== 'object') return typeof answer === typeof sample;
  if (typeof answer !== 'object' || answer === null) return false;
  if (Array.isArray(sample)) {
    return (
      Array.isArray(answer) && sample.every((entry) => answer.every((own) => isLike(own, entry)))
    );
  }
  return Object.entries(sample).every(([name, part]) =>
    isLike((answer as Record<string, unknown>)[name], part),
  );
}

/**
 * Removes the items that don't match the sample from the response's lists. If no item of a list matches, the
 * list stays unchanged, so that the response is still recognized as invalid.
 */
export function leaveOddOut(answer: unknown, sample: unknown): unknown {
  if (Array.isArray(sample) && Array.isArray(answer)) {
    const kept = answer
      .map((own) => leaveOddOut(own, sample[0]))
      .filter((own) => sample.every((entry) => isLike(own, entry)));
    return kept.length > 0 ? kept : answer;
  }
  if (!isObject(answer) || !isObject(sample)) return answer;
  const parts = Object.entries(sample).filter(([name]) => name in answer);
  const kept = parts.map(([name, part]) => [name, leaveOddOut(Reflect.get(answer, name), part)]);
  return { ...answer, ...Object.fromEntries(kept) };
}
