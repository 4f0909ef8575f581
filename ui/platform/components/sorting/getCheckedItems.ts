/** Returns the items whose state has `checked` set, in the order of `states`. */
export function getCheckedItems<Item>(
  states: Readonly<Record<string, { checked?: boolean }>>,
  items: Readonly<Record<string, Item>>,
) {
  return pick(items, states, ({ checked }) => Boolean(checked));
}

/** Returns the items whose state is truthy, in the order of `states`. */
export function getTruthyItems<Item>(
  states: Readonly<Record<string, unknown>>,
  items: Readonly<Record<string, Item>>,
) {
  return pick(items, states, Boolean);
}

function pick<Item, State>(
  items: Readonly<Record<string, Item>>,
  states: Readonly<Record<string, State>>,
  isChosen: (state: State) => boolean,
) {
  const keys = Object.keys(states).filter((key) => isChosen(states[key] as State));
  return keys.map((key) => items[key]);
}
