/*
 * Shows the stepper with steps in each state, once as a sequence and once in a narrow box.
 */
import { StepperCarousel } from './StepperCarousel';

const STEPS = [
  { id: 1, name: 'Personal data', isCompleted: true },
  { id: 2, name: 'Bank account', isCompleted: true, isRequired: true },
  { id: 3, name: 'Documents', isRequired: true },
  { id: 4, name: 'Equipment', isSelectable: false },
  { id: 5, name: 'Training', isDisabled: true },
  { id: 6, name: 'First day', isDisabled: true, icon: 'icon-calendar' },
];

/**
 * The first two steps are completed, so they are the ones that get the class `m-step-sequence`.
 */
export const Onboarding = () => <StepperCarousel steps={STEPS} isInSequence />;

export const WithLittleRoom = () => (
  <div style={{ width: 360, maxWidth: '100%' }}>
    <StepperCarousel steps={STEPS} />
  </div>
);
