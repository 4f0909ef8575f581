interface Abortable {
  abort(): void;
}

/** The requests of one owner, which end with it. */
export class AbortableCollection {
  private requests: Abortable[] = [];
  private destroyed = false;

  add(request: Abortable) {
    if (typeof request?.abort !== 'function') {
      throw new Error('The abortable object mush have abort method');
    }
    this.requests.push(request);
  }

  remove(request: Abortable) {
    this.requests = this.requests.filter((held) => held !== request);
  }

  /** Ends the collection for good. */
  abortAll() {
    const requests = this.requests;
    this.requests = [];
    this.destroyed = true;
    for (const request of requests) request.abort();
  }

  isDestroyed() {
    return this.destroyed;
  }
}
