import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

interface ScrollerOptions {
  /** The route parameter with the id of the record that the page shows, such as an employee. */
  objectIdParameter?: string;
  /** Whether the route provides the records to step through. Otherwise, the parent component's props do. */
  isNavigationEnabled?: boolean;
}

export interface ScrollerProps {
  /** The position of the page's record, such as an employee, in the list to step through, from 1. */
  currentObjectNumber?: number;
  objectsAmount?: number;
  hasNextObject?: boolean;
  hasPreviousObject?: boolean;
  onNextObject?: () => void;
  onPreviousObject?: () => void;
}

/** Lets a component step through the records, such as employees, with which the page was opened. */
export const withObjectScroller = () =>
  wrapper<Partial<ScrollerProps>, ScrollerOptions & ScrollerProps>(
    'withObjectScroller',
    useScroller,
  );

function useScroller({ objectIdParameter = 'id', isNavigationEnabled = true }: ScrollerOptions) {
  // Read once, so that the old page still shows its own position while the next object is opened.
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
