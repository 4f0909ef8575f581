type Step<From, To> = (value: From) => To;

/**
 * Composes functions from right to left: the last gets the arguments, each earlier function the result of the
 * next. Of two component wrappers the first ends up outermost.
 */
export function compose<A extends unknown[], R>(f1: (...args: A) => R): (...args: A) => R;
export function compose<A extends unknown[], B, R>(
  f1: Step<B, R>,
  f2: (...args: A) => B,
): (...args: A) => R;
export function compose<A extends unknown[], B, C, R>(
  f1: Step<C, R>,
  f2: Step<B, C>,
  f3: (...args: A) => B,
): (...args: A) => R;
export function compose<A extends unknown[], B, C, D, R>(
  f1: Step<D, R>,
  f2: Step<C, D>,
  f3: Step<B, C>,
  f4: (...args: A) => B,
): (...args: A) => R;
export function compose<T>(...functions: Step<T, T>[]): Step<T, T>;
export function compose(...functions: ((...args: unknown[]) => unknown)[]) {
  const [last, ...earlier] = functions.reverse();
  return (...args: unknown[]) => {
    return earlier.reduce((result, step) => step(result), last ? last(...args) : args[0]);
  };
}

interface Debounced<This, Args extends unknown[], Result> {
  /** Returns the latest run's result, since the function runs only after the call has returned. */
  (this: This, ...args: Args): Result | undefined;
  /** Cancels the function's pending run and forgets the result of its latest one. */
  cancel(): void;
}

/** Runs the function once calls have stopped for the given time, with the last call's arguments. */
export function debounce<This, Args extends unknown[], Result>(
  run: (this: This, ...args: Args) => Result,
  wait: number,
): Debounced<This, Args, Result> {
  if (!isFunction(run)) throw new TypeError('Expected a function');
  let timer: ReturnType<typeof setTimeout> | undefined;
  let result: Result | undefined;

  function debounced(this: This, ...args: Args) {
    clearTimeout(timer);
    timer = setTimeout(() => {
      result = run.apply(this, args);
    }, wait);
    return result;
  }
  debounced.cancel = () => {
    clearTimeout(timer);
    result = undefined;
  };
  return debounced;
}

/**
 * Runs the function at most once in the given time: at its end with the latest arguments, or with
 * `leading` at its beginning, when the calls that follow are dropped.
 */
export function throttle<Args extends unknown[]>(
  run: (...args: Args) => unknown,
  wait: number,
  { leading = false } = {},
) {
  let isWaiting = false;
  let latest: Args;
  return (...args: Args) => {
    latest = args;
    if (isWaiting) return;
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      if (!leading) run(...latest);
    }, wait);
    if (leading) run(...args);
  };
}

type Equality = (a: unknown, b: unknown) => boolean;

/** Caches the last result until an argument changes; each argument can have an equality function of its own. */
export function defaultMemoize<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
  equality: Equality | (Equality | undefined)[] = isSame,
) {
  let last: { args: Args; result: Result } | undefined;
  const isEqual = (a: unknown, b: unknown, i: number) => {
    const compare = Array.isArray(equality) ? equality[i] : equality;
    return (compare ?? isSame)(a, b);
  };
  return (...args: Args) => {
    const isKnown =
      last?.args.length === args.length &&
      last.args.every((value, i) => isEqual(args[i], value, i));
    last = { args, result: isKnown && last ? last.result : run(...args) };
    return last.result;
  };
}

// biome-ignore lint/complexity/noBannedTypes: accepts any function.
export function isFunction(value: unknown): value is Function {
  return typeof value === 'function';
}

export function executeIfFunction(value: unknown) {
  if (isFunction(value)) value();
}

function isSame(a: unknown, b: unknown) {
  return a === b;
}
