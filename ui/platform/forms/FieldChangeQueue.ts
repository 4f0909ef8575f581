import type { FieldNode, OnChangeConfig } from './pageModel';

export type FieldUpdate = (field: FieldNode) => FieldNode;

interface Step {
  update: FieldUpdate;
  config?: OnChangeConfig;
}

/** The changes of one field that wait for their turn. */
export class FieldChangeQueue {
  private _queue: readonly Step[] = [];

  enqueue(update: FieldUpdate, config?: OnChangeConfig) {
    this._queue = [...this._queue, { update, config }];
  }

  getIsQueueEmpty() {
    return this._queue.length === 0;
  }

  /** The field as it will be. */
  apply(field: FieldNode) {
    return applySteps(this._queue, field);
  }

  /**
   * All changes as one, with whether a user has had a hand in them: a step that doesn't say so counts as a
   * user's. The queue is empty then.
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
