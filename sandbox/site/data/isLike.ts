import { isObject } from '../../../ui/platform/runtime/objects/objectUtils';

/** What must be in an answer before a page can draw it. Null stands for anything that is there. */
export type Sample<Data> =
  | null
  | (Data extends readonly (infer Item)[]
      ? Sample<Item>[]
      : Data extends object
        ? { [Key in keyof Data]?: Sample<Data[Key]> }
        : Data);

/**
 * Whether an answer holds what the sample does, in values of the same kinds. A list is like one with a
 * single entry when all of its own are like that.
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
 * The answer without those entries of its lists that aren't like the sample's. A list of which nothing
 * would be left stays as it came.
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
