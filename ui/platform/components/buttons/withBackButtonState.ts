import { useEffect, useState } from 'react';
import { BACK_BUTTON_EVENTS, BackButtonService } from '../../core/navigators/BackButtonService';
import { wrapper } from '../../core/react/wrapper';

const { BACK_BUTTON_STATE_CHANGE } = BACK_BUTTON_EVENTS;

/** Disables a component while there is nowhere to go back to. */
export const withBackButtonState = wrapper(
  'withBackButtonState',
  ({ isDisabled = false }: { isDisabled?: boolean }) => {
    const [isEnabled, setIsEnabled] = useState(() => BackButtonService.isBackButtonEnabled);
    useEffect(() => {
      // Reads the state again, since it may have changed between the first render and this effect.
      setIsEnabled(BackButtonService.isBackButtonEnabled);
      BackButtonService.subscribe(BACK_BUTTON_STATE_CHANGE, setIsEnabled);
      return () => {
        BackButtonService.unsubscribe(BACK_BUTTON_STATE_CHANGE, setIsEnabled);
      };
    }, []);
    return { isDisabled: isDisabled || !isEnabled };
  },
);
