import type { CostCenter } from '../../../../components/costCenters/costCenters';
import type { SelectorParameters } from '../../../model/selectors/selectorTypes';
import { readIds, readRecords, readText } from '../../parameterValues';
import { NOTHING, readSegments } from './costCenterFilter';

const findNameKey = (parameters: SelectorParameters, tree: number) =>
  Object.keys(parameters).find((key) => key.endsWith(`Name_CostCenter_${tree}`));

const toPrefix = (tree: number) => `CostCenter${tree}=String=`;

/** The ids and the name of a tree's selected cost centers. The ids replace a missing name. */
export function readChoice(parameters: SelectorParameters, tree: number): CostCenter | undefined {
  const prefix = toPrefix(tree);
  const segment = readSegments(parameters).find((text) => text.startsWith(prefix));
  const ids = readIds(segment?.slice(prefix.length)).filter((id) => id !== NOTHING);
  const name = readText(parameters[findNameKey(parameters, tree) ?? '']);
  return ids.length || name
    ? { id: ids.join(','), display_name: name || ids.join(', ') }
    : undefined;
}

/** Changes which cost centers of one cost center tree are selected. All other parameters stay. */
export function writeChoice(
  parameters: SelectorParameters,
  tree: number,
  choice: CostCenter | null | undefined,
): SelectorParameters {
  const key = findNameKey(parameters, tree) ?? `Name_CostCenter_${tree}`;
  const { [key]: _, ...others } = parameters;
  return {
    ...others,
    ...(choice && { [key]: choice.display_name || readText(choice.id) }),
    displaySettings: writeIds(readSegments(parameters), tree, readText(choice?.id)),
  };
}

/** Replaces the ids stored for a cost center tree, or adds them if the service has omitted the tree. */
function writeIds(segments: readonly string[], tree: number, ids: string) {
  const prefix = toPrefix(tree);
  const segment = prefix + (ids || NOTHING);
  const index = segments.findIndex((text) => text.startsWith(prefix));
  return (index < 0 ? [...segments, segment] : segments.with(index, segment)).join('&');
}

/** The company's cost center trees, each with the number under which its selection is stored. */
export const listFilterTrees = ({ cost_centers }: Record<string, unknown>) =>
  readRecords<{ index?: unknown; display_name?: string }>(cost_centers).map((tree) => ({
    index: Number(tree.index),
    number: Number(tree.index) + 1,
    label: tree.display_name,
  }));
