/** Runs tasks one after the other. Each caller gets its own task's result; a failed task stops no other. */
export function createTaskQueue() {
  let previous: Promise<unknown> = Promise.resolve();
  return <T>(task: () => Promise<T>) => {
    const outcome = previous.then(task);
    previous = outcome.catch(() => {});
    return outcome;
  };
}
