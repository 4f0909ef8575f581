import { wrapper } from '../../core/react/wrapper';
import { ObjectScrollerService } from './ObjectScrollerService';

/** Tells a component whether the page was opened with several records, such as employees. */
export const withObjectScrollerAvailabilityCheck = () =>
  wrapper(
    'withObjectScrollerAvailabilityCheck',
    ({ objectIdParameter = 'id' }: { objectIdParameter?: string }) => ({
      objectIdParameter,
      isObjectScrollerAvailable: ObjectScrollerService.isAvailable(objectIdParameter),
    }),
  );
