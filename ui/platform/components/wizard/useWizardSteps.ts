import { type SyntheticEvent, useEffect, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { isDefined } from '../../runtime/objects/objectUtils';
import {
  areSameSteps,
  findAllowedStepById,
  findFirstOpenStep,
  findNextReachableStep,
  findPrevReachableStep,
  getInitialExpandedGroups,
  getStepGroupId,
  getStepIndexById,
  hasNextReachableStep,
  hasPrevReachableStep,
  isStepReachable,
  type PlainWizardStep,
  type WizardStepEntry,
  type WizardStepId,
} from './wizardStepRules';

/** Methods that change the shown step. Each calls `onNavigate` first, and resolves after it. */
export interface WizardMethods {
  navigate(index: number): Promise<void>;
  navigateToStepById(id: WizardStepId): Promise<void>;
  nextStep(event?: SyntheticEvent): Promise<void>;
  prevStep(event?: SyntheticEvent): Promise<void>;
}

export interface WizardNavigationApi extends Omit<WizardMethods, 'navigate'> {
  /** Whether the user can go back from the requested step, since an earlier step can be opened. */
  canNavigateBackward: boolean;
  canNavigateForward: boolean;
}

export interface WizardStepsProps {
  /** The wizard's steps and groups of steps: at least one step. */
  steps: readonly WizardStepEntry[];
  /** Called before a step is shown, and when `steps` changes. If it rejects, the step isn't shown. */
  onNavigate: (step: PlainWizardStep, api: WizardNavigationApi) => Promise<unknown>;
  /** The id of the step to show. When the id changes, the wizard moves to the new step. */
  selectedStepId?: WizardStepId;
  /** The index of the step to show at first if `selectedStepId` names no step that can be opened. */
  initialIndex?: number;
}

interface State {
  activeIndex: number;
  /** Whether the list of steps is open. Only a narrow wizard hides the list behind its title. */
  isListOpen: boolean;
  /** Whether each group is expanded, for the groups that the user has expanded or collapsed. */
  chosenGroups: Readonly<Record<WizardStepId, boolean>>;
}

/** Manages the shown step. Of several changes at once, the one that `onNavigate` resolves last wins. */
export function useWizardSteps(
  { steps, onNavigate, selectedStepId, initialIndex = 0 }: WizardStepsProps,
  plainSteps: readonly PlainWizardStep[],
) {
  const [state, setState] = useState<State>(() => ({
    activeIndex: isDefined(selectedStepId)
      ? (findAllowedStepById(selectedStepId, plainSteps)?.index ?? initialIndex)
      : (findFirstOpenStep(plainSteps)?.index ?? 0),
    isListOpen: false,
    chosenGroups: {},
  }));
  // The active step, or the last one if there are fewer steps than before.
  const activeIndex = Math.min(state.activeIndex, plainSteps.length - 1);
  const activeGroupId = getStepGroupId(plainSteps, activeIndex);

  const navigate = useEvent(async (index: number) => {
    const step = plainSteps[index];
    if (!step || !isStepReachable(step)) return;
    try {
      await onNavigate(step, {
        prevStep,
        nextStep,
        navigateToStepById,
        canNavigateBackward: hasPrevReachableStep(plainSteps, index),
        canNavigateForward: hasNextReachableStep(plainSteps, index),
      });
    } catch (error) {
      console.error(error);
      return;
    }
    show(index);
  });
  const show = useEvent((index: number) => {
    setState((old) => {
      const [left, entered] = [old.activeIndex, index].map((at) => getStepGroupId(plainSteps, at));
      const shown = { activeIndex: index, isListOpen: false };
      if (left === entered) return { ...old, ...shown };
      const others = Object.entries(old.chosenGroups).filter(
        ([id]) => id !== String(left) && id !== String(entered),
      );
      return { ...shown, chosenGroups: Object.fromEntries(others) };
    });
  });
  const navigateToStepById = useEvent(async (id: WizardStepId) => {
    const step = plainSteps.find((candidate) => candidate.id === id);
    if (step) await navigate(step.index);
  });
  const nextStep = useEvent(async (event?: SyntheticEvent) => {
    event?.stopPropagation();
    const step = findNextReachableStep(plainSteps, activeIndex);
    if (step) await navigate(step.index);
  });
  const prevStep = useEvent(async (event?: SyntheticEvent) => {
    event?.stopPropagation();
    const step = findPrevReachableStep(plainSteps, activeIndex);
    if (step) await navigate(step.index);
  });

  const known = useRef({ plainSteps, selectedStepId });
  useEffect(() => {
    const old = known.current;
    known.current = { plainSteps, selectedStepId };
    const isSelected = isDefined(selectedStepId);
    const isMoved = isSelected && selectedStepId !== old.selectedStepId;
    if (!isMoved && areSameSteps(old.plainSteps, plainSteps)) return;
    navigate(isSelected ? getStepIndexById(selectedStepId, plainSteps) : activeIndex);
  });

  return {
    activeIndex,
    activeGroupId,
    isListOpen: state.isListOpen,
    setIsListOpen: (isListOpen: boolean) => setState((old) => ({ ...old, isListOpen })),
    navigate,
    navigateToStepById,
    nextStep,
    prevStep,
    expandedGroups: {
      ...getInitialExpandedGroups(steps, activeGroupId),
      ...state.chosenGroups,
    },
    expandGroup: (id: WizardStepId, isExpanded: boolean) =>
      setState((old) => ({ ...old, chosenGroups: { ...old.chosenGroups, [id]: isExpanded } })),
  };
}
