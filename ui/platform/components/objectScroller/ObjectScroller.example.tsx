/*
 * Shows the carousel in both sizes, starting at 2 of 3 so that both buttons work; the number is
 * local state, and at 1 or 3 the button leading further is disabled.
 */
import { useState } from 'react';
import { ObjectScrollerCarousel } from './ObjectScrollerCarousel';

const COUNT = 3;

const Steps = ({ isCompact = false }) => {
  const [number, setNumber] = useState(2);
  return (
    <ObjectScrollerCarousel
      isNavigationEnabled={false}
      isCompact={isCompact}
      currentObjectNumber={number}
      objectsAmount={COUNT}
      hasPreviousObject={number > 1}
      hasNextObject={number < COUNT}
      onPreviousObject={() => setNumber(number - 1)}
      onNextObject={() => setNumber(number + 1)}
    />
  );
};

export const SelectedPeople = () => <Steps />;

export const Compact = () => <Steps isCompact />;
