import { type MouseEvent, type ReactNode, useState } from 'react';
import { ActionsList } from '../../../components/popovers/menus/ActionsList';
import { SimplePopover } from '../../../components/popovers/panel/SimplePopover';
import { useEvent } from '../../../core/react/hooks/commonHooks';

interface OpenMenu {
  button: HTMLElement;
  label: string;
  actions: ReactNode;
}

/** A single menu for the buttons of all rows, as rendering hundreds of menus would take too long. */
export function useSharedMenu() {
  const [open, setOpen] = useState<OpenMenu>();
  const openMenu = useEvent(({ currentTarget }: MouseEvent, label: string, actions: ReactNode) => {
    const button = currentTarget as HTMLElement;
    setOpen((old) => (old?.button === button ? undefined : { button, label, actions }));
  });
  const menu = (
    <SimplePopover
      isOpen={open !== undefined}
      relativeTo={open?.button}
      label={open?.label}
      isScrollLargeContent
      onClose={() => setOpen(undefined)}
    >
      <ActionsList ariaLabel={open?.label}>{open?.actions}</ActionsList>
    </SimplePopover>
  );
  return { openMenu, menu };
}
