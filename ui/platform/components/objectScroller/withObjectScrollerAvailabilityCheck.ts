import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

/** Tells a component at each rendering whether there are objects to step through. */
export const withObjectScrollerAvailabilityCheck = () =>
  wrapper(
    'withObjectScrollerAvailabilityCheck',
    ({ objectIdParameter = 'id' }: { objectIdParameter?: string }) => ({
      objectIdParameter,
      isObjectScrollerAvailable: ObjectScrollerService.isAvailable(objectIdParameter),
    }),
  );
