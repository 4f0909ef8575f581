import { type HTMLAttributes, isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { getKey, listChildren } from '../../core/react/listChildren';

interface ListProps {
  listClass?: string;
  everyItemClass?: string;
  ulAttrs?: HTMLAttributes<HTMLUListElement>;
  liAttrs?: HTMLAttributes<HTMLLIElement>;
  /** The name of the children's prop that serves as their key. */
  itemIdName?: string;
  /** The children's prop `itemClass` is the class of their list entries. */
  children?: ReactNode;
}

/** A plain list, with an entry for each child. */
export const List = ({
  listClass,
  everyItemClass,
  ulAttrs,
  liAttrs,
  itemIdName = '',
  children,
}: ListProps) => (
  <ul className={listClass} {...ulAttrs}>
    {listChildren(children).map((child, index) => {
      const { itemClass, [itemIdName]: id } = readProps(child);
      return (
        <li
          key={id ?? getKey(child, index)}
          {...liAttrs}
          className={classNames(everyItemClass, itemClass)}
        >
          {child}
        </li>
      );
    })}
  </ul>
);
List.displayName = 'List';

const readProps = (child: ReactNode): Record<string, string | undefined> =>
  isValidElement<Record<string, string | undefined>>(child) ? child.props : {};
