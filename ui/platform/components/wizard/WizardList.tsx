import { localize } from '@tovu/i18n';
import type { KeyboardEvent, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { joinLabel } from '../../core/text/punctuation';
import { isStepReachable, type PlainWizardStep } from './wizardStepRules';
import './texts';

export interface WizardModifications {
  /** Whether a line connects the wizard's steps in their list. */
  hasStepConnection: boolean;
}

export interface WizardListProps {
  steps: readonly PlainWizardStep[];
  activeIndex: number;
  /** Called when the user clicks a step of the wizard, also if the step can't be opened. */
  onClick: (index: number) => void;
  onNavKeyDown: (event: KeyboardEvent) => void;
  activeStepRef?: Ref<HTMLLIElement>;
  modifications: WizardModifications;
}

export const WizardList = ({
  steps,
  activeIndex,
  onClick,
  onNavKeyDown,
  activeStepRef,
  modifications,
}: WizardListProps) => (
  <ul
    // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the list contains tabs.
    role="tablist"
    className={classNames('c-wizard-list', modifications.hasStepConnection && 'm-linear')}
  >
    {steps.map((step) => (
      <WizardStep
        key={step.id}
        step={step}
        onClick={() => onClick(step.index)}
        onKeyDown={onNavKeyDown}
        isSelected={step.index === activeIndex}
        isDisabled={!isStepReachable(step)}
        itemRef={step.index === activeIndex ? activeStepRef : undefined}
      />
    ))}
  </ul>
);

interface WizardStepProps {
  step: PlainWizardStep;
  onClick: () => void;
  onKeyDown: (event: KeyboardEvent) => void;
  isSelected: boolean;
  isDisabled: boolean;
  itemRef?: Ref<HTMLLIElement>;
  className?: string;
}

/** Arrow keys lead from step to step, so only the active step is in the tab order. */
export const WizardStep = ({
  step,
  onClick,
  onKeyDown,
  isSelected,
  isDisabled,
  itemRef,
  className,
}: WizardStepProps) => (
  <li
    ref={itemRef}
    // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: each entry of the list is a tab.
    role="tab"
    id={`tab${step.id}`}
    aria-controls={String(step.id)}
    aria-selected={isSelected}
    aria-disabled={isDisabled}
    aria-label={step.completed ? joinLabel(step.name, localize('core.completed')) : step.name}
    data-i={step.index}
    tabIndex={isSelected ? 0 : -1}
    className={classNames(
      'c-wizard-list__step',
      isSelected && 'm-active',
      step.completed && 'm-completed',
      isDisabled && 'm-disabled',
      className,
      step.class?.split(/\s+/).map((name) => (name === 'error' ? 'm-error' : name)),
    )}
    onClick={onClick}
    onKeyDown={onKeyDown}
  >
    <span className="c-wizard-list__step-name">{step.name}</span>
    <i className="c-wizard-list__icons" />
  </li>
);
