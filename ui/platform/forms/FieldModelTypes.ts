import type { ReactNode } from 'react';
import type { UiType } from './UiType';

/** The kinds of a field's or a form's message. */
export const FieldMessageSeverity = {
  INFO: 'info',
  WARNING: 'warning',
  ERROR: 'error',
  SUCCESS: 'success',
} as const;
export type FieldMessageSeverity = (typeof FieldMessageSeverity)[keyof typeof FieldMessageSeverity];

export interface MESSAGE {
  /** It came with the service's answer, not from a check in the client. */
  isServerError?: boolean;
  message: string;
}

/** A message with "{name}" places, such as "{fieldLabel} is required." */
export interface MESSAGE_TEMPLATE {
  isServerError?: boolean;
  template: string;
  parameters?: {
    value: string;
    /** Fills "{fieldLabel}", whatever its own name. */
    isFieldLabel?: boolean;
    name?: string;
  }[];
}

/** A field that the service describes. */
export interface FIELD_MODEL<Value = unknown> {
  /** Under which its value stands in the form's values. */
  name: string;
  value?: Value;
  _display?: {
    errors?: (MESSAGE | MESSAGE_TEMPLATE)[];
    uiType?: UiType;
    /** Settings of the renderer, which each type names for itself. */
    uiTypeProps?: Record<string, unknown>;
    order?: number;
    label?: ReactNode;
    /** Anything that reads as true or false. */
    isVisible?: unknown;
    isRequired?: boolean;
    /** False draws the field read-only. */
    isEditable?: boolean;
    isEnabled?: boolean;
    trackingId: string;
  };
  _callbacks?: { onValidate?: ((...values: never[]) => unknown)[] };
}

type Row = Record<string, unknown>;

/** What a lookup field hands to the control that draws it. Options and rows name their own fields. */
export interface LOOKUP_PROPTYPES<Option extends object = Row> {
  /** The fields of an option that hold its label and its value. */
  listLabelFieldName: string;
  listValueFieldName: string;
  popupTitle?: string;
  /** The table in which people browse. */
  tableSettings: {
    columns: { name: string; label: string; [setting: string]: unknown }[];
    /** The field that tells rows apart. */
    rowKey: string;
    /** The columns in which the searched text is marked. */
    highlightColumns: string[];
  };
  /** Those loaded so far, and how many the service has for the search. */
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
  /** Turns the field's value into the control's. */
  onConvertFromFluentForm?(value: unknown): unknown;
  /** The fields of a chosen row that become an option's label and value. */
  tableRowLabelFieldName?: string;
  tableRowValueFieldName?: string;
}
