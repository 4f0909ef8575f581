/*
 * Shows ProgressBar with a percentage, with steps and in its small and coloured forms. Just the
 * example with steps has state, so it also shows how the bar reacts to a change.
 */
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { ProgressBar } from './ProgressBar';

const narrow = { display: 'grid', gap: 24, maxWidth: 420 } as const;

export const HoursOfTheWeek = () => (
  <div style={narrow}>
    <ProgressBar progress={70} status="This week" description="26:45 of 38:30 hours" />
  </div>
);

export const Steps = () => {
  // Starting at 2 of 5 the bar is filled to 40%, and each click adds 20%. The button is disabled
  // at 5, which keeps the step within the total.
  const [step, setStep] = useState(2);
  return (
    <div style={narrow}>
      <ProgressBar
        progress={{ step, totalSteps: 5 }}
        status="Onboarding of Ioana Pătrașcu"
        icon="icon-team"
        description="Next: sign the travel policy"
      />
      <div>
        <StyledButton
          label="Finish a step"
          disabled={step === 5}
          onClick={() => setStep(step + 1)}
        />
      </div>
    </div>
  );
};

export const Small = () => (
  <div style={narrow}>
    <ProgressBar progress={45} modifications={{ size: 'SMALL' }} />
    <ProgressBar progress={100} progressClass="completed" modifications={{ size: 'SMALL' }} />
    <ProgressBar
      progress={60}
      modifications={{ bar: { colorCode: '#8a5300', width: 'FULL_WIDTH' } }}
    />
  </div>
);
