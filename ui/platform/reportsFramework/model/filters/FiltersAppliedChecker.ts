/** Lets others wait for the inputs of filters that haven't handed over yet what was typed last. */
export class FiltersAppliedChecker {
  private readonly unapplied = new Set<string>();
  private waiting: (() => void)[] = [];

  setHasUnappliedChanges(inputName: string, hasChanges: boolean) {
    if (hasChanges) this.unapplied.add(inputName);
    else this.unapplied.delete(inputName);
    if (this.allFiltersApplied()) this.reset();
  }

  allFiltersApplied() {
    return this.unapplied.size === 0;
  }

  async waitUntilAllFiltersApplied() {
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
