/** What the client keeps in an entry of the browser's history. */
export interface HistoryState {
  /** When the history entry was first shown, in ms since 1970. Serves as the entry's id. */
  _id?: number;
  /** The history entry's index among the client's entries in the history. */
  _position?: number;
  isFirstScreen?: boolean;
  /** Whether the user came from another page of the client. */
  isLinked?: boolean;
  backButtonLabel?: string;
  /** The page's state, restored when the user returns. */
  _savedState?: Record<string, unknown> | null;
  /** The ids of the selected objects, such as employees, through which the page can step. */
  objectScrollerData?: { objects: string };
  [field: string]: unknown;
}

interface Shown {
  position: number;
  address: string;
  state: HistoryState;
}

/**
 * The history entry of the page that is shown. The browser changes the address before the page can ask the
 * user about unsaved changes. Until the user has decided, this entry still belongs to the page, and the
 * history may have to return to it.
 */
export class PageEntry {
  private shown: Shown = { position: 0, address: '', state: {} };
  /** The browser's position in its history. The page's own differs while it asks about unsaved changes. */
  private position = 0;
  /** Whether a new entry has replaced the page's own one in the browser's history. */
  private isOverwritten = false;

  start() {
    this.position = readState()._position ?? 0;
    this.take();
  }

  /** Reads the browser's position in its history. A link's new entry has none yet, so it gets one. */
  locate() {
    const { _position: known } = readState();
    if (known === undefined) this.push(readState());
    else this.position = known;
  }

  /** Sets the state of the history entry that the browser has just added. */
  push(state: HistoryState) {
    const position = this.position + 1;
    // Throws when the browser refuses the state. `locate` finds the entry later by its missing position.
    history.replaceState({ ...state, _position: position }, '');
    this.position = position;
    if (position <= this.shown.position) this.isOverwritten = true;
  }

  /** Takes the history's current entry as that of the page now shown. Returns the previous page's entry. */
  take() {
    const last = this.shown;
    this.shown = { position: this.position, address: location.href, state: readState() };
    this.isOverwritten = false;
    return last;
  }

  /** Restores the previous page's history entry after `take`, if the user stays on that page after all. */
  giveBack(last: Shown) {
    this.shown = last;
  }

  isCurrent() {
    return this.position === this.shown.position && !this.isOverwritten;
  }

  /** Whether the client has no earlier entry in the history. */
  isFirst() {
    return this.shown.position === 0;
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

  /** Moves the history back to the page's entry. Returns false when it is already there. */
  returnTo() {
    if (this.isOverwritten) this.shown.position = this.position;
    this.isOverwritten = false;
    const steps = this.shown.position - this.position;
    if (steps) history.go(steps);
    return steps !== 0;
  }

  /** Called when the history is back at the page's entry: writes the state that was set meanwhile. */
  settle() {
    this.write(this.shown.state);
  }
}

function readState(): HistoryState {
  return history.state ?? {};
}
