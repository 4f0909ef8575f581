import { createContext, type ReactNode } from 'react';
import type { FieldErrors } from './fieldErrors';

/** What a form needs to know about each of its fields. */
export interface FormItem {
  readonly props: { readonly name?: string; readonly label?: ReactNode };
  readonly state: {
    readonly dirty: boolean;
    readonly valid: boolean;
    readonly errors: FieldErrors;
    readonly internalErrors?: FieldErrors;
  };
  validateValue(): Promise<void>;
  markAsClean(): Promise<void>;
  focus(): void;
}

export interface FormControlContextValue {
  onChange(item: FormItem): void;
  onMount(item: FormItem): void;
  onUnmount(item: FormItem): void;
  /** Whether fields show their errors, as after the user has tried to submit. */
  displayErrors: boolean;
}

const ignore = () => {};

/** Ties fields to the form around them. */
export const FormControlContext = createContext<FormControlContextValue>({
  onChange: ignore,
  onMount: ignore,
  onUnmount: ignore,
  displayErrors: false,
});
