/**
 * What a service that many share keeps of its answers. Whoever asks gets the answer to their own
 * question; kept is that to the newest one, in whatever order they come.
 */
export class AnswerCache<Answer> {
  private readonly kept = new Map<string, { answer: Answer; turn: number }>();
  private turn = 0;

  get(key: string) {
    return this.kept.get(key)?.answer;
  }

  /** The answer to the newest question, whatever its key. */
  getNewest() {
    return [...this.kept.values()].toSorted((a, b) => b.turn - a.turn)[0]?.answer;
  }

  /** What is kept, or the answer to a new question. */
  async read(key: string, load: () => PromiseLike<Answer>) {
    const entry = this.kept.get(key);
    return entry ? entry.answer : this.ask(key, load());
  }

  /** A question that fails leaves what is kept. */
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
