/** What fills a place in an error's template: the field's label, or a named value. */
export interface FormErrorParameter {
  name?: string;
  value?: string | number;
  isFieldLabel?: boolean;
}

/** One error of a form, as screens show it. */
export interface FormError {
  errorCode: string;
  fieldName?: string;
  fieldLabel?: string;
  /** The message, with places for its parameters. */
  template: string;
  parameters: readonly FormErrorParameter[];
  /** The short form, for beside the field. */
  message?: string;
  /** Tells the errors of one form apart. */
  key?: string;
}
