import { memo } from 'react';
import { type AnyComponent, copyStatics, type Wrapped, wrapper } from '../../core/react/wrapper';

/**
 * Makes a higher-order component from a hook, as `wrapper` does. The wrapped component is rendered again only if
 * the props passed to it change.
 */
export function pureWrapper<Supplied extends object, Taken extends object = object>(
  name: string,
  useProps: (props: Taken) => Supplied,
) {
  const wrap = wrapper(name, useProps);
  return <C extends AnyComponent>(component: C): Wrapped<C, Supplied, Taken> => {
    const Outer = wrap(component);
    const Pure = memo(Outer);
    Pure.displayName = Outer.displayName;
    return copyStatics(component, Pure) as unknown as Wrapped<C, Supplied, Taken>;
  };
}
