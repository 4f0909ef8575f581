import type { ReactNode } from 'react';
import { Waiting } from './Waiting';
import './LoadingForm.css';

interface LoadingFormProps {
  /** Bars take the place of labels and titles, which come with the data. */
  isBlank?: boolean;
  children: ReactNode;
}

/** A form whose data is on its way: it is drawn without any, so that it keeps its shape. */
export const LoadingForm = ({ isBlank = false, children }: LoadingFormProps) => (
  <Waiting className={isBlank ? 'site-loading-form m-blank' : 'site-loading-form'}>
    <fieldset disabled>{children}</fieldset>
  </Waiting>
);
