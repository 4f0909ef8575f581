import type { ReactNode } from 'react';
import { Waiting } from './Waiting';
import './LoadingForm.css';

interface LoadingFormProps {
  /** Whether bars replace labels and titles, because these are loaded together with the data. */
  isBlank?: boolean;
  children: ReactNode;
}

/** The placeholder of a form: the same fields, disabled and without values. */
export const LoadingForm = ({ isBlank = false, children }: LoadingFormProps) => (
  <Waiting className={isBlank ? 'site-loading-form m-blank' : 'site-loading-form'}>
    <fieldset disabled>{children}</fieldset>
  </Waiting>
);
