import type { ReactNode } from 'react';

/** A form element that holds no bindings. */
export const Form = ({ className, children }: { className?: string; children?: ReactNode }) => (
  <form noValidate className={className}>
    {children}
  </form>
);
Form.displayName = 'Form';
