import type { ReactNode } from 'react';
import type { FieldModel } from '../../forms/FieldModel';
import type { WidgetModel } from '../../forms/FormModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { FieldChange } from '../frame/useFieldChanges';

/** A change on its way from a field to the form. */
export interface FieldReport {
  newFieldModel: FieldNode;
  onChangeConfig?: OnChangeConfig;
  change?: FieldChange;
}

export type DrawField = (field: {
  name?: string;
  fieldModel: FieldModel;
  renderDefault: () => ReactNode;
}) => ReactNode;

export type DrawWidgetContent = (widget: {
  name?: string;
  widgetModel: WidgetModel;
  /** The widget's visible children, drawn, by their names. */
  fields: Record<string, ReactNode>;
  renderDefault: () => ReactNode;
}) => ReactNode;

/** What goes down to all nodes. The functions are the same ones in each drawing. */
export interface NodeHandlers {
  onRenderField?: DrawField;
  /** Gets the action's name and value. */
  onAction?: (name?: string, value?: unknown) => void;
  onChangeFieldModel?: (report: FieldReport) => void;
  onChangeIsGroupExpanded?: (change: { isExpanded: boolean; groupName?: string }) => void;
}

/** What a group's element can do for who looks for it. */
export interface GroupHandle {
  getDomElement(): HTMLElement | null;
  setSectionToHighlight?(): void;
}

/** Finds a group in what is drawn of a container. */
export interface InnerGroups {
  getInnerGroupRef(name?: string): { current: GroupHandle | null } | undefined;
}
