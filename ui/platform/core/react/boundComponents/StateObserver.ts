import { getByPath } from '../../../runtime/objects/objectUtils';

type Callback = (value: unknown) => void;

interface StateChange {
  prevState?: object;
  newState?: object;
  prevProps?: object;
  newProps?: object;
}

/** Notifies subscribers of changes to single values in a component's state and props, given by dotted paths. */
export class StateObserver {
  private readonly listeners = new Map<Callback, { path: string; isProps: boolean }>();
  private readonly onNotifyRequested?: () => void;

  /**
   * `onNotifyRequested` is called for each new subscriber. It has to call `notify` with the current state and
   * props only, so that the subscriber receives the current value.
   */
  constructor({ onNotifyRequested }: { onNotifyRequested?: () => void } = {}) {
    this.onNotifyRequested = onNotifyRequested;
  }

  subscribe({
    path,
    isProps = false,
    callback,
  }: {
    path: string;
    isProps?: boolean;
    callback: Callback;
  }) {
    this.listeners.set(callback, { path, isProps });
    this.requestNotify();
  }

  unsubscribe(callback: Callback) {
    this.listeners.delete(callback);
  }

  unsubscribeAll() {
    this.listeners.clear();
  }

  notify({ prevState, newState, prevProps, newProps }: StateChange) {
    for (const [callback, { path, isProps }] of [...this.listeners]) {
      const previous = getByPath(isProps ? prevProps : prevState, path);
      const value = getByPath(isProps ? newProps : newState, path);
      if (value !== previous) callback(value);
    }
  }

  requestNotify() {
    this.onNotifyRequested?.();
  }

  destroy() {
    for (const callback of this.listeners.keys()) callback(undefined);
    this.unsubscribeAll();
  }
}
