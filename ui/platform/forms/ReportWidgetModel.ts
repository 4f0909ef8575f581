import { defineAccessors, type Getters, NodeModel, type Setters } from './NodeModel';
import type { ReportWidgetNode } from './pageModel';

type Display = Omit<NonNullable<ReportWidgetNode['_display']>, 'isVisible' | 'isExpanded'>;

/** Stands for a report among the widgets of a form. It holds no fields and no messages. */
export interface ReportWidgetModel extends Getters<Display>, Setters<Display, ReportWidgetModel> {}

export class ReportWidgetModel extends NodeModel<ReportWidgetNode> {
  constructor(node: ReportWidgetNode) {
    super(node, 'report_widget', 'ReportWidgetModel');
  }

  static getEmptyModel(uiTypeProps = {}): ReportWidgetNode {
    return {
      type: 'report_widget',
      _display: { uiTypeProps, isVisible: true, isCapitalizeLabel: true },
    };
  }

  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }

  /** The widget is expanded until the user collapses it. */
  getIsExpanded() {
    return this.__internalModel._display?.isExpanded ?? true;
  }

  setIsExpanded(isExpanded: boolean) {
    return this.setProp('_display.isExpanded', isExpanded);
  }
}

defineAccessors(ReportWidgetModel.prototype, {
  uiTypeProps: '_display.uiTypeProps',
  label: '_display.label',
  isCapitalizeLabel: '_display.isCapitalizeLabel',
  size: '_display.size',
});
