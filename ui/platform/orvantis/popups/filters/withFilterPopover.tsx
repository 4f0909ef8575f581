/*
 * Wraps a table component so that a click on a field's filter button toggles a popover anchored to
 * that button. The click handler loads the filter's code on demand and then stores the field, the
 * button and the loaded component together in one state value, from which the popover is rendered.
 * Because there is one such value, at most one popover is open at a time.
 */
import { type ComponentType, type FunctionComponent, useRef, useState } from 'react';
import { SimplePopover } from '../../../components/popovers/panel/SimplePopover';
import { openPart } from '../../../components/popups/openPart';
import { getComponentDisplayName } from '../../../core/react/getComponentDisplayName';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { TableApi } from '../../contract/TableApi';
import type { HeaderFilter } from './HeaderFilter';

interface OpenFilter {
  uniqueName: string;
  button: HTMLElement;
  /**
   * The loaded component travels with the state, since HeaderFilter is imported here only as a
   * type and its code arrives through the dynamic import.
   */
  Content: typeof HeaderFilter;
}

interface FilterButtonHandler {
  onFilterButtonClick?: (button: HTMLElement, uniqueName: string) => void;
}

/** Adds popovers to a table: a field's filter opens next to the field's button in the header. */
export function withFilterPopover<Props extends { tableApi: TableApi } & FilterButtonHandler>(
  Component: ComponentType<Props>,
) {
  const WithFilterPopover: FunctionComponent<Omit<Props, keyof FilterButtonHandler>> = (props) => {
    const [opened, setOpened] = useState<OpenFilter>();
    const asked = useRef(0);
    const toggle = useEvent(async (button: HTMLElement, uniqueName: string) => {
      // A second click on the same button closes its popover. That works together with
      // rootToIgnoreOutsideClick below: if the click also counted as an outside click, the popover
      // could close first and this handler would open it again.
      if (opened?.button === button) {
        setOpened(undefined);
        return;
      }
      // Numbers the requests so that only the latest may open. If button A takes 1 and button B
      // takes 2 while the code is still loading, A's callback finds 2 in the ref and does nothing.
      const count = ++asked.current;
      await openPart(import('./HeaderFilter'), ({ HeaderFilter: Content }) => {
        if (count === asked.current) setOpened({ uniqueName, button, Content });
      });
    });
    const all = props as Props;
    return (
      <>
        <Component {...all} onFilterButtonClick={toggle} />
        {opened && (
          <SimplePopover
            key={opened.uniqueName}
            isOpen
            relativeTo={opened.button.firstElementChild}
            rootToIgnoreOutsideClick={opened.button}
            label={opened.button.textContent}
            // Closes only this popover, since the same click may have opened the popover of another button.
            onClose={() => setOpened((now) => (now === opened ? undefined : now))}
          >
            <opened.Content tableApi={all.tableApi} uniqueName={opened.uniqueName} />
          </SimplePopover>
        )}
      </>
    );
  };
  WithFilterPopover.displayName = `withFilterPopover(${getComponentDisplayName(Component)})`;
  return WithFilterPopover;
}
