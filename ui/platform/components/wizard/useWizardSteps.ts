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

/** What an owner can do with the wizard. Each asks `onNavigate` first, and ends when that has answered. */
export interface WizardMethods {
  navigate(index: number): Promise<void>;
  navigateToStepById(id: WizardStepId): Promise<void>;
  nextStep(event?: SyntheticEvent): Promise<void>;
  prevStep(event?: SyntheticEvent): Promise<void>;
}

export interface WizardNavigationApi extends Omit<WizardMethods, 'navigate'> {
  /** Whether the step that is asked for has others to open before and after it. */
  canNavigateBackward: boolean;
  canNavigateForward: boolean;
}

export interface WizardStepsProps {
  /** Steps and groups: at least one step. */
  steps: readonly WizardStepEntry[];
  /** Asked before every change of the step, and about the shown one when the steps have changed. */
  onNavigate: (step: PlainWizardStep, api: WizardNavigationApi) => Promise<unknown>;
  /** A change of it moves the wizard. */
  selectedStepId?: WizardStepId;
  /** Where to begin when `selectedStepId` names no step that may be opened. */
  initialIndex?: number;
}

interface State {
  activeIndex: number;
  /** Whether the list is open that a narrow wizard hides behind the shown step's name. */
  isListOpen: boolean;
  /** Groups that were folded or opened by hand. */
  chosenGroups: Readonly<Record<WizardStepId, boolean>>;
}

/** Which step is shown. Of several changes under way, the one that is answered last wins. */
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
  // The last steps may have gone.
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
