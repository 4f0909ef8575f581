/** Calls a function and gives its result, or what it throws, as a promise. */
export function asyncWrapper<Arguments extends unknown[], Result>(
  context: unknown,
  func: (...args: Arguments) => Result,
  ...args: Arguments
): Promise<Awaited<Result>> | undefined {
  if (typeof func !== 'function') {
    console.warn('asyncWrapper -> input variable "func" must be a function!');
    return undefined;
  }
  return new Promise((resolve) => {
    resolve(func.apply(context, args) as Awaited<Result>);
  });
}
