import type { ReactNode } from 'react';
import type { FormErrorParameter } from '../components/messages/FormError';
import type { UiControl } from '../core/navigation/classicHost';
import type { FieldModel } from './FieldModel';
import type { FIELD_MODEL } from './FieldModelTypes';
import type { ActionUiType, UiType } from './UiType';

/*
 * A form is a tree of plain records, its nodes, which its host owns. Trees come from the service, too, with
 * little more than names and values in them: what is missing is empty or off. Nobody changes a node in
 * place; the models around them make changed copies.
 */

export const PAGE_MODEL_NODE_TYPE = {
  FORM: 'form',
  FIELD: 'field',
  ACTION: 'action',
  FIELD_GROUP: 'field_group',
  LAYOUT: 'layout',
  WIDGET: 'widget',
  REPORT_WIDGET: 'report_widget',
} as const;

export const FLUENT_FORM_MESSAGE_TYPE = {
  ERROR: 'error',
  INFO: 'info',
  SUCCESS: 'success',
  WARNING: 'warning',
} as const;
export type FluentFormMessageType =
  (typeof FLUENT_FORM_MESSAGE_TYPE)[keyof typeof FLUENT_FORM_MESSAGE_TYPE];

/** A section can fold and can be switched off; a simple group has a title and a toolbar. */
export const FIELD_GROUP_TYPE = {
  SIMPLE_GROUP: 'SIMPLE_GROUP',
  SECTION_GROUP: 'SECTION_GROUP',
} as const;
export type FieldGroupType = (typeof FIELD_GROUP_TYPE)[keyof typeof FIELD_GROUP_TYPE];

export const FORM_LAYOUT_TYPE = {
  COLUMN: 'COLUMN',
  FORM_GRID_ITEM_COMBO: 'FORM_GRID_ITEM_COMBO',
} as const;
export type FormLayoutType = (typeof FORM_LAYOUT_TYPE)[keyof typeof FORM_LAYOUT_TYPE];

type Fields = Record<string, unknown>;
/** Values by the names of their fields. */
export type FormValues = Fields;

/** What is wrong with a field. Which entries are there depends on who found it. */
export interface FieldError {
  errorCode?: string;
  /** The field, or the part of it that is wrong. */
  fieldName?: string;
  fieldLabel?: string;
  /** Tells errors apart in lists. */
  key?: string;
  /** With places for the parameters; goes before the message. */
  template?: string;
  parameters?: readonly (Omit<FormErrorParameter, 'value'> & { value?: ReactNode })[];
  message?: ReactNode;
  /** It came with the service's answer, not from a check in the client. */
  isServerError?: boolean;
}

/** A message of a form or a widget. */
export interface FormMessage extends Omit<FieldError, 'key'> {
  id?: number | string;
  /** An error, if there is none. */
  type?: FluentFormMessageType;
  isServerWarning?: boolean;
  canDismiss?: boolean;
}

/** All messages of one answer, and whom they concern. */
export interface ModelMessages {
  errors?: {
    form?: readonly FormMessage[];
    widget?: Readonly<Record<string, readonly FormMessage[]>>;
    field?: Readonly<Record<string, readonly FieldError[]>>;
  };
  warnings?: {
    form?: readonly FormMessage[];
    widget?: Readonly<Record<string, readonly FormMessage[]>>;
  };
}

export interface ValidationCall {
  value: unknown;
  /** The values of the whole form. */
  allValues: FormValues;
  fieldModel: FieldModel;
}
type Found = readonly FieldError[] | FieldError | null | undefined | false;

/** A check of a field; it answers at once. By its id it is removed, and not added twice. */
export interface ValidationRule {
  (call: ValidationCall): Found;
  id?: string;
}

export interface FieldDisplay {
  errors?: readonly FieldError[];
  /** What the input itself reports, such as half a date. */
  internalErrors?: readonly FieldError[];
  /** The text behind those errors, with which an input goes on that is drawn anew, such as on another tab. */
  unfinishedText?: string;
  uiType?: UiType;
  /** Settings of the renderer, which each type names for itself. */
  uiTypeProps?: Fields;
  label?: ReactNode;
  buttonAriaLabel?: string;
  /** As wide as two other fields. */
  isWide?: boolean;
  /** Whether a wide field stands in rows as far apart as those of forms. */
  isFormWhenWide?: boolean;
  /** The field's own rules say whether it may be empty. */
  isCustomRequiredValidation?: boolean;
  isVisible?: unknown;
  isRequired?: boolean;
  /** False draws the field read-only. */
  isEditable?: boolean;
  isEnabled?: boolean;
  isErrorVisible?: boolean;
  isValidateInvisible?: boolean;
  /** The class of the cell around the field. */
  itemClass?: string;
  modifiers?: string | Readonly<Record<string, unknown>>;
  trackingId?: string;
  toggleTrackingId?: string;
  labelTrackingId?: string;
  browseIconTrackingId?: string;
  clearIconTrackingId?: string;
  /** The label is a link to a screen: one of the client, one of the older site, or whatever this does. */
  labelLinkNavigator?: () => void;
  systemSettingLink?: string;
  classicLink?: string | UiControl | (() => string);
  isExcludeFromPayload?: boolean;
  isExcludedFromDirtyCheck?: boolean;
}

