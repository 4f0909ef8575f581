import { useInsertionEffect } from 'react';

/** Adds styles to the whole page while the component is mounted. */
export function GlobalStyles({ css }: { css: string }) {
  useInsertionEffect(() => {
    const element = document.createElement('style');
    element.textContent = css;
    document.head.append(element);
    return () => element.remove();
  }, [css]);
  return null;
}

/** Creates a component that adds styles to the whole page, which may depend on its props. */
export function GlobalStylesWrapper<Props extends object>(
  style: string | ((props: Props) => string),
) {
  const Wrapper = (props: Props) => (
    <GlobalStyles css={typeof style === 'function' ? style(props) : style} />
  );
  Wrapper.displayName = 'GlobalStylesWrapper';
  return Wrapper;
}
