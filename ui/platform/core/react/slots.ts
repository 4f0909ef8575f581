import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { listChildren } from './listChildren';
import type { AnyComponent, PropsOf } from './wrapper';

/** Whether a child is one of that kind, by which a frame knows the place it belongs to. */
export const isSlot = <C extends AnyComponent>(
  child: ReactNode,
  slot: C,
): child is ReactElement<PropsOf<C>> => isValidElement(child) && Object.is(child.type, slot);

/** The child that fills one place of a frame: the first of that kind, also within fragments. */
export const findSlot = <C extends AnyComponent>(children: ReactNode, slot: C) =>
  listChildren(children).find((child) => isSlot(child, slot));
