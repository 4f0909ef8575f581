import { Listeners } from './Listeners';

/** Called on subscribing, without a previous value, and whenever the value changes. */
type ValueHandler<T> = (value: T, previous?: T) => void;

/** A single value with subscribers: the client's lightest store. */
export class ObservableValue<T> {
  value: T;
  readonly handlers = new Listeners<Parameters<ValueHandler<T>>>();

  constructor(value: T) {
    this.value = value;
  }

  subscribe(handler: ValueHandler<T>) {
    const unsubscribe = this.handlers.add(handler);
    call(handler, this.value);
    return { unsubscribe };
  }

  unsubscribe(handler: ValueHandler<T>) {
    this.handlers.remove(handler);
  }

  next(value: T) {
    if (Object.is(value, this.value)) return;
    const previous = this.value;
    this.value = value;
    for (const handler of this.handlers) call(handler, value, previous);
  }
}

/** A handler that throws must not keep the next handlers from being called. */
function call<T>(handler: ValueHandler<T>, ...values: Parameters<ValueHandler<T>>) {
  try {
    handler(...values);
  } catch (error) {
    console.error(error);
  }
}
