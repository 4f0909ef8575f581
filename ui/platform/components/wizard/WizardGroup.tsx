/*
 * Renders one named group of a wizard's steps: a header with a fold button and the share of
 * completed steps, and below it the list while `isExpanded` is set. The caller owns the expanded
 * state, and a toggle is only reported through `onChangeExpanded`. The header receives the share
 * as a number from 0 to 1 and turns it into a whole percentage.
 */
import { classNames } from '../../core/dom/domUtils';
import { formatPercent } from '../../core/numbers/numberFormatUtils';
import { ExpandButton } from '../buttons/ExpandButton';
import { WizardList, type WizardListProps } from './WizardList';

/**
 * `onClick` is left out because the remaining props are spread into `WizardList`, which gets
 * `onStepClick` as its click handler.
 */
interface WizardGroupProps extends Omit<WizardListProps, 'onClick'> {
  name: string;
  canCollapse: boolean;
  isExpanded: boolean;
  onChangeExpanded: (isExpanded: boolean) => void;
  onStepClick: (index: number) => void;
}

export function WizardGroup({
  name,
  canCollapse,
  isExpanded,
  onChangeExpanded,
  onStepClick,
  ...list
}: WizardGroupProps) {
  const completed = list.steps.filter((step) => step.completed).length;
  return (
    <div className="c-wizard__group">
      <WizardGroupHeader
        title={name}
        // A group without steps counts as completed.
        completedPart={list.steps.length ? completed / list.steps.length : 1}
        isExpanded={isExpanded}
        onChangeExpanded={onChangeExpanded}
        isCollapseDisabled={!canCollapse}
      />
      {isExpanded && <WizardList {...list} onClick={onStepClick} />}
    </div>
  );
}

interface WizardGroupHeaderProps {
  title: string;
  /** The share of the group's steps that are completed, from 0 to 1. */
  completedPart: number;
  isExpanded: boolean;
  onChangeExpanded: (isExpanded: boolean) => void;
  isCollapseDisabled: boolean;
}

export function WizardGroupHeader({
  title,
  completedPart,
  isExpanded,
  onChangeExpanded,
  isCollapseDisabled,
}: WizardGroupHeaderProps) {
  // For 2 of 3 steps, 0.667 becomes 67 and the progress gets the extra class; only 100 goes
  // without it.
  const percentage = Math.round(completedPart * 100);
  return (
    <div className="c-wizard__group-name">
      <ExpandButton
        ariaLabel={title}
        isDisabled={isCollapseDisabled}
        isExpanded={isCollapseDisabled || isExpanded}
        onToggle={onChangeExpanded}
      />
      <div className="c-wizard__group-label">{title}</div>
      <div className={classNames('c-wizard__group-progress', percentage !== 100 && 'uncompete')}>
        {formatPercent(percentage)}
      </div>
    </div>
  );
}
