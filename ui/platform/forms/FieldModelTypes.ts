import type { ReactNode } from 'react';
import type { UiType } from './UiType';

/** The severities that a message of a field or form can have. */
export const FieldMessageSeverity = {
  INFO: 'info',
  WARNING: 'warning',
  ERROR: 'error',
  SUCCESS: 'success',
} as const;
export type FieldMessageSeverity = (typeof FieldMessageSeverity)[keyof typeof FieldMessageSeverity];

export interface MESSAGE {
  /** Whether the message came from the service, not from a validation in the client. */
  isServerError?: boolean;
  message: string;
}

/** A message with placeholders, such as "{fieldLabel} is required." */
export interface MESSAGE_TEMPLATE {
  isServerError?: boolean;
  template: string;
  parameters?: {
    value: string;
    /** Whether the value fills the placeholder "{fieldLabel}", whatever the parameter's `name`. */
    isFieldLabel?: boolean;
    name?: string;
  }[];
}

/** A field that the service describes. */
export interface FIELD_MODEL<Value = unknown> {
  /** The key of the field's value among the form's values. */
  name: string;
  value?: Value;
  _display?: {
    errors?: (MESSAGE | MESSAGE_TEMPLATE)[];
    uiType?: UiType;
    /** Props of the component that renders the field. They depend on `uiType`. */
    uiTypeProps?: Record<string, unknown>;
    order?: number;
    label?: ReactNode;
    /** Any truthy value makes the field visible. */
    isVisible?: unknown;
    isRequired?: boolean;
    /** False renders the field read-only. */
    isEditable?: boolean;
    isEnabled?: boolean;
    trackingId: string;
  };
  _callbacks?: { onValidate?: ((...values: never[]) => unknown)[] };
}

type Row = Record<string, unknown>;

/** The props that a lookup field passes to its control. Options and rows can have any properties. */
export interface LOOKUP_PROPTYPES<Option extends object = Row> {
  /** The fields of an option that hold its label and its value. */
  listLabelFieldName: string;
  listValueFieldName: string;
  popupTitle?: string;
  /** The table in which the user can browse all options. */
  tableSettings: {
    columns: { name: string; label: string; [setting: string]: unknown }[];
    /** The field that tells rows apart. */
    rowKey: string;
    /** The columns in which matches of the search are highlighted. */
    highlightColumns: string[];
  };
  /** The options loaded so far, and the number of all options that match the search. */
  listOptions: Option[];
  totalOptions?: number;
  onLoadListOptions(text: string): unknown;
  onTableSearch(request: {
    q?: string;
    sorting?: { name: string; isDescending?: boolean }[];
    pagination?: { pageNumber: number; rowsOnPage: number };
    [selector: string]: unknown;
  }): Promise<unknown>;
  onChange(value: unknown): void;
  /** Converts the field's value for the control. */
  onConvertFromFluentForm?(value: unknown): unknown;
  /** The properties of a selected row that become the option's label and value. */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
}
