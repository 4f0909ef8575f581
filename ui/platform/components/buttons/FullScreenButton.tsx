import { localize } from '@tovu/i18n';
import { useEffect, useState } from 'react';
import { FULL_SCREEN_EVENTS, FullscreenService } from '../../core/dom/FullscreenService';
import type { ModifiersValue } from '../../core/react/classNames';
import { IconButton } from './IconButton';
import './texts';

const { OPEN, CLOSE, ERROR } = FULL_SCREEN_EVENTS;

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

function useIsFullScreen() {
  const [isApplied, setIsApplied] = useState(() => FullscreenService.isApplied());
  useEffect(() => {
    const open = () => setIsApplied(true);
    const close = () => setIsApplied(false);
    FullscreenService.subscribe(OPEN, open).subscribe(CLOSE, close).subscribe(ERROR, close);
    return () => {
      FullscreenService.unsubscribe(OPEN, open).unsubscribe(CLOSE, close).unsubscribe(ERROR, close);
    };
  }, []);
  return isApplied;
}
