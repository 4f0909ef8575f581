import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';

/**
 * Adds props that are calculated from a component's other props, and that override them. They are calculated
 * again when one of the named props changes. Props that are missing in the new result keep their last value.
 */
export function withPropsConversion<Props extends object, Derived extends object>(
  names: readonly (keyof Props)[] | null | undefined,
  convert: (props: Props) => Derived,
) {
  const hasChanged = (previous: Props, next: Props) => {
    if (names?.length) return names.some((name) => previous[name] !== next[name]);
    console.warn('Prop names are missing. Insufficient from performance point of view');
    return true;
  };
  return wrapper('withPropsConversion', (props: Props) => {
    const [last, setLast] = useState(() => ({ props, derived: convert(props) }));
    if (last.props === props) return last.derived;
    const derived = hasChanged(last.props, props)
      ? { ...last.derived, ...convert(props) }
      : last.derived;
    setLast({ props, derived });
    return derived;
  });
}
