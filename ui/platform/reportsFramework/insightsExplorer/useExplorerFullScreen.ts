import { useEffect, useState } from 'react';
import { FULL_SCREEN_EVENTS, FullscreenService } from '../../core/dom/FullscreenService';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** What of the explorer can take the whole screen. */
export const EXPLORER_FULL_SCREEN_TARGETS = {
  PAGE: 'PAGE',
  TABLE: 'TABLE',
  CHARTS: 'CHARTS',
} as const;

type Target = keyof typeof EXPLORER_FULL_SCREEN_TARGETS;

/** From the page on the whole screen, table and charts take it over; whoever leaves these leaves it. */
export function useExplorerFullScreen() {
  const [target, setTarget] = useState<Target>();

  useEffect(() => {
    const end = () => setTarget(undefined);
    FullscreenService.subscribe(FULL_SCREEN_EVENTS.CLOSE, end);
    return () => void FullscreenService.unsubscribe(FULL_SCREEN_EVENTS.CLOSE, end);
  }, []);

  const onToggleInsightsExplorerFullScreen = useEvent((next: Target) => {
    const isLeft = next === target;
    setTarget(isLeft ? undefined : next);
    // A refusal leaves the target alone on the page, which is as good as it gets.
    if (isLeft) FullscreenService.close()?.catch(() => undefined);
    else if (!target) FullscreenService.open()?.catch(() => undefined);
  });
  return {
    isPageFullScreen: target === 'PAGE',
    isTableFullScreen: target === 'TABLE',
    isChartsFullScreen: target === 'CHARTS',
    onToggleInsightsExplorerFullScreen,
  };
}
