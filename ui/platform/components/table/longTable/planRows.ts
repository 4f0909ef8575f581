/** How many rows the browser skips together while they aren't visible. Shorter tables aren't divided. */
export const SECTION_SIZE = 50;

/** Rows that share a `tbody`. */
interface Section {
  id: number;
  keys: readonly string[];
}

/** How the rows are divided into sections, and which of them are rendered already. */
export interface RowPlan {
  /** Counts the pages of data. A list is a new page if most of its rows are new. */
  page: number;
  isLong: boolean;
  sections: readonly Section[];
  /** All rows of this page, also those that are hidden by a collapsed group or a search. */
  known: ReadonlySet<string>;
  /** The id of each row's section. */
  places: ReadonlyMap<string, number>;
  rendered: ReadonlySet<string>;
}

interface PlanOptions {
  /** How many new rows are rendered at once. */
  screenful: number;
  /** Whether short tables are rendered in several steps, too. */
  isScreenfulFirst?: boolean;
  /** Returns the rows with the longest values, which are rendered first to measure the columns' widths. */
  findWidest?: () => readonly string[];
}

/** Divides a table's rows into sections, and decides which rows are rendered now. */
export function planRows(
  keys: readonly string[],
  { screenful, isScreenfulFirst = false, findWidest = () => [] }: PlanOptions,
  before?: RowPlan,
): RowPlan {
  if (before && hasSameKeys(before, keys)) return before;
  const added = keys.filter((key) => !before?.known.has(key));
  const isNewPage = !before || added.length * 2 > keys.length;
  // Whether the table is divided into sections. It stays so if a long table loses some rows.
  const isLong = keys.length > SECTION_SIZE || (!isNewPage && before.isLong);
  const sections = splitRows(keys, before);
  const places = new Map(sections.flatMap(({ id, keys }) => keys.map((key) => [key, id] as const)));
  const isRendered = (key: string) =>
    before?.rendered.has(key) && before.places.get(key) === places.get(key);
  const isInParts = isLong || isScreenfulFirst;
  const plan = {
    page: (before?.page ?? 0) + (isNewPage ? 1 : 0),
    known: isNewPage ? new Set(keys) : new Set([...before.known, ...added]),
    isLong,
    sections,
    places,
    rendered: new Set(isInParts ? keys.filter(isRendered) : keys),
  };
  if (!isInParts) return plan;
  const next = renderMore(plan, screenful);
  return isAllRendered(next)
    ? next
    : { ...next, rendered: new Set([...next.rendered, ...findWidest()]) };
}

function hasSameKeys({ places }: RowPlan, keys: readonly string[]) {
  if (places.size !== keys.length) return false;
  const known = places.keys();
  return keys.every((key) => key === known.next().value);
}

export const isAllRendered = ({ rendered, places }: RowPlan) => rendered.size >= places.size;

/** Returns the plan with `count` more rows to render, from the top of the table. */
export function renderMore(plan: RowPlan, count: number): RowPlan {
  const rendered = new Set(plan.rendered);
  const goal = Math.min(rendered.size + count, plan.places.size);
  for (const key of plan.places.keys()) {
    if (rendered.size >= goal) break;
    rendered.add(key);
  }
  return { ...plan, rendered };
}

/**
 * Divides rows into sections. A row that moved to another section would be mounted again, and lose what the
 * user is typing. So new rows join the section before them, which can grow to twice its size.
 */
function splitRows(keys: readonly string[], before?: RowPlan) {
  const sections: { id: number; keys: string[]; limit: number }[] = [];
  const taken = new Set<number>();
  let lastId = Math.max(0, ...(before?.sections.map(({ id }) => id) ?? []));
  const begin = (id: number, limit: number) => {
    taken.add(id);
    sections.push({ id, keys: [], limit });
  };
  for (const key of keys) {
    const last = sections.at(-1);
    const place = before?.places.get(key);
    if (place !== undefined && !taken.has(place)) {
      begin(place, 2 * SECTION_SIZE);
    } else if (!last || (place !== last.id && last.keys.length >= last.limit)) {
      lastId += 1;
      begin(lastId, SECTION_SIZE);
    }
    sections.at(-1)?.keys.push(key);
  }
  return sections;
}
