import { useInsertionEffect } from 'react';

/** Styles for the whole page, for as long as this stands in the tree. */
export function GlobalStyles({ css }: { css: string }) {
  useInsertionEffect(() => {
    const element = document.createElement('style');
    element.textContent = css;
    document.head.append(element);
    return () => element.remove();
  }, [css]);
  return null;
}

/** The same as a component whose styles follow from its props. */
export function GlobalStylesWrapper<Props extends object>(
  style: string | ((props: Props) => string),
) {
  const Wrapper = (props: Props) => (
    <GlobalStyles css={typeof style === 'function' ? style(props) : style} />
  );
  Wrapper.displayName = 'GlobalStylesWrapper';
  return Wrapper;
}
