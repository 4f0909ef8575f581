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
