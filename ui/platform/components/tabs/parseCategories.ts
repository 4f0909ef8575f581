/*
 * Turns declared JSX children into a flat array of records, one for each tab. `Category` and
 * `CategoryGroup` render nothing and serve as markers: `is` compares an element's type with them,
 * and the props are read from the element itself. A child that doesn't fit goes to `skip`, which
 * logs the reason and returns an empty array, so the surrounding `flatMap` drops it and the other
 * tabs remain.
 */
import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';

export type CategoryId = string | number;

interface CategoryProps {
  id: CategoryId;
  title: string;
  trackingId?: string;
}

interface CategoryGroupProps {
  id: string;
  /** The tabs of the group, as `Category` elements. */
  children?: ReactNode;
}

/** Declares a tab, which `CrudPageCategories` renders. */
export const Category = (_props: CategoryProps) => null;

/** Separates a group of tabs from the others. */
export const CategoryGroup = (_props: CategoryGroupProps) => null;

export interface CategoryRecord extends CategoryProps {
  groupId?: string;
  isLastGroup?: boolean;
  isLastInTheGroup?: boolean;
}

/** Reads the declared tabs. The first child tells whether they are grouped. */
export function parseCategories(children: ReactNode): CategoryRecord[] {
  const declared = Children.toArray(children);
  if (!is(declared[0], CategoryGroup)) return declared.flatMap(readCategory);

  // Groups without tabs go before positions are counted, so that `isLastGroup` falls on a group
  // with something in it. Of A, B and an empty C, B is then index 1 of 2 and counts as the last.
  const groups = declared.filter(hasChildren);
  return groups.flatMap((group, groupIndex) => {
    if (!is(group, CategoryGroup)) return skip('Invalid type. Group is expected.');
    const members = Children.toArray(group.props.children);
    return members.flatMap((member, index) => {
      if (is(member, CategoryGroup)) return skip('Nested category groups are not supported.');
      return readCategory(member).map((category) => ({
        ...category,
        groupId: group.props.id,
        isLastGroup: groupIndex === groups.length - 1,
        isLastInTheGroup: index === members.length - 1,
      }));
    });
  });
}

function readCategory(child: ReactNode): CategoryRecord[] {
  if (!is(child, Category)) return skip('Unknown category type.');
  const { id, title, trackingId } = child.props;
  return [{ id, title, trackingId }];
}

function skip(reason: string) {
  console.error(`${reason} It will be skipped.`);
  return [];
}

function hasChildren(child: ReactNode) {
  return (
    isValidElement<{ children?: ReactNode }>(child) &&
    Children.toArray(child.props.children).length > 0
  );
}

function is<Props>(
  child: ReactNode,
  component: (props: Props) => ReactNode,
): child is ReactElement<Props> {
  // The type is compared by identity, so a component that wraps `Category` isn't recognised.
  return isValidElement(child) && child.type === component;
}
