import 'react';

declare module 'react' {
  interface CSSProperties {
    /** Style sheets read them. */
    [customProperty: `--${string}`]: string | number | undefined;
  }
}
