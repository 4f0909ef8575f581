/** In the order in which the service counts them. */
export const COST_CENTER_TREES = ['location', 'department', 'project', 'entity', 'grant'];
