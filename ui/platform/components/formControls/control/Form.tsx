import type { ReactNode } from 'react';

/** A plain form element, which doesn't track the fields in it. */
export const Form = ({ className, children }: { className?: string; children?: ReactNode }) => (
  <form noValidate className={className}>
    {children}
  </form>
);
Form.displayName = 'Form';
