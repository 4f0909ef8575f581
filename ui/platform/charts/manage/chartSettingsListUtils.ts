export type ChartId = number | string;
interface ListedChart {
  id: ChartId;
  order?: number;
  visible?: boolean;
}
type Ids = readonly ChartId[];

export const isChartSelected = ({ id }: ListedChart, ids: Ids) => ids.includes(id);

const canPass = (edge: ListedChart | undefined, ids: Ids) =>
  ids.length > 0 && edge !== undefined && !isChartSelected(edge, ids);
export const canMoveSelectionUp = (charts: readonly ListedChart[], ids: Ids = []) =>
  canPass(charts[0], ids);
export const canMoveSelectionDown = (charts: readonly ListedChart[], ids: Ids = []) =>
  canPass(charts.at(-1), ids);

/** Swaps two charts in the list itself. The `order` values stay at their positions. */
export function swapChartSettings(charts: ListedChart[], i: number, j: number) {
  const [first, second] = [charts[i], charts[j]];
  if (!first || !second) return;
  charts[i] = { ...second, order: first.order };
  charts[j] = { ...first, order: second.order };
}

/** Moves the selected charts up or down by one position. Neighbours move as a block. */
export function moveSelection<Chart extends ListedChart>(
  charts: readonly Chart[],
  ids: Ids,
  by: 1 | -1,
) {
  const canMove = by < 0 ? canMoveSelectionUp : canMoveSelectionDown;
  if (!canMove(charts, ids)) return charts;
  const moved = [...charts];
  const places = [...moved.keys()];
  for (const place of by < 0 ? places : places.reverse()) {
    const chart = moved[place];
    if (chart && isChartSelected(chart, ids)) swapChartSettings(moved, place, place + by);
  }
  return moved;
}

interface EditedList<Chart> {
  /** The charts as they are stored, without the user's changes in `charts`. */
  stored: readonly Chart[];
  charts: readonly Chart[];
}

/** Applies the user's changes of order and visibility to a list that has changed meanwhile. */
export function followList<Chart extends ListedChart>(
  { stored, charts }: EditedList<Chart>,
  next: readonly Chart[],
): EditedList<Chart> {
  const before = new Map(stored.map(({ id, visible }) => [id, visible]));
  const edited = new Map(charts.map((chart, place) => [chart.id, { ...chart, place }]));
  const getPlace = ({ id }: Chart) => edited.get(id)?.place ?? charts.length;
  const laidOver = next.map((chart) => {
    const own = edited.get(chart.id);
    const isSwitched = own && own.visible !== before.get(chart.id);
    return isSwitched ? { ...chart, visible: own.visible } : chart;
  });
  return { stored: next, charts: laidOver.sort((a, b) => getPlace(a) - getPlace(b)) };
}

export const isListChanged = ({ stored, charts }: EditedList<ListedChart>) =>
  stored.some(({ id, visible }, place) => {
    const chart = charts[place];
    return chart?.id !== id || chart.visible !== visible;
  });
