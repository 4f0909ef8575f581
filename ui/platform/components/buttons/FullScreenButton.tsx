import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { FullscreenService } from '../../core/dom/FullscreenService';
import type { ModifiersValue } from '../../core/react/classNames';
import { useIsFullScreen } from '../../core/react/hooks/useIsFullScreen';
import { IconButton } from './IconButton';
import './texts';

/** Gives the client the whole screen; it isn't there where the browser can't do that. */
export function FullScreenButton({ classNames }: { classNames?: ModifiersValue }) {
  const [isAvailable] = useState(() => FullscreenService.isEnabled());
  const isApplied = useIsFullScreen();
  if (!isAvailable) return null;
  return (
    <IconButton
      iconName={isApplied ? 'icon-minimize' : 'icon-full-screen'}
      ariaLabel={localize('core.toggleFullScreen')}
      modifiers={classNames}
      // A refusal arrives as an event.
      onClick={() => FullscreenService.toggle().catch(() => undefined)}
    />
  );
}
