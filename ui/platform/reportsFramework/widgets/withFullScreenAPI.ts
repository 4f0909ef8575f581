import { useState } from 'react';
import { FullscreenService } from '../../core/dom/FullscreenService';
import { useIsFullScreen } from '../../core/react/hooks/useIsFullScreen';
import { wrapper } from '../../core/react/wrapper';

/** Lets a report take the whole screen. */
export const withFullScreenAPI = wrapper('withFullScreenAPI', () => {
  const [isFullScreenEnabled] = useState(() => FullscreenService.isEnabled());
  return { isFullScreenApplied: useIsFullScreen(), isFullScreenEnabled, onToggleFullScreen };
});

// Ignores the rejection if the browser refuses full screen, since an event reports this, too.
const onToggleFullScreen = () => FullscreenService.toggle().catch(() => undefined);
