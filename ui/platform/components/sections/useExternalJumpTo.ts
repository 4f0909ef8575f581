import { type FunctionComponent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createBoundComponentsManager } from '../../core/react/boundComponents/createBoundComponentsManager';
import { StateObserver } from '../../core/react/boundComponents/StateObserver';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { JumpToSection, type JumpToSectionProps } from './JumpToSection';
import { BOUND_COMPONENTS_TYPE, type BoundComponentsType } from './sectionConstants';

export interface ExternalJumpToProps {
  /** The pieces that the owner wants to place itself. */
  boundComponents?: readonly BoundComponentsType[];
  /** Gets them; nothing while there is no use for them, and an empty entry at the end. */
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

/** Hands the layout's menu to the owner, who draws it elsewhere; it goes on following the layout. */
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
