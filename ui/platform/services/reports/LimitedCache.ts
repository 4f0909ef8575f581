/**
 * Caches the latest responses by key. Callers share a request while it is running. A failed request is
 * removed, so that the next caller sends it again.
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
      // Adds the entry again, so that its age counts from the response, not from the request.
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
