/*
 * Lets the user pick a tree and then a way of selecting its cost centers, which decides whether a
 * level field or a list of cost centers appears below. The choice starts from the first tree and
 * the first selector of the settings, and each change is applied to the latest choice. For
 * submission, the whole choice becomes one JSON text, which is also what the `requiredCostCenter`
 * rule checks.
 */
import { localize } from '@tovu/i18n';
import type { CostCenter } from '../../../../components/costCenters/costCenters';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { Toggle2 } from '../../../../components/selection/Toggle2';
import { capitalize } from '../../../../core/text/stringUtils';
import {
  COST_CENTER_SELECTOR_KINDS,
  type CostCentersExtPrompt,
} from '../../../../orvantis/contract/promptRecords';
import { CostCentersOfTree, joinIds, TreeSelect } from './CostCentersOfTree';
import type { PromptInput } from './PromptInput';
import '../texts';

const { WITHIN_LEVEL, BROWSE } = COST_CENTER_SELECTOR_KINDS;

interface Chosen {
  /**
   * Kept as text, so option values are converted with `String` before they are compared with it.
   */
  tree: string;
  /** How cost centers are selected: all of them, by level, or one by one. */
  selector: string;
  /**
   * Empty until the user selects a level, and again if a newly selected tree doesn't have that
   * level.
   */
  level: string;
  /**
   * They belong to `tree`, so selecting a tree empties the list.
   */
  costCenters: readonly CostCenter[];
  isExcluded: boolean;
}

/** Selects cost centers of a tree: all of them, one level, or some, which can also be excluded. */
export const CostCentersByTreeExtPrompt: PromptInput<CostCentersExtPrompt, Chosen> = {
  getFirstChoice: ({ settings: { options, selectors } }) => ({
    tree: String(options[0]?.value ?? ''),
    selector: String(selectors[0]?.value ?? ''),
    level: '',
    costCenters: [],
    isExcluded: false,
  }),
  // Sends all parts, including those whose fields are hidden at the moment. If the user picks cost
  // centers and then switches to a level, their ids are still in the text, and
  // `costCenterSelector` tells which part counts.
  getAnswer: ({ tree, selector, level, costCenters, isExcluded }) =>
    JSON.stringify({
      costCenterTree: tree,
      costCenters: joinIds(costCenters),
      costCenterLevel: level,
      costCenterIsExcluded: isExcluded,
      costCenterSelector: selector,
    }),
  rules: { requiredCostCenter: true },
  render: ({ prompt, choice, isError, onChange }) => {
    const { name, settings } = prompt;
    const { tree, selector, level, isExcluded } = choice;
    // Merges into the choice at the time of the change, not the rendered one. Otherwise, the
    // second of two quick changes would undo the first.
    const set = (changes: Partial<Chosen>) => onChange((now) => ({ ...now, ...changes }));
    return (
      <>
        <TreeSelect
          name={name}
          tree={tree}
          isError={isError}
          trees={settings.options}
          onChange={(chosen) =>
            onChange((now) => ({
              ...now,
              tree: chosen,
              costCenters: [],
              level: hasLevel(prompt, chosen, now.level) ? now.level : '',
            }))
          }
        />
        <SelectUnified
          name={`${name}-selector`}
          label={localize('employee.costCentersHeaderTitle')}
          options={settings.selectors}
          value={selector}
          required
          error={isError && !selector}
          onChange={(chosen) => set({ selector: chosen })}
        />
        {selector === WITHIN_LEVEL && (
          <SelectUnified
            name={`${name}-level`}
            label={capitalize(localize('core.level'))}
            options={listLevels(prompt, tree)}
            allowEmpty
            value={level}
            required
            error={isError && !level}
            onChange={(chosen) => set({ level: chosen })}
          />
        )}
        {selector === BROWSE && (
          <>
            <CostCentersOfTree
              {...choice}
              name={name}
              isError={isError}
              onChange={(costCenters) => set({ costCenters })}
            />
            <Toggle2
              label={localize('core.costCenterIsExcluded')}
              labelPos="right"
              checked={isExcluded}
              onChange={(checked) => set({ isExcluded: checked })}
            />
          </>
        )}
      </>
    );
  },
};

/**
 * An unknown tree, or one without levels, gives an empty list.
 */
const listLevels = ({ settings }: CostCentersExtPrompt, tree: string) =>
  settings.options.find(({ value }) => String(value) === tree)?.levels ?? [];

/**
 * If level "3" is selected and the new tree only has "1" and "2", this is false and the level is
 * reset.
 */
const hasLevel = (prompt: CostCentersExtPrompt, tree: string, level: string) =>
  listLevels(prompt, tree).some(({ value }) => String(value) === level);
