import type { ReactNode } from 'react';
import type { UiType } from './UiType';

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
    /** Whether the value fills the message's placeholder "{fieldLabel}", whatever the parameter's `name`. */
    isFieldLabel?: boolean;
    name?: string;
  }[];
}

/** A field of a form, as the service describes it. */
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
  /** The property that holds the label of each option of the lookup. */
  listLabelFieldName: string;
  listValueFieldName: string;
  popupTitle?: string;
  /** The table in which the user can browse all options of the lookup. */
  tableSettings: {
    columns: { name: string; label: string; [setting: string]: unknown }[];
    /** The property whose value identifies a row of the lookup's table. */
    rowKey: string;
    /** The columns of the lookup's table in which matches of the search are highlighted. */
    highlightColumns: string[];
  };
  /** The lookup's options loaded so far. `totalOptions` counts all options that match the search. */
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
  /** Converts the field's value in the form to the value that the lookup's control takes. */
  onConvertFromFluentForm?(value: unknown): unknown;
  /** The property of a row selected in the lookup's table that becomes the option's label. */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
}
