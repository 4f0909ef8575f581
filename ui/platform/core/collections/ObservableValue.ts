import { Listeners } from './Listeners';

/** The first call, at subscription, has no previous value. */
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

/** One handler's failure must not keep the news from the others. */
function call<T>(handler: ValueHandler<T>, ...values: Parameters<ValueHandler<T>>) {
  try {
    handler(...values);
  } catch (error) {
    console.error(error);
  }
}
