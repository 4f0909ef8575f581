import type { FieldNode, OnChangeConfig } from './pageModel';

export type FieldUpdate = (field: FieldNode) => FieldNode;

interface Step {
  update: FieldUpdate;
  config?: OnChangeConfig;
}

/** Changes of one field that haven't been applied to the form yet. */
export class FieldChangeQueue {
  private _queue: readonly Step[] = [];

  enqueue(update: FieldUpdate, config?: OnChangeConfig) {
    this._queue = [...this._queue, { update, config }];
  }

  getIsQueueEmpty() {
    return this._queue.length === 0;
  }

  /** Returns the field with all waiting changes. The queue keeps them. */
  apply(field: FieldNode) {
    return applySteps(this._queue, field);
  }

  /**
   * Returns all changes as a single one, and empties the queue. `isOnUserChange` is true if the user made at
   * least one of them, which is assumed for changes without this flag.
   */
  takeAll(): { update: FieldUpdate; config: { isOnUserChange: boolean } } {
    const steps = this._queue;
    this._queue = [];
    return {
      update: (field) => applySteps(steps, field),
      config: { isOnUserChange: steps.some(({ config }) => config?.isOnUserChange ?? true) },
    };
  }

  flushQueue(field: FieldNode): [FieldNode, { isOnUserChange: boolean }] {
    const { update, config } = this.takeAll();
    return [update(field), config];
  }
}

const applySteps = (steps: readonly Step[], field: FieldNode) =>
  steps.reduce((node, { update }) => update(node), field);
