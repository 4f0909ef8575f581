import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

interface ScrollerOptions {
  /** The route parameter that holds the id of the object that the page shows. */
  objectIdParameter?: string;
  /** If false, the parent component sets the object's position and the callbacks that load other objects. */
  isNavigationEnabled?: boolean;
}

export interface ScrollerProps {
  /** The position of the page's object in the list of objects, from 1. */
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
