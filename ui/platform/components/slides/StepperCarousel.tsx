/*
 * Renders steps as a row of buttons between two scroll arrows. `useStrip` measures the row after
 * each rendering, scroll and resize, and its result decides whether the arrows are shown and which
 * of them is enabled. A click on an arrow sets a scroll target, and the scrolling that follows
 * leads to new measurements. A click on a step goes to the parent, which owns the state of the
 * steps.
 */
import { localize } from '@tovu/i18n';
import { type MouseEvent, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { Device } from '../../core/shell/Device';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { AutoSizer } from '../display/AutoSizer';
import { Icon } from '../icons/Icon';
import { useStrip } from './useStrip';
import './StepperCarousel.css';
import './texts';

interface Step {
  /**
   * Must be unique among the steps, as it is both the React key and part of the button's DOM id: 1
   * becomes `step_1`.
   */
  id: string | number;
  name: string;
  /** The class of the step's icon. */
  icon?: string;
  isDisabled?: boolean;
  isRequired?: boolean;
  isCompleted?: boolean;
  /** By default, each step that isn't disabled can be selected. */
  isSelectable?: boolean;
}

interface StepperCarouselProps {
  steps: readonly Step[];
  /**
   * Receives just the click event, not the step.
   */
  onStepClick?: (event: MouseEvent) => void;
  /** Whether the steps have an order, which a line between completed steps shows. */
  isInSequence?: boolean;
}

/** How far a click on an arrow scrolls the row of steps, as a part of the row's whole width. */
const SHIFT = 0.2;

/** The steps of a longer task in a row, which scrolls horizontally if it doesn't fit. */
export function StepperCarousel({
  steps,
  onStepClick,
  isInSequence = false,
}: StepperCarouselProps) {
  const list = useRef<HTMLUListElement>(null);
  // In a row 1000px wide with 300px visible, clicks to the right aim at 200, 400, 600 and then
  // 700, where the target is capped. `follow` must run on both scroll and resize, since either can
  // change which arrows are needed.
  const { hasPrevious, hasNext, follow, shift, handleScrollEnd } = useStrip(list, SHIFT);
  return (
    <div
      className={classNames('c-stepper-carousel', useBackgroundModifiers(), {
        'm-hide-arrow': Device.mobile || !(hasPrevious || hasNext),
        'm-overflow-control': Device.mobile,
      })}
    >
      <IconButton
        iconName="icon-back-link-arrow"
        ariaLabel={localize('core.leftScroll')}
        isDisabled={!hasPrevious}
        onClick={shift(-1)}
      />
      <div>
        <AutoSizer isHeightDisabled DEPRECATED_isMakeParentRelative onResize={follow} />
        <ul
          ref={list}
          className="c-stepper-carousel__list no-swipe"
          onScroll={follow}
          onScrollEnd={handleScrollEnd}
        >
          {steps.map((step) => (
            <li
              key={step.id}
              className={classNames(isInSequence && step.isCompleted && 'm-step-sequence')}
            >
              <StepButton {...step} onClick={onStepClick} />
            </li>
          ))}
        </ul>
      </div>
      <IconButton
        iconName="icon-link-arrow"
        ariaLabel={localize('core.rightScroll')}
        isDisabled={!hasNext}
        onClick={shift(1)}
      />
    </div>
  );
}
StepperCarousel.displayName = 'StepperCarousel';

/**
 * The default of `isSelectable` reads `isDisabled`, so `isDisabled` has to come before it in the
 * parameter list. With neither given, the step can be selected.
 */
function StepButton({
  id,
  name,
  icon,
  isDisabled = false,
  isRequired,
  isCompleted,
  isSelectable = !isDisabled,
  onClick,
}: Step & { onClick?: (event: MouseEvent) => void }) {
  return (
    <>
      <Button
        noPresetStyles
        attrs={{ id: `step_${id}`, 'aria-disabled': isDisabled || !isSelectable }}
        ariaLabel={name}
        disabled={isDisabled}
        buttonClasses={classNames('c-stepper-carousel__list-button', {
          'm-button-completed': isCompleted,
          'm-not-selectable': !isDisabled && !isSelectable,
        })}
        onClick={(event) => {
          // A step that isn't selectable but also isn't disabled gets `aria-disabled` without
          // `disabled`, so its clicks still arrive here and have to be dropped.
          if (isSelectable) onClick?.(event);
        }}
      />
      <span
        className={classNames('c-stepper-carousel__list-button-name', {
          'm-required': isRequired,
          'm-completed': isCompleted,
          'm-disabled': isDisabled,
        })}
      >
        {name}
      </span>
      {icon && <Icon icon={icon} />}
    </>
  );
}
