/** Replaces a placeholder in an error's template: with the field's label, or with a named value. */
export interface FormErrorParameter {
  name?: string;
  value?: string | number;
  isFieldLabel?: boolean;
}

export interface FormError {
  errorCode: string;
  fieldName?: string;
  fieldLabel?: string;
  /** The error's message, with placeholders for its parameters. */
  template: string;
  parameters: readonly FormErrorParameter[];
  /** A short message about the error, shown beside the form's field. */
  message?: string;
  /** Identifies the error within its form. */
  key?: string;
}
