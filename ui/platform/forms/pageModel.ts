import type { ReactNode } from 'react';
import type { FormErrorParameter } from '../components/messages/FormError';
import type { UiControl } from '../core/navigation/classicHost';
import type { FieldModel } from './FieldModel';
import type { FIELD_MODEL } from './FieldModelTypes';
import type { ActionUiType, UiType } from './UiType';

/* A form is a tree of plain objects, its nodes. The component that shows the form holds this tree. The
   service sends such trees, too, often with only names and values: missing properties count as empty or
   false. Nodes are never changed in place. Their models create changed copies. */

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

/** A section can be collapsed or disabled. A simple group has a title and a toolbar. */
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
/** The values of a form, by the names of their fields. */
export type FormValues = Fields;

/** An error of a field. Which properties are set depends on the check that has found the error. */
export interface FieldError {
  errorCode?: string;
  /** The name of the field, or of the part of its value that is wrong. */
  fieldName?: string;
  fieldLabel?: string;
  /** Identifies the error in lists. */
  key?: string;
  /** The error's message with placeholders for the parameters. Takes precedence over `message`. */
  template?: string;
  parameters?: readonly (Omit<FormErrorParameter, 'value'> & { value?: ReactNode })[];
  message?: ReactNode;
  /** Whether the error came from the service, not from a validation in the client. */
  isServerError?: boolean;
}

/** A message of a form or a widget. */
export interface FormMessage extends Omit<FieldError, 'key'> {
  id?: number | string;
  /** The message's type, an error by default. */
  type?: FluentFormMessageType;
  isServerWarning?: boolean;
  canDismiss?: boolean;
}

/** The messages in a response: those of the form, of its widgets and of its fields. */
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
  allValues: FormValues;
  fieldModel: FieldModel;
}
type Found = readonly FieldError[] | FieldError | null | undefined | false;

/** A synchronous check of a field. A rule with an id can be removed, and isn't added twice. */
export interface ValidationRule {
  (call: ValidationCall): Found;
  id?: string;
}

export interface FieldDisplay {
  errors?: readonly FieldError[];
  /** Errors that the field's control itself reports, such as an incomplete date. */
  internalErrors?: readonly FieldError[];
  /** Typed text that isn't a valid value yet. It is shown again when the field's control is remounted. */
  unfinishedText?: string;
  uiType?: UiType;
  /** Props of the component that renders the field. They depend on `uiType`. */
  uiTypeProps?: Fields;
  label?: ReactNode;
  buttonAriaLabel?: string;
  /** Whether the field is as wide as two others. */
  isWide?: boolean;
  /** Whether the rows around a wide field are as far apart as rows in a form. */
  isFormWhenWide?: boolean;
  /** Whether only the field's own rules decide if it may be empty. */
  isCustomRequiredValidation?: boolean;
  isVisible?: unknown;
  isRequired?: boolean;
  /** False renders the field read-only. */
  isEditable?: boolean;
  isEnabled?: boolean;
  isErrorVisible?: boolean;
  isValidateInvisible?: boolean;
  /** The CSS class of the grid cell around the field. */
  itemClass?: string;
  modifiers?: string | Readonly<Record<string, unknown>>;
  trackingId?: string;
  toggleTrackingId?: string;
  labelTrackingId?: string;
  browseIconTrackingId?: string;
  clearIconTrackingId?: string;
  /** Called when the user clicks the label. `systemSettingLink` and `classicLink` open a page instead. */
  labelLinkNavigator?: () => void;
  systemSettingLink?: string;
  classicLink?: string | UiControl | (() => string);
  isExcludeFromPayload?: boolean;
  isExcludedFromDirtyCheck?: boolean;
}

export interface FieldCallbacks {
  onValidate?: readonly ValidationRule[];
  /** Returns what is sent to the service instead of the value under the field's name. */
  onConvertToPayload?: (value: unknown) => Fields;
  onCheckIsDirty?: (value: unknown, initialValue: unknown) => boolean;
  /** For values with several parts, such as addresses: each part's name in the service's errors. */
  onErrorAliases?: () => Readonly<Record<string, string>>;
}

export interface FieldNode extends Pick<FIELD_MODEL, 'value'> {
  type: 'field';
  /** The key of the field's value among the form's values. */
  name?: string;
  /** Compared with the current value to find unsaved changes. */
  initialValue?: unknown;
  _display?: FieldDisplay;
  _callbacks?: FieldCallbacks;
  /** Data about the field for the component that shows the form. The form itself doesn't read it. */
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
    /** The name of the field or action in the widget's header. */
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
    /** Only set after the user has collapsed, expanded or resized the report. */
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
    /** Props of the component that renders the group. */
    groupTypeProps?: Fields;
    label?: ReactNode;
    isErrorVisible?: boolean;
    isVisible?: unknown;
    isEnabled?: boolean;
    isExpandable?: boolean;
    isExpanded?: boolean;
    /** Whether the group is hidden if none of its children are visible. */
    isHideWhenEmpty?: boolean;
    /** The name of the field that enables and disables the group. */
    selectionFieldName?: string;
    /** The name of the field or action in the group's toolbar. */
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
  /** False if the field's control has changed its value by itself, without the user. */
  isOnUserChange?: boolean;
}

/** Describes a change of a form. The component that shows the form receives it with the new model. */
export interface FluentFormChangeDiff {
  /** The form's values before the change. */
  values: FormValues;
  newValues: FormValues;
  /** The names of the fields whose values have changed, null if there are none. */
  modifiedFields: string[] | null;
  /** The name of the form's widget in which a field changed. */
  widgetName?: string;
  expandCollapseDiff?: {
    /** The widget that was expanded or collapsed. Without a `widgetName`, all widgets were. */
    widget?: { widgetName?: string; isExpanded: boolean };
    group?: { widgetName?: string; groupName?: string; isExpanded: boolean };
  };
  resizeWidgetDiff?: { widgetName?: string; size: WidgetSize }[];
}
