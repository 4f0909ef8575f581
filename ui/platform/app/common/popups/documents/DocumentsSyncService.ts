type Reload = () => void;

/** Tells all lists of documents on the page that one of them has changed something. */
class DocumentsSyncServiceClass {
  private readonly lists = new Map<object, Reload>();

  subscribe(list: object, reload: Reload) {
    this.lists.set(list, reload);
  }

  unsubscribe(list: object) {
    this.lists.delete(list);
  }

  /** Calls all but the one that says so. */
  publish(source: object) {
    const others = [...this.lists].filter(([list]) => list !== source);
    for (const [, reload] of others) reload();
  }
}

export const DocumentsSyncService = new DocumentsSyncServiceClass();
