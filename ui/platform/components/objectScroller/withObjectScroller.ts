import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

interface ScrollerOptions {
  /** The route parameter that holds the id of the object. */
  objectIdParameter?: string;
  /** When false, the owner says where it is and steps by itself. */
  isNavigationEnabled?: boolean;
}

export interface ScrollerProps {
  /** From 1. */
  currentObjectNumber?: number;
  objectsAmount?: number;
  hasNextObject?: boolean;
  hasPreviousObject?: boolean;
  onNextObject?: () => void;
  onPreviousObject?: () => void;
}

/** Lets a component step through the objects with which the page was opened. */
export const withObjectScroller = () =>
  wrapper<Partial<ScrollerProps>, ScrollerOptions & ScrollerProps>(
    'withObjectScroller',
    useScroller,
  );

function useScroller({ objectIdParameter = 'id', isNavigationEnabled = true }: ScrollerOptions) {
  // A step brings a new page, so this one keeps the place that it had.
  const [scroller] = useState(() => isNavigationEnabled && getScroller(objectIdParameter));
  return isNavigationEnabled && scroller ? scroller : {};
}

function getScroller(objectIdParameter: string): ScrollerProps {
  const log = (error: unknown) => console.error('The next object could not be opened.', error);
  return {
    objectsAmount: ObjectScrollerService.getObjectsAmount(),
    currentObjectNumber: ObjectScrollerService.getCurrentObjectNumber(objectIdParameter),
    hasNextObject: ObjectScrollerService.hasNextObject(objectIdParameter),
    hasPreviousObject: ObjectScrollerService.hasPreviousObject(objectIdParameter),
    onNextObject: () => {
      ObjectScrollerService.navigateToNextObject(objectIdParameter).catch(log);
    },
    onPreviousObject: () => {
      ObjectScrollerService.navigateToPreviousObject(objectIdParameter).catch(log);
    },
  };
}
