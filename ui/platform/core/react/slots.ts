import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { listChildren } from './listChildren';
import type { AnyComponent, PropsOf } from './wrapper';

/** Whether a child is an element of the component `slot`, which tells a layout where the child belongs. */
export const isSlot = <C extends AnyComponent>(
  child: ReactNode,
  slot: C,
): child is ReactElement<PropsOf<C>> => isValidElement(child) && Object.is(child.type, slot);

/** The first child that is an element of the component `slot`, also within fragments. */
export const findSlot = <C extends AnyComponent>(children: ReactNode, slot: C) =>
  listChildren(children).find((child) => isSlot(child, slot));
