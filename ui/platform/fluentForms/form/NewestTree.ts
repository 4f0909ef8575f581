import type { FormNode } from '../../forms/pageModel';

/** How many changed versions of a form are remembered until the parent component renders them. */
const MOST_AWAITED = 50;

const owners = new WeakMap<FormNode, () => FormNode | undefined>();

/**
 * Lets a form use the version that was stored last, even if it isn't rendered yet: the user may press a key
 * between the response to a save and its rendering.
 */
export const setOwner = (tree: FormNode, getStored: () => FormNode | undefined) =>
  void owners.set(tree, getStored);

/**
 * Tracks the latest state of a form whose host may store changes late. Changes build on the last reported
 * tree, until the host renders that tree or one of its own. If the host renders an older reported tree late,
 * the tree lacks the changes since, so it is ignored.
 */
export class NewestTree {
  private awaited: readonly FormNode[] = [];
  /** The version of the form that the parent component had stored when the last change was reported. */
  private storedBefore?: FormNode;

  constructor(private rendered: FormNode) {}

  /** Takes the form's version from the parent component, and returns the version to render. */
  take(given: FormNode) {
    if (given === this.rendered) return given;
    const place = this.awaited.indexOf(given);
    const isLate = place >= 0 && place < this.awaited.length - 1;
    this.awaited = isLate ? this.awaited.slice(place + 1) : [];
    if (!isLate) this.rendered = given;
    return this.rendered;
  }

  get() {
    const stored = this.getStored();
    return stored === this.storedBefore ? (this.awaited.at(-1) ?? stored) : stored;
  }

  /** The version of the form from which the visible fields were rendered. */
  getRendered() {
    return this.rendered;
  }

  handOut(tree: FormNode) {
    if (tree === this.get()) return;
    this.storedBefore = this.getStored();
    this.awaited = [...this.awaited, tree].slice(-MOST_AWAITED);
  }

  private getStored() {
    return owners.get(this.rendered)?.() ?? this.rendered;
  }
}
