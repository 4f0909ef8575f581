import { useEffect, useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { TooltipPopover, TooltipPopoverProps } from './TooltipPopover';

let Panel: typeof TooltipPopover | undefined;

async function loadPanel() {
  Panel = (await loadPart(import('./TooltipPopover'))).TooltipPopover;
}

/** The panel of a tooltip, loaded with the first one that opens: the first screens hardly need it. */
export function LazyTooltipPopover(props: TooltipPopoverProps) {
  const [isLoaded, setLoaded] = useState(Panel !== undefined);
  const close = useEvent(props.onClose);
  useEffect(() => {
    if (isLoaded) return;
    loadPanel().then(
      () => setLoaded(true),
      (error) => {
        console.error(error);
        close();
      },
    );
  }, [isLoaded, close]);
  return Panel && <Panel {...props} />;
}
