import { useState } from 'react';
import { wrapper } from '../../core/react/wrapper';

/**
 * Gives a component props that are derived from its others, and lie over them. They are derived anew
 * when one of the named props changes; what they then lack stays as it was.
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
