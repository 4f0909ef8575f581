/*
 * Wraps the plain node of a button or link in a model with getters and setters. Access to the
 * value and the visibility is written out in the class. Accessors for the other display properties
 * are added to the prototype by `defineAccessors` when the module loads, and the interface merged
 * with the class declares them for TypeScript.
 */
import { defineAccessors, type Getters, NodeModel, type Setters } from './NodeModel';
import type { ActionNode } from './pageModel';
import type { ActionUiType } from './UiType';

/**
 * A property added to the node's `_display` appears in the model's types through this, but needs
 * an entry in the `defineAccessors` call below to exist at run time.
 */
type Display = Omit<NonNullable<ActionNode['_display']>, 'isVisible'>;

/** Stands for a button or link of a form. */
export interface ActionModel
  extends Getters<Display>,
    Omit<Setters<Display, ActionModel>, 'setUiType'> {}

export class ActionModel extends NodeModel<ActionNode> {
  constructor(node: ActionNode) {
    super(node, 'action', 'ActionModel');
  }

  static getEmptyModel(uiType?: ActionUiType, uiTypeProps = {}): ActionNode {
    return {
      type: 'action',
      _display: {
        uiType,
        uiTypeProps,
        isWide: false,
        isVisible: true,
        isEnabled: true,
        itemClass: 'm-item-bottom',
        trackingId: '',
      },
    };
  }

  getValue() {
    return this.__internalModel.value;
  }

  setValue(value: unknown) {
    return this.setProp('value', value);
  }

  setIsVisible(isVisible: boolean) {
    return this.setProp('_display.isVisible', isVisible);
  }

  updateUiTypeProps(props: object) {
    return this.mergeProp('_display.uiTypeProps', props);
  }
}

defineAccessors(ActionModel.prototype, {
  uiType: '_display.uiType',
  uiTypeProps: '_display.uiTypeProps',
  label: '_display.label',
  isWide: '_display.isWide',
  isEnabled: '_display.isEnabled',
  itemClass: '_display.itemClass',
  trackingId: '_display.trackingId',
});
