import { useEffect, useState } from 'react';
import {
  BACK_BUTTON_VISIBILITY_STATE,
  BackButtonVisibility,
} from '../../core/navigation/BackButtonVisibility';
import { wrapper } from '../../core/react/wrapper';

/** Tells a component whether something else on the page leads back. */
export const withBackButtonGloballyHiddenState = () =>
  wrapper('withBackButtonGloballyHiddenState', () => {
    const [isShown, setIsShown] = useState(BackButtonVisibility.isBackButtonShown);
    useEffect(() => {
      // It may have changed since the first drawing.
      setIsShown(BackButtonVisibility.isBackButtonShown);
      BackButtonVisibility.subscribe(BACK_BUTTON_VISIBILITY_STATE, setIsShown);
      return () => BackButtonVisibility.unsubscribe(BACK_BUTTON_VISIBILITY_STATE, setIsShown);
    }, []);
    return { isBackButtonGloballyHidden: !isShown };
  });
