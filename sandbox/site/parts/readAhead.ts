type Load<Data extends object = object> = () => Promise<Data>;

interface Read {
  answer: Promise<object>;
  /** As soon as it is there. */
  data?: object;
}

/** What has been read for the page that comes next, by the function that reads it. */
const reads = new Map<Load, Read>();

/**
 * Reads what a page is about to need, and waits for no more than what is there already: the first page's
 * data has been asked for at the start. The page is then drawn with it at once.
 */
export async function readAhead(loads: readonly Load[]) {
  const answers = loads.map(async (load) => {
    const read: Read = { answer: load() };
    reads.set(load, read);
    read.data = await read.answer;
  });
  const now = new Promise((resolve) => setTimeout(resolve));
  // The page tells of a failure.
  await Promise.race([Promise.allSettled(answers), now]);
}

/** What has been read ahead and is there. */
export const getData = <Data extends object>(load: Load<Data>) =>
  reads.get(load)?.data as Data | undefined;

/** Reads, unless that has been done ahead. */
export const readOnce = <Data extends object>(load: Load<Data>) =>
  (reads.get(load)?.answer as Promise<Data> | undefined) ?? load();

/** The page is drawn. From now on everything is read anew. */
export const dropReads = () => reads.clear();
