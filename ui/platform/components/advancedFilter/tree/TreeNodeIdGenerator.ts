let count = 0;

/** Ids for the nodes of all filters on the page. */
export const TreeNodeIdGenerator = {
  next() {
    const id = String(count);
    count += 1;
    return id;
  },
};
