import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from 'react';

/**
 * The children that draw something, also those in fragments; "0" and empty texts are what conditions
 * leave behind. Each has a key of its own, or equal ones in two fragments would share their state.
 */
export const listChildren = (children: ReactNode): ReactNode[] =>
  Children.toArray(children).flatMap((child) => {
    if (!isValidElement<{ children?: ReactNode }>(child) || child.type !== Fragment) {
      return child || [];
    }
    return listChildren(child.props.children).map((inner) =>
      isValidElement(inner) ? cloneElement(inner, { key: `${child.key}${inner.key}` }) : inner,
    );
  });

/** The key of a child, which the entry around it takes over. */
export const getKey = (child: ReactNode, position: number) =>
  (typeof child === 'object' && child && 'key' in child && child.key) || position;
