import 'react';

declare module 'react' {
  interface CSSProperties {
    /** Custom properties, which style sheets read. */
    [customProperty: `--${string}`]: string | number | undefined;
  }
}
