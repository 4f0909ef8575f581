/*
 * Lets a component take its ref under another prop name: the outer component removes `ref` from
 * the props and hands it on as `name`.
 */
import { createElement, type FunctionComponent, type Ref } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type PropsOf } from '../../core/react/wrapper';

type Named = Parameters<typeof getComponentDisplayName>[0];

const getForwardRefDisplayName = (component: Named) =>
  `withForwardRef(${getComponentDisplayName(component)})`;

/** Passes a component's ref on as the named prop. */
export function withForwardRef<Name extends string>(name: Name) {
  return <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    // With the name `innerRef`, `ref={r}` arrives as `innerRef={r}` and overrides a prop of that
    // name. Without a ref, such a prop passes through unchanged.
    const Outer = ({ ref, ...props }: { ref?: Ref<unknown> }) =>
      createElement(Inner, ref ? { ...props, [name]: ref } : props);
    Outer.displayName = getForwardRefDisplayName(Inner);
    return copyStatics(component, Outer) as unknown as FunctionComponent<
      PropsOf<C> & { ref?: Name extends keyof PropsOf<C> ? PropsOf<C>[Name] : never }
    > &
      Omit<C, keyof FunctionComponent>;
  };
}
