import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from 'react';

/**
 * The children that render something, also those in fragments. Leaves out the 0 or "" that expressions such
 * as `count && <Row />` can produce. Each child has a unique key, since equal keys in two fragments would mix
 * up their states.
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

/** A child's key, or else its index, as the key for the element around it. */
export const getKey = (child: ReactNode, position: number) =>
  (typeof child === 'object' && child && 'key' in child && child.key) || position;
