import {
  type Component,
  createElement,
  type FunctionComponent,
  type ReactNode,
  type Ref,
} from 'react';
import { getComponentDisplayName } from './getComponentDisplayName';

type AnyFunctionComponent = (props: never) => ReturnType<FunctionComponent>;
type AnyClassComponent = new (props: never) => Component;
/** Includes the results of `memo` and `lazy`: functions by their types, but objects when the code runs. */
export type AnyComponent = AnyFunctionComponent | AnyClassComponent;

/** The props that a component accepts, including `ref` for class components. */
export type PropsOf<C extends AnyComponent> = C extends new (
  props: infer Props,
) => infer Instance
  ? Props & { ref?: Ref<Instance> }
  : C extends (props: infer Props) => unknown
    ? Props
    : never;

type Without<Props, Names> = { [Name in keyof Props as Exclude<Name, Names>]: Props[Name] };
type Statics<C> = Omit<C, keyof FunctionComponent | 'prototype' | 'contextType'>;

/** A component without the props that its wrapper supplies, and with those that the wrapper takes itself. */
export type Wrapped<C extends AnyComponent, Supplied, Taken = unknown> = FunctionComponent<
  Without<PropsOf<C>, keyof Supplied> & Taken
> &
  Statics<C>;

/**
 * Makes a higher-order component from a hook. The hook gets the component's props, and what it returns
 * overrides them. Refs and static members reach the component as if it weren't wrapped.
 */
export function wrapper<Supplied extends object, Taken extends object = object>(
  name: string,
  useProps: (props: Taken) => Supplied,
) {
  return <C extends AnyComponent>(component: C): Wrapped<C, Supplied, Taken> => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer: FunctionComponent<Taken> = (props) =>
      createElement(Inner, { ...props, ...useProps(props) });
    Outer.displayName = `${name}(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as Wrapped<C, Supplied, Taken>;
  };
}

/** Makes a higher-order component from one that surrounds its children, such as with a context. */
export function surrounder(name: string, Surroundings: FunctionComponent<{ children: ReactNode }>) {
  return <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer: FunctionComponent<object> = (props) =>
      createElement(Surroundings, null, createElement(Inner, props));
    Outer.displayName = `${name}(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as FunctionComponent<PropsOf<C>> & Statics<C>;
  };
}

/** Static properties that belong to one component only. They aren't copied to its wrapper. */
const OWN = new Set<PropertyKey>([
  'length',
  'name',
  'prototype',
  'caller',
  'callee',
  'arguments',
  'displayName',
  'defaultProps',
  'propTypes',
  'contextType',
  'getDerivedStateFromProps',
  'getDerivedStateFromError',
  '$$typeof',
  'render',
  'compare',
  'type',
  '_payload',
  '_init',
]);

/** Carries a component's static members over, those of its base classes too. */
export function copyStatics<Target extends object>(source: object, target: Target): Target {
  const base = Object.getPrototypeOf(source);
  if (base && base !== Function.prototype && base !== Object.prototype) copyStatics(base, target);
  for (const key of Reflect.ownKeys(source)) {
    const member = Object.getOwnPropertyDescriptor(source, key);
    if (member && !OWN.has(key))
      Object.defineProperty(target, key, { ...member, configurable: true });
  }
  return target;
}
