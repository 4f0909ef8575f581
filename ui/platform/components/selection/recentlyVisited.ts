/** How many links of each category the list of recently visited pages shows at first. */
export const RECENTLY_VISITED_INITIAL_ITEMS = 3;
