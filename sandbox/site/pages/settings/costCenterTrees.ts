/** The order matters: the service identifies a tree by its index. */
export const COST_CENTER_TREES = ['location', 'department', 'project', 'entity', 'grant'];
