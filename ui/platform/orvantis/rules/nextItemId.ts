let nextId = 0;

/** Returns an id for a row without any other key. Ids are unique within the page. */
export const nextItemId = () => nextId++;