export interface FieldCallbacks {
  onValidate?: readonly ValidationRule[];
  /** Gives what goes to the service in place of the value under the field's name. */
  onConvertToPayload?: (value: unknown) => Fields;
  onCheckIsDirty?: (value: unknown, initialValue: unknown) => boolean;
  /** For values of several parts: under which names the service reports what is wrong with each. */
  onErrorAliases?: () => Readonly<Record<string, string>>;
}

export interface FieldNode extends Pick<FIELD_MODEL, 'value'> {
  type: 'field';
  /** Its key in the form's values. */
  name?: string;
  /** What the value is compared with, to find unsaved changes. */
  initialValue?: unknown;
  _display?: FieldDisplay;
  _callbacks?: FieldCallbacks;
  /** The host's own data. */
  _customMetaData?: Fields;
}

export interface ActionNode {
  type: 'action';
  name?: string;
  value?: unknown;
  _display?: {
    uiType?: ActionUiType;
    uiTypeProps?: Fields;
    label?: ReactNode;
    isWide?: boolean;
    isVisible?: unknown;
    isEnabled?: boolean;
    itemClass?: string;
    trackingId?: string;
  };
}

export interface WidgetSize {
  w?: number;
  h?: number;
}

export interface WidgetNode {
  type: 'widget';
  name?: string;
  children?: readonly PageModelNode[];
  _display?: {
    messages?: readonly FormMessage[];
    label?: string;
    isErrorVisible?: boolean;
    isVisible?: unknown;
    isExpanded?: boolean;
    size?: WidgetSize;
    isCapitalizeLabel?: boolean;
    isLoading?: boolean;
    /** The field or action that stands in the widget's header. */
    controlFieldName?: string;
    isExcludeFromPayload?: boolean;
  };
  _callbacks?: { onConvertToPayload?: (payload: Fields) => Fields };
  _customMetaData?: Fields;
}

export interface ReportWidgetNode {
  type: 'report_widget';
  name?: string;
  _display?: {
    uiTypeProps?: Fields;
    label?: string;
    isVisible?: unknown;
    isCapitalizeLabel?: boolean;
    /** Stand here only after somebody has folded or resized the report. */
    isExpanded?: boolean;
    size?: WidgetSize;
  };
}

export interface FieldGroupNode {
  type: 'field_group';
  name?: string;
  children?: readonly PageModelNode[];
  _display?: {
    groupType?: FieldGroupType;
    /** Go to the element that draws the group. */
    groupTypeProps?: Fields;
    label?: ReactNode;
    isErrorVisible?: boolean;
    isVisible?: unknown;
    isEnabled?: boolean;
    isExpandable?: boolean;
    isExpanded?: boolean;
    /** Without a visible child, the group isn't there. */
    isHideWhenEmpty?: boolean;
    /** The field that switches the group on and off. */
    selectionFieldName?: string;
    /** The action that stands in the group's toolbar. */
    controlFieldName?: string;
    defaultLayout?: unknown;
  };
}

export interface LayoutNode {
  type: 'layout';
  name?: string;
  children?: readonly PageModelNode[];
  _display?: {
    layoutType?: FormLayoutType;
    layoutProps?: Fields;
    label?: ReactNode;
    isErrorVisible?: boolean;
    isVisible?: unknown;
    isEnabled?: boolean;
  };
}

export interface FormNode {
  type: 'form';
  name?: undefined;
  children?: readonly PageModelNode[];
  isValidateOnChange?: boolean;
  _display?: { messages?: readonly FormMessage[]; isErrorVisible?: boolean };
}

export type ContainerNode = FormNode | WidgetNode | FieldGroupNode | LayoutNode;
export type PageModelNode = ContainerNode | ReportWidgetNode | FieldNode | ActionNode;

export interface OnChangeConfig {
  /** False for what an input changes by itself. */
  isOnUserChange?: boolean;
}

/** What a host is told with each new tree. */
export interface FluentFormChangeDiff {
  /** Before the change. */
  values: FormValues;
  newValues: FormValues;
  /** Null when no value changed. */
  modifiedFields: string[] | null;
  /** The widget in which a field changed. */
  widgetName?: string;
  expandCollapseDiff?: {
    /** Without a name it was all of them. */
    widget?: { widgetName?: string; isExpanded: boolean };
    group?: { widgetName?: string; groupName?: string; isExpanded: boolean };
  };
  resizeWidgetDiff?: { widgetName?: string; size: WidgetSize }[];
}
