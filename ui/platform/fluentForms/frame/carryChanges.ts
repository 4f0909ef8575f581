import type { FieldNode } from '../../forms/pageModel';

/** Lays over a field what somebody changed in an earlier state of it. */
export const carryChanges = (from: FieldNode, to: FieldNode, onto: FieldNode): FieldNode => ({
  ...onto,
  ...pickChanges(from, to),
  _display: { ...onto._display, ...pickChanges(from._display ?? {}, to._display ?? {}) },
});

const pickChanges = <T extends object>(from: T, to: T): Partial<T> =>
  Object.fromEntries(
    Object.entries(to).filter(([key, value]) => !Object.is(from[key as keyof T], value)),
  ) as Partial<T>;
