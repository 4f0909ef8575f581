import { Session, type SessionClass, type SessionSnapshot } from './Session';

const STORAGE_KEY = 'ssnap';

/** Synchronizes the session's state between browser tabs, through the local storage. */
export class SessionStateRelayClass {
  constructor(private readonly session: SessionClass) {}

  /**
   * Starts to share changes of the sign-in session with other browser tabs. "SWITCHED" isn't shared, since it
   * means that another tab has started a new session.
   */
  start() {
    this.session.subscribeToAll(['CREATED', 'EXPIRED', 'SWITCHING'], this.store);
    window.addEventListener('storage', this.hear);
  }

  stop() {
    for (const event of ['CREATED', 'EXPIRED', 'SWITCHING'] as const) {
      this.session.unsubscribe(event, this.store);
    }
    window.removeEventListener('storage', this.hear);
  }

  private readonly store = () => {
    try {
      localStorage.setItem(STORAGE_KEY, JSON.stringify(this.session.getSnapshot()));
    } catch (error) {
      // Some browsers refuse storage. The other tabs then notice the change by themselves.
      console.warn('The session state could not be stored', error);
    }
  };

  private readonly hear = ({ key, newValue }: StorageEvent) => {
    if (key !== STORAGE_KEY || this.session.getState() === 'UNKNOWN') return;
    let snapshot: SessionSnapshot | null;
    try {
      snapshot = JSON.parse(newValue ?? 'null');
    } catch {
      return;
    }
    if (snapshot) this.follow(snapshot);
    else this.session.expire(false);
  };

  private follow(snapshot: SessionSnapshot) {
    const { session } = this;
    if (snapshot.state === 'SWITCHING') session.switching();
    if (snapshot.state === 'EXPIRED') this.followExpiry(snapshot);
    if (snapshot.state === 'ACTIVE' && !this.isRelated(snapshot)) session.switch(snapshot);
  }

  private followExpiry({ sid, psid }: SessionSnapshot) {
    const { session } = this;
    if (session.isShadow()) {
      if (sid === session.getId()) session.expire(true);
    } else if (psid && psid !== session.getId()) {
      session.expire(false);
    }
  }

  /** Whether a session is this page's own, its parent, or a child of either. */
  private isRelated({ sid, psid }: SessionSnapshot) {
    const own = [this.session.getId(), this.session.getParentId()].filter(Boolean);
    return own.includes(sid) || own.includes(psid);
  }
}

export const SessionStateRelay = new SessionStateRelayClass(Session);
