/** What the client keeps in an entry of the browser's history. */
export interface HistoryState {
  /** When the entry was first shown, in ms. */
  _id?: number;
  /** The entry's place among those of the client. */
  _position?: number;
  isFirstScreen?: boolean;
  /** Another page of the client led here. */
  isLinked?: boolean;
  /** What the back button of the page says. */
  backButtonLabel?: string;
  /** What the page wants back when the user returns. */
  _savedState?: Record<string, unknown> | null;
  /** The objects through which the page can step. */
  objectScrollerData?: { objects: string };
  [field: string]: unknown;
}

interface Shown {
  position: number;
  address: string;
  state: HistoryState;
}

/**
 * The history entry of the page that is shown. The browser changes its address before anybody can
 * ask the page whether it may be left; until there is an answer, the entry is still the page's, and
 * may have to be returned to.
 */
export class PageEntry {
  private shown: Shown = { position: 0, address: '', state: {} };
  /** Where the history stands. */
  private position = 0;
  /** A new entry has taken the place of the page's own. */
  private isOverwritten = false;

  start() {
    this.position = readState()._position ?? 0;
    this.take();
  }

  /** Finds out where the history stands now. An entry without a position was made by a link. */
  locate() {
    const { _position: known } = readState();
    if (known === undefined) this.push(readState());
    else this.position = known;
  }

  /** Gives the entry that the browser has just added its state. */
  push(state: HistoryState) {
    const position = this.position + 1;
    // Throws when the browser refuses the state; the entry is found again without one.
    history.replaceState({ ...state, _position: position }, '');
    this.position = position;
    if (position <= this.shown.position) this.isOverwritten = true;
  }

  /** The page at which the history stands is now the one that is shown. Gives back the last one. */
  take() {
    const last = this.shown;
    this.shown = { position: this.position, address: location.href, state: readState() };
    this.isOverwritten = false;
    return last;
  }

  /** Undoes `take` for a page that won't go. */
  giveBack(last: Shown) {
    this.shown = last;
  }

  isCurrent() {
    return this.position === this.shown.position && !this.isOverwritten;
  }

  read(): HistoryState {
    return this.isCurrent() ? readState() : this.shown.state;
  }

  write(state: HistoryState, address = this.shown.address) {
    const { position } = this.shown;
    const next = { position, address, state: { ...state, _position: position } };
    if (this.isCurrent()) history.replaceState(next.state, '', address);
    this.shown = next;
  }

  /** Moves the history to the page's entry. False when it stands there already. */
  returnTo() {
    if (this.isOverwritten) this.shown.position = this.position;
    this.isOverwritten = false;
    const steps = this.shown.position - this.position;
    if (steps) history.go(steps);
    return steps !== 0;
  }

  /** The history is back: what was written meanwhile goes into the entry. */
  settle() {
    this.write(this.shown.state);
  }
}

function readState(): HistoryState {
  return history.state ?? {};
}
