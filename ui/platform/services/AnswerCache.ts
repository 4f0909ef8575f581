/**
 * Caches responses of the service that several components use. Each caller receives the response to its own
 * request. The cache stores the response to the latest request, in whatever order responses arrive.
 */
export class AnswerCache<Answer> {
  private readonly kept = new Map<string, { answer: Answer; turn: number }>();
  private turn = 0;

  get(key: string) {
    return this.kept.get(key)?.answer;
  }

  /** The response to the latest request, whatever its key. */
  getNewest() {
    return [...this.kept.values()].toSorted((a, b) => b.turn - a.turn)[0]?.answer;
  }

  /** The cached response. If there is none, `load` requests it. */
  async read(key: string, load: () => PromiseLike<Answer>) {
    const entry = this.kept.get(key);
    return entry ? entry.answer : this.ask(key, load());
  }

  /** Caches the response to a request. If the request fails, the cached response stays. */
  async ask(key: string, question: PromiseLike<Answer>) {
    const turn = this.begin();
    const answer = await question;
    if (turn > (this.kept.get(key)?.turn ?? 0)) this.kept.set(key, { answer, turn });
    return answer;
  }

  set(key: string, answer: Answer) {
    this.kept.set(key, { answer, turn: this.begin() });
  }

  private begin() {
    this.turn += 1;
    return this.turn;
  }
}
