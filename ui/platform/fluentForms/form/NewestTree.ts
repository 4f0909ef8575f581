import type { FormNode } from '../../forms/pageModel';

/** More than a host ever has on its way. */
const MOST_AWAITED = 50;

const owners = new WeakMap<FormNode, () => FormNode | undefined>();

/**
 * Tells the form what its host has stored since this tree, drawn or not: a key may be pressed between the
 * answer to a save and its drawing.
 */
export const setOwner = (tree: FormNode, getStored: () => FormNode | undefined) =>
  void owners.set(tree, getStored);

/**
 * Knows the newest state of a form whose host stores changes when it likes. Changes build on what was last
 * handed out, until the host draws that, or a tree of its own making. What it draws late of earlier ones
 * lacks the changes since, and is passed over.
 */
export class NewestTree {
  private awaited: readonly FormNode[] = [];
  /** What the host had stored when it got the last change. */
  private storedBefore?: FormNode;

  constructor(private drawn: FormNode) {}

  /** Takes what the host gives for a drawing, and tells what to draw. */
  take(given: FormNode) {
    if (given === this.drawn) return given;
    const place = this.awaited.indexOf(given);
    const isLate = place >= 0 && place < this.awaited.length - 1;
    this.awaited = isLate ? this.awaited.slice(place + 1) : [];
    if (!isLate) this.drawn = given;
    return this.drawn;
  }

  get() {
    const stored = this.getStored();
    return stored === this.storedBefore ? (this.awaited.at(-1) ?? stored) : stored;
  }

  /** What the fields on the screen were drawn from. */
  getDrawn() {
    return this.drawn;
  }

  handOut(tree: FormNode) {
    if (tree === this.get()) return;
    this.storedBefore = this.getStored();
    this.awaited = [...this.awaited, tree].slice(-MOST_AWAITED);
  }

  private getStored() {
    return owners.get(this.drawn)?.() ?? this.drawn;
  }
}
