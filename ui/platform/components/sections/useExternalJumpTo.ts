import { type FunctionComponent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createBoundComponentsManager } from '../../core/react/boundComponents/createBoundComponentsManager';
import { StateObserver } from '../../core/react/boundComponents/StateObserver';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { JumpToSection, type JumpToSectionProps } from './JumpToSection';
import { BOUND_COMPONENTS_TYPE, type BoundComponentsType } from './sectionConstants';

export interface ExternalJumpToProps {
  /** Which parts, such as the menu that jumps to a section, the page renders elsewhere. */
  boundComponents?: readonly BoundComponentsType[];
  /**
   * Called with the menu of sections as a component, which the page renders where it wants. Called with
   * `undefined` when fewer than two sections are left, and with a null component when the sections unmount.
   */
  onExposeBoundComponents?: (
    pieces?: Partial<Record<BoundComponentsType, FunctionComponent<object> | null>>,
  ) => void;
}

const BINDINGS = [
  'sections',
  'onMenuItemClick',
  'isShowExpandAllSections',
  'onToggleExpandSectionAll',
  'onSetJumpToContainerRef',
] as const satisfies readonly (keyof JumpToSectionProps)[];

/** Passes the menu of sections to the page, which renders it elsewhere, and keeps the menu up to date. */
export function useExternalJumpTo(
  menu: Pick<JumpToSectionProps, (typeof BINDINGS)[number]>,
  { boundComponents, onExposeBoundComponents }: ExternalJumpToProps,
) {
  const getMenu = useEvent(() => menu);
  const expose = useEvent((...pieces: Parameters<typeof onExposeBoundComponents & object>) =>
    onExposeBoundComponents?.(...pieces),
  );
  const [{ observer, manager }] = useState(() => {
    const mainStateObserver: StateObserver = new StateObserver({
      onNotifyRequested: () => mainStateObserver.notify({ newState: getMenu() }),
    });
    return {
      observer: mainStateObserver,
      manager: createBoundComponentsManager({
        allTypes: [BOUND_COMPONENTS_TYPE.JUMP_TO],
        selectedTypes: boundComponents,
        mainStateObserver,
        typesInitializers: {
          JUMP_TO: {
            component: JumpToSection,
            bindings: BINDINGS.map((name) => ({ path: name, propName: name })),
            bindingsStatic: [{ propName: 'isTitleVisible', propValue: false }],
          },
        },
        onExposeComponents: expose,
        visibilityCondition: () => (getMenu().sections?.length ?? 0) > 1,
      }),
    };
  });

  const previous = useRef<typeof menu>(undefined);
  useLayoutEffect(() => {
    observer.notify({ prevState: previous.current, newState: menu });
    previous.current = menu;
    manager.adjustVisibility();
  });
  useEffect(
    () => () => {
      observer.destroy();
      manager.destroy();
    },
    [observer, manager],
  );
}
