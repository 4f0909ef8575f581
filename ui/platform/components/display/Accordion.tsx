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
  /** Whether the accordion has no background of its own. */
  isLight?: boolean;
  isNoSidePadding?: boolean;
}

/** A list of sections, which are expanded as long as their prop `isExpanded` is set. */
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

/** Keeps the accordion white on any background. */
const OwnSurface = ({ children }: { children: ReactNode }) => (
  <LightBackgroundThemingComp>
    <ColorModeOffComp>{children}</ColorModeOffComp>
  </LightBackgroundThemingComp>
);
