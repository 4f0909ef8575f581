/*
 * Shows the carousel as a pager through pay periods, and a row of tabs. In both, the example holds
 * the selection and passes it back down.
 */
import { useState } from 'react';
import { ButtonsTabs } from './ButtonsTabs';
import { Carousel } from './Carousel';

const PERIODS = ['June 16 to 30', 'July 1 to 15', 'July 16 to 31'];

export const PayPeriods = () => {
  // Starts at 'July 1 to 15' with both buttons enabled. They are disabled at 0 and 2, so the index
  // stays within the list. As the index is also the key, each step mounts a new carousel, which
  // starts the title's fade-in again.
  const [index, setIndex] = useState(1);
  return (
    <div style={{ maxWidth: 280 }}>
      <Carousel
        key={index}
        title={PERIODS[index]}
        isAnimate
        isPrevDisabled={index === 0}
        isNextDisabled={index === PERIODS.length - 1}
        onPrev={() => setIndex(index - 1)}
        onNext={() => setIndex(index + 1)}
      />
    </div>
  );
};

export const Tabs = () => {
  const [tab, setTab] = useState('week');
  return (
    <ButtonsTabs selectedTab={tab} onTabChange={setTab}>
      <ButtonsTabs.Tab id="day">Day</ButtonsTabs.Tab>
      <ButtonsTabs.Tab id="week">Week</ButtonsTabs.Tab>
      <ButtonsTabs.Tab id="month">Month</ButtonsTabs.Tab>
    </ButtonsTabs>
  );
};
