import { useEffect, useState } from 'react';
import {
  BACK_BUTTON_VISIBILITY_STATE,
  BackButtonVisibility,
} from '../../core/navigation/BackButtonVisibility';
import { wrapper } from '../../core/react/wrapper';

/** Tells a component whether its back button is hidden because another part of the page has one. */
export const withBackButtonGloballyHiddenState = () =>
  wrapper('withBackButtonGloballyHiddenState', () => {
    const [isShown, setIsShown] = useState(BackButtonVisibility.isBackButtonShown);
    useEffect(() => {
      // Reads the visibility again, since it may have changed between the first render and this effect.
      setIsShown(BackButtonVisibility.isBackButtonShown);
      BackButtonVisibility.subscribe(BACK_BUTTON_VISIBILITY_STATE, setIsShown);
      return () => BackButtonVisibility.unsubscribe(BACK_BUTTON_VISIBILITY_STATE, setIsShown);
    }, []);
    return { isBackButtonGloballyHidden: !isShown };
  });
