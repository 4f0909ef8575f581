import type { ReactNode } from 'react';
import type { FieldModel } from '../../forms/FieldModel';
import type { WidgetModel } from '../../forms/FormModel';
import type { FieldNode, OnChangeConfig } from '../../forms/pageModel';
import type { FieldChange } from '../frame/useFieldChanges';

/** What a field passes to its form when the field has changed. */
export interface FieldReport {
  newFieldModel: FieldNode;
  onChangeConfig?: OnChangeConfig;
  change?: FieldChange;
}

export type RenderField = (field: {
  name?: string;
  fieldModel: FieldModel;
  renderDefault: () => ReactNode;
}) => ReactNode;

export type RenderWidgetContent = (widget: {
  name?: string;
  widgetModel: WidgetModel;
  /** The widget's visible children, rendered, by their names. */
  fields: Record<string, ReactNode>;
  renderDefault: () => ReactNode;
}) => ReactNode;

/** Callbacks for all nodes of a form. They stay the same functions at each rendering. */
export interface NodeHandlers {
  onRenderField?: RenderField;
  /** Called when the user clicks a button or link of the form, with the action's name and value. */
  onAction?: (name?: string, value?: unknown) => void;
  onChangeFieldModel?: (report: FieldReport) => void;
  onChangeIsGroupExpanded?: (change: { isExpanded: boolean; groupName?: string }) => void;
}

/** Methods of a group's element, for scrolling to the group and highlighting it. */
export interface GroupHandle {
  getDomElement(): HTMLElement | null;
  setSectionToHighlight?(): void;
}

/** Finds a group of fields among the rendered children of a form's node. */
export interface InnerGroups {
  getInnerGroupRef(name?: string): { current: GroupHandle | null } | undefined;
}
