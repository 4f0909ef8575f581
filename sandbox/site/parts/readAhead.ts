type Load<Data extends object = object> = () => Promise<Data>;

interface Read {
  answer: Promise<object>;
  /** The data that was loaded in advance. Set once the request is completed. */
  data?: object;
}

/** Data that is loaded in advance for the next page, by the function that loads it. */
const reads = new Map<Load, Read>();

/**
 * Loads the data of the next page in advance, and waits only for data that is available at once: the first
 * page's data was requested at the start. The page can then be rendered with its data immediately.
 */
export async function readAhead(loads: readonly Load[]) {
  const answers = loads.map(async (load) => {
    const read: Read = { answer: load() };
    reads.set(load, read);
    read.data = await read.answer;
  });
  const now = new Promise((resolve) => setTimeout(resolve));
  // Ignores failures, which the page itself shows.
  await Promise.race([Promise.allSettled(answers), now]);
}

/** Data that was loaded in advance, or `undefined` if it hasn't arrived yet. */
export const getData = <Data extends object>(load: Load<Data>) =>
  reads.get(load)?.data as Data | undefined;

/** Loads data, unless it has already been requested in advance. */
export const readOnce = <Data extends object>(load: Load<Data>) =>
  (reads.get(load)?.answer as Promise<Data> | undefined) ?? load();

/** Called after a page has been rendered. From then on, all data is loaded again. */
export const dropReads = () => reads.clear();
