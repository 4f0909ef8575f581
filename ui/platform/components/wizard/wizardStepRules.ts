import { localize } from '@tovu/i18n';
import type { ProgressBarProps } from '../display/ProgressBar';
import { WIZARD_PROGRESS_STATUS } from './wizardConstants';
import './texts';

export type WizardStepId = string | number;

export interface WizardStepRecord {
  /** The step's id, which is also the id of the element that holds the step's content. */
  id: WizardStepId;
  name: string;
  completed?: boolean;
  /** Whether the step can be opened before it is completed. `LinearWizard` sets this itself. */
  isNavigationAllowed?: boolean;
  /** `false` disables the step, even if it is completed. */
  isListEnabled?: boolean;
  /** Further class names; "error" marks a step with errors. */
  class?: string;
}

/** A step, or a group of them. */
export interface WizardStepEntry extends WizardStepRecord {
  steps?: readonly WizardStepRecord[];
}

export interface PlainWizardStep extends WizardStepRecord {
  /** The id of the step's group, or of the step itself if it isn't part of a group. */
  groupId: WizardStepId;
  /** The step's position among the steps of all groups. */
  index: number;
}

type PlainSteps = readonly PlainWizardStep[];

export const flattenSteps = ({ steps }: { steps?: readonly WizardStepEntry[] }) =>
  steps
    ?.flatMap((entry) => (entry.steps ?? [entry]).map((step) => ({ ...step, groupId: entry.id })))
    .map((step, index): PlainWizardStep => ({ ...step, index }));

/** Lists the steps of a linear wizard: each can be opened after the one before it is completed. */
export const flattenLinearSteps = (options: { steps?: readonly WizardStepEntry[] }) =>
  (flattenSteps(options) ?? []).map((step, index, all) => ({
    ...step,
    isNavigationAllowed: Boolean(index === 0 || step.completed || all[index - 1]?.completed),
  }));

export const hasGroups = (steps: readonly WizardStepEntry[]) => steps.some((entry) => entry.steps);

export function isGroupCompleted(entry: WizardStepEntry | undefined) {
  if (entry?.steps) return entry.steps.every((step) => step.completed);
  return Boolean(entry?.completed);
}

/** Whether each group is expanded at first, by its id: the active one, and all that aren't completed. */
export const getInitialExpandedGroups = (
  steps: readonly WizardStepEntry[],
  activeGroupId: WizardStepId | undefined,
): Record<WizardStepId, boolean> =>
  Object.fromEntries(
    steps.map((entry) => [entry.id, entry.id === activeGroupId || !isGroupCompleted(entry)]),
  );

export const isStepReachable = (step: WizardStepRecord | undefined) =>
  step !== undefined && step.isListEnabled !== false && isAllowed(step);

const isAllowed = ({ completed, isNavigationAllowed }: WizardStepRecord) =>
  Boolean(completed || isNavigationAllowed);

export const findNextReachableStep = (plainSteps: PlainSteps, index: number) =>
  plainSteps.find((step) => step.index > index && isStepReachable(step));

export const findPrevReachableStep = (plainSteps: PlainSteps, index: number) =>
  plainSteps.findLast((step) => step.index < index && isStepReachable(step));

export const hasNextReachableStep = (plainSteps: PlainSteps, index: number) =>
  findNextReachableStep(plainSteps, index) !== undefined;

export const hasPrevReachableStep = (plainSteps: PlainSteps, index: number) =>
  findPrevReachableStep(plainSteps, index) !== undefined;

export const findAllowedStepById = (id: WizardStepId, plainSteps: PlainSteps) =>
  plainSteps.find((step) => step.id === id && isAllowed(step));

/** The first step that isn't completed and can be opened. */
export const findFirstOpenStep = (plainSteps: PlainSteps) =>
  plainSteps.find((step) => !step.completed && step.isNavigationAllowed);

export const getStepGroupId = (plainSteps: PlainSteps, index: number) => plainSteps[index]?.groupId;

/** The index of a step, or 0 if the step can't be opened. */
export function getStepIndexById(id: WizardStepId, plainSteps: PlainSteps) {
  const step = findAllowedStepById(id, plainSteps);
  if (isStepReachable(step)) return step?.index ?? 0;
  console.warn(
    step ? 'Navigation to the provided step is not allowed!' : 'Provided step id does not exists!',
  );
  return 0;
}

const STEP_FIELDS = [
  ...(['id', 'groupId', 'name', 'class'] as const),
  ...(['completed', 'isNavigationAllowed', 'isListEnabled'] as const),
];

/** Compares the fields of the steps, since the step objects may be new at each rendering. */
export const areSameSteps = (some: PlainSteps, others: PlainSteps) =>
  some.length === others.length &&
  some.every((step, index) => STEP_FIELDS.every((field) => step[field] === others[index]?.[field]));

/** The props of the wizard's progress bar. `details` takes precedence, except for the bar's colour. */
export function buildProgressBarProps(
  plainSteps: PlainSteps,
  details: ProgressBarProps = {},
): ProgressBarProps {
  const total = plainSteps.length;
  const completed = plainSteps.filter((step) => step.completed).length;
  const state = completed === total ? 'complete' : 'incomplete';
  const { icon, statusClass, progressClass } = WIZARD_PROGRESS_STATUS[state];
  return {
    ...details,
    progress: details.progress ?? Math.floor((completed * 100) / total),
    status: details.status ?? localize(`core.progressBar.${state}Of`, { completed, total }),
    icon: details.icon ?? icon,
    statusClass: details.statusClass ?? statusClass,
    progressClass: details.progressClass ?? progressClass,
    descriptionClass: details.descriptionClass ?? '',
    modifications: { bar: { bgColor: 'WHITE' } },
  };
}
