type Reload = () => void;

/** Notifies the other lists of documents on the page when one of them has changed a document. */
class DocumentsSyncServiceClass {
  private readonly lists = new Map<object, Reload>();

  subscribe(list: object, reload: Reload) {
    this.lists.set(list, reload);
  }

  unsubscribe(list: object) {
    this.lists.delete(list);
  }

  /** Reloads all lists of documents except the one that has changed a document. */
  publish(source: object) {
    const others = [...this.lists].filter(([list]) => list !== source);
    for (const [, reload] of others) reload();
  }
}

export const DocumentsSyncService = new DocumentsSyncServiceClass();
