import type { GuidedPromptType, PromptRecord } from '../../../../orvantis/contract/promptRecords';
import { CostCentersByTreeExtPrompt } from './CostCentersByTreeExtPrompt';
import { CostCentersByTreePrompt } from './CostCentersByTreePrompt';
import { CounterGroupPrompt } from './CounterGroupPrompt';
import { DoubleInputPrompt } from './DoubleInputPrompt';
import { IntegerInputPrompt } from './IntegerInputPrompt';
import { ManagerByLevelPrompt } from './ManagerByLevelPrompt';
import { MultiselectPrompt } from './MultiselectPrompt';
import { OneOfParametersPrompt } from './OneOfParametersPrompt';
import type { Choices, PromptInput } from './PromptInput';
import { ReportDateSelectorPrompt } from './ReportDateSelectorPrompt';
import { SelectPrompt } from './SelectPrompt';
import { SimpleComboBoxPrompt } from './SimpleComboBoxPrompt';
import { SingleSelectPrompt } from './SingleSelectPrompt';
import { TaxesByEinPrompt } from './TaxesByEinPrompt';

const INPUTS: Record<GuidedPromptType, PromptInput> = {
  int: IntegerInputPrompt,
  double: DoubleInputPrompt,
  select: SelectPrompt,
  costCenterTree: SelectPrompt,
  groupMetric: SelectPrompt,
  managerLevel: SelectPrompt,
  nvSelect: SelectPrompt,
  costCenterJobs: SelectPrompt,
  clusteringCC: SingleSelectPrompt,
  analyticsClusteringManager: SimpleComboBoxPrompt,
  reportDateSelector: ReportDateSelectorPrompt,
  counterSelectsGroup: CounterGroupPrompt,
  multiselect: MultiselectPrompt,
  employeeType: MultiselectPrompt,
  payType: MultiselectPrompt,
  accruals2Category: MultiselectPrompt,
  costCentersByTree: CostCentersByTreePrompt,
  costCentersByTreeExt: CostCentersByTreeExtPrompt,
  managersByLevel: ManagerByLevelPrompt,
  oneOfParameters: OneOfParametersPrompt,
  taxByEin: TaxesByEinPrompt,
};

/** The input for a detail of a guided analysis question, such as a period. Unknown types have none. */
export const findInput = ({ type }: PromptRecord): PromptInput | undefined =>
  Object.hasOwn(INPUTS, type) ? INPUTS[type] : undefined;

/** Initial values for guided analysis questions, cached so that each rendering gets the same objects. */
const firstChoices = new WeakMap<PromptRecord, unknown>();

function getFirstChoice(prompt: PromptRecord) {
  if (!firstChoices.has(prompt)) {
    firstChoices.set(prompt, findInput(prompt)?.getFirstChoice(prompt));
  }
  return firstChoices.get(prompt);
}

/** The value of a detail in a guided analysis question: the user's, or else the initial one. */
export const readChoice = (prompt: PromptRecord, choices: Choices) =>
  Object.hasOwn(choices, prompt.name) ? choices[prompt.name] : getFirstChoice(prompt);

export const isRequired = ({ required, validationRules }: PromptRecord) =>
  Boolean(required || validationRules?.required);
