/**
 * Drops outdated responses of requests that overtake each other, such as searches while the user types. Make
 * one instance for each list that shows results, and pass every request through it. Each request settles
 * exactly once; only the latest request's failure is thrown.
 * @example
 * const found = await newest(service.search(text));
 * if (!found) return; // a later search has taken over
 * show(found.answer);
 */
export function newestOnly() {
  let latest = 0;

  async function ask<Answer>(question: PromiseLike<Answer>) {
    latest += 1;
    const turn = latest;
    try {
      const answer = await question;
      return turn === latest ? { answer } : undefined;
    } catch (error) {
      if (turn === latest) throw error;
      return undefined;
    }
  }

  /** Ignores the response of the pending request, for a component that unmounts. */
  const cancel = () => {
    latest += 1;
  };
  return Object.assign(ask, { cancel });
}
