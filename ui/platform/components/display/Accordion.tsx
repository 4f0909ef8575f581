import type { ReactNode, Ref } from 'react';
import { classNames } from '../../core/dom/domUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { ColorModeOffComp, LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { AccordionItem } from './AccordionItem';
import './Accordion.css';

interface AccordionProps {
  /** `Accordion.Item` elements. */
  children?: ReactNode;
  containerRef?: Ref<HTMLUListElement>;
  /** Without a surface of its own. */
  isLight?: boolean;
  isNoSidePadding?: boolean;
}

/** Sections under one another that open and close; their owner keeps which are open. */
export function Accordion({ children, containerRef, isLight, isNoSidePadding }: AccordionProps) {
  const surface = useBackgroundModifiers();
  return (
    <ul
      ref={containerRef}
      data-test="accordion"
      className={classNames(
        useVisualRefreshModifier(),
        'c-accordion',
        isLight && ['m-light', ...surface],
        isNoSidePadding && 'm-no-side-padding',
      )}
    >
      {isLight ? children : <OwnSurface>{children}</OwnSurface>}
    </ul>
  );
}
Accordion.Item = AccordionItem;

/** White, whatever the accordion stands on. */
const OwnSurface = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <ColorModeOffComp>{children}</ColorModeOffComp>
  </LightBackgroundThemingComp>
);
