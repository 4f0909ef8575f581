type Listener<Values extends unknown[]> = (...values: Values) => unknown;

/** Callbacks in the order they were added. Changes made during a `call` apply from the next `call` on. */
export class Listeners<Values extends unknown[] = []> {
  private list: readonly Listener<Values>[] = [];

  get size() {
    return this.list.length;
  }

  /** Returns a function that removes the callback. */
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
