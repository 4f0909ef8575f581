/**
 * For questions that overtake each other, such as searches while someone types. Make one for each
 * place that shows answers, and pass every question through it:
 *
 *     const found = await newest(service.search(text));
 *     if (!found) return; // a newer search has taken over
 *     show(found.answer);
 *
 * Each question settles exactly once. Only the newest one's failure is thrown.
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

  /** Drops the question that is open, for an owner that goes away. */
  const cancel = () => {
    latest += 1;
  };
  return Object.assign(ask, { cancel });
}
