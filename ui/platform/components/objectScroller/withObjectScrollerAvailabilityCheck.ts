import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

/** Tells a component whether there are objects to step through, anew at each drawing. */
export const withObjectScrollerAvailabilityCheck = () =>
  wrapper(
    'withObjectScrollerAvailabilityCheck',
    ({ objectIdParameter = 'id' }: { objectIdParameter?: string }) => ({
      objectIdParameter,
      isObjectScrollerAvailable: ObjectScrollerService.isAvailable(objectIdParameter),
    }),
  );
