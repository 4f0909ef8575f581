/** Runs tasks one after the other. Each caller gets the outcome of its own; a failure stops nobody. */
export function createTaskQueue() {
  let previous: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>) => {
    const outcome = previous.then(task);
    previous = outcome.catch(() => {});
    return outcome;
  };
}
