/** Lets code wait until all filter inputs have applied what the user has typed. */
export class FiltersAppliedChecker {
  private readonly unapplied = new Map<string, (() => void) | undefined>();
  private waiting: (() => void)[] = [];

  /** `inputName` is unique. `handOver` applies the input's value without the usual delay. */
  setHasUnappliedChanges(inputName: string, hasChanges: boolean, handOver?: () => void) {
    if (hasChanges) this.unapplied.set(inputName, handOver);
    else this.unapplied.delete(inputName);
    if (this.allFiltersApplied()) this.reset();
  }

  allFiltersApplied() {
    return this.unapplied.size === 0;
  }

  async waitUntilAllFiltersApplied() {
    for (const handOver of [...this.unapplied.values()]) handOver?.();
    if (this.allFiltersApplied()) return;
    await new Promise<void>((resolve) => this.waiting.push(resolve));
  }

  reset() {
    const { waiting } = this;
    this.waiting = [];
    this.unapplied.clear();
    for (const resolve of waiting) resolve();
  }
}
