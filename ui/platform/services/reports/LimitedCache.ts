/**
 * Keeps the newest answers, by key. All who ask while a question is open share it. A failure is
 * forgotten, so that whoever comes next asks again.
 */
export class LimitedCache<Answer> {
  private readonly entries = new Map<string, Promise<Answer>>();

  constructor(private readonly size = 10) {}

  loadWithCache(key: string, load: () => Promise<Answer>, isForced = false) {
    const kept = isForced ? undefined : this.entries.get(key);
    if (kept) return kept;
    const question = load();
    this.set(key, question);
    const isKept = () => this.entries.get(key) === question;
    question.then(
      // Its age counts from its answer.
      () => isKept() && this.set(key, question),
      () => isKept() && this.entries.delete(key),
    );
    return question;
  }

  private set(key: string, question: Promise<Answer>) {
    this.entries.delete(key);
    this.entries.set(key, question);
    const [oldest] = this.entries.keys();
    if (this.entries.size > this.size && oldest !== undefined) this.entries.delete(oldest);
  }
}
