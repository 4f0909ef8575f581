import { Children, type ReactNode } from 'react';

/** The children that draw something; "0" and empty texts are what conditions leave behind. */
export const listChildren = (children: ReactNode) => Children.toArray(children).filter(Boolean);

/** The key of a child, which the entry around it takes over. */
export const getKey = (child: ReactNode, position: number) =>
  (typeof child === 'object' && child && 'key' in child && child.key) || position;
