let nextId = 0;

/** For rows that have nothing else to be told by; no two on the page have the same. */
export const nextItemId = () => nextId++;
