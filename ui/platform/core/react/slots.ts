import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { listChildren } from './listChildren';
import type { AnyComponent, PropsOf } from './wrapper';

/** Whether a child is of the given slot component, which marks where a layout renders the child. */
export const isSlot = <C extends AnyComponent>(
  child: ReactNode,
  slot: C,
): child is ReactElement<PropsOf<C>> => isValidElement(child) && Object.is(child.type, slot);

/** The first child of the given slot component, also within fragments. */
export const findSlot = <C extends AnyComponent>(children: ReactNode, slot: C) =>
  listChildren(children).find((child) => isSlot(child, slot));
