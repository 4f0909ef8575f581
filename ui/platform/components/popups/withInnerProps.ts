import { cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { CompactOn, DefaultOn, Density, DesktopCompactOn } from '../density/Density';

const DENSITY_WRAPPERS = new Set<unknown>([CompactOn, DefaultOn, Density, DesktopCompactOn]);

/** Adds props to an element, or to the element inside wrappers such as `CompactOn`. */
export function withInnerProps(element: ReactElement, props: object): ReactElement {
  const { type, props: own } = element as ReactElement<{ children?: ReactNode }>;
  if (DENSITY_WRAPPERS.has(type) && isValidElement(own.children)) {
    return cloneElement(element, undefined, withInnerProps(own.children, props));
  }
  // Adds the props only to components: HTML elements and fragments have no use for them.
  const isComponent = typeof type === 'function' || typeof type === 'object';
  return isComponent ? cloneElement(element, props) : element;
}
