import { useEffect, useState } from 'react';
import { FULL_SCREEN_EVENTS, FullscreenService } from '../../core/dom/FullscreenService';
import { useEvent } from '../../core/react/hooks/commonHooks';

/** The parts of the pivot explorer that can fill the screen. */
export const EXPLORER_FULL_SCREEN_TARGETS = {
  PAGE: 'PAGE',
  TABLE: 'TABLE',
  CHARTS: 'CHARTS',
} as const;

type Target = keyof typeof EXPLORER_FULL_SCREEN_TARGETS;

/** Shows the pivot explorer's page, table or charts in full screen, and switches between them. */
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
    // Failures are ignored: without the browser's full screen, the chosen part still fills the page.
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
