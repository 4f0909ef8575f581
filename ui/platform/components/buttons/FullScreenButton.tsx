import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FullscreenService } from '../../core/dom/FullscreenService';
import type { ModifiersValue } from '../../core/react/classNames';
import { useIsFullScreen } from '../../core/react/hooks/useIsFullScreen';
import { IconButton } from './IconButton';
import './texts';

/** Switches the client to full screen and back. Not rendered if the browser doesn't support that. */
export function FullScreenButton({ classNames }: { classNames?: ModifiersValue }) {
  const [isAvailable] = useState(() => FullscreenService.isEnabled());
  const isApplied = useIsFullScreen();
  if (!isAvailable) return null;
  return (
    <IconButton
      iconName={isApplied ? 'icon-minimize' : 'icon-full-screen'}
      ariaLabel={localize('core.toggleFullScreen')}
      modifiers={classNames}
      // Ignores a refusal here, since `FullscreenService` handles it through the browser's own event.
      onClick={() => FullscreenService.toggle().catch(() => undefined)}
    />
  );
}
