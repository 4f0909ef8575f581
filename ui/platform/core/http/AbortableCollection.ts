interface Abortable {
  abort(): void;
}

/** Pending requests that are aborted together, such as those of a component that unmounts. */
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

  /** Aborts all requests. The collection can't be used afterwards. */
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
