type Listener<Values extends unknown[]> = (...values: Values) => unknown;

/** Callbacks in the order in which they came. One that comes or goes meanwhile waits for the next call. */
export class Listeners<Values extends unknown[] = []> {
  private list: readonly Listener<Values>[] = [];

  get size() {
    return this.list.length;
  }

  /** Returns what removes the callback again. */
  add(listener: Listener<Values>) {
    this.list = [...this.list, listener];
    return () => this.remove(listener);
  }

  remove(listener: Listener<Values>) {
    const first = this.list.indexOf(listener);
    this.list = this.list.filter((_, index) => index !== first);
  }

  clear() {
    this.list = [];
  }

  call(...values: Values) {
    for (const listener of this) listener(...values);
  }

  [Symbol.iterator]() {
    return this.list[Symbol.iterator]();
  }
}
