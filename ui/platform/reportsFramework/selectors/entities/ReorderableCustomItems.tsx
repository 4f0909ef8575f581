import { localize } from '@tovu/i18n';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import '../texts';
import './ReorderableCustomItems.css';

interface Keyed {
  key?: string | number;
  id?: string | number;
}

interface ReorderableCustomItemsProps<Item extends Keyed> {
  /** The items in their visible order. After `onReorder`, they have to be passed in their new order. */
  items: readonly Item[];
  itemRender: (item: Item, buttons: ReactNode) => ReactNode;
  onReorder?: (items: Item[], fromIndex: number, toIndex: number) => void;
  /** Renders the layout around the items. By default, this is a list. */
  children?: (
    items: readonly Item[],
    renderItem: (item: Item, index: number) => ReactNode,
  ) => ReactNode;
}

const getKey = ({ key, id }: Keyed, index: number) => key ?? id ?? index;

/** A short list whose items the user can move up and down by one position. */
export function ReorderableCustomItems<Item extends Keyed>({
  items,
  itemRender,
  onReorder,
  children: layOut = (all, renderItem) => (
    <ul>
      {all.map((item, index) => (
        <li key={getKey(item, index)}>{renderItem(item, index)}</li>
      ))}
    </ul>
  ),
}: ReorderableCustomItemsProps<Item>) {
  const list = useRef<HTMLDivElement>(null);
  const moved = useRef<{ key: string | number; by: number }>(undefined);

  // Restores the focus, which browsers take from elements that move and from disabled buttons.
  useLayoutEffect(() => {
    const { current: move } = moved;
    const index = items.findIndex((item, at) => getKey(item, at) === move?.key);
    moved.current = undefined;
    if (!move || index < 0) return;
    const row = list.current?.querySelectorAll('.c-reorderable-items__item')[index];
    const [up, down] = row?.querySelectorAll<HTMLElement>(BUTTONS) ?? [];
    const pressed = move.by < 0 ? up : down;
    const other = move.by < 0 ? down : up;
    (pressed?.matches(':disabled') ? other : pressed)?.focus();
    const height = row?.getBoundingClientRect().height ?? 0;
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    row?.animate([{ translate: `0 ${-move.by * height}px` }, { translate: '0' }], {
      duration: MOTION,
      easing: 'ease-out',
    });
  }, [items]);

  const move = (index: number, by: number) => {
    const item = items[index];
    if (!item) return;
    const next = items.toSpliced(index, 1).toSpliced(index + by, 0, item);
    moved.current = { key: getKey(item, index), by };
    onReorder?.(next, index, index + by);
  };
  const renderButtons = (index: number) => (
    <div className="c-reorderable-items__buttons">
      <IconButton
        iconName={{ iconName: 'icon-field-dpd', modifiers: 'm-rotate-180' }}
        ariaLabel={localize('core.moveUp')}
        isDisabled={index === 0}
        onClick={() => move(index, -1)}
      />
      <IconButton
        iconName="icon-field-dpd"
        ariaLabel={localize('core.moveDown')}
        isDisabled={index === items.length - 1}
        onClick={() => move(index, 1)}
      />
    </div>
  );
  return (
    <div ref={list} className="c-reorderable-items">
      {layOut(items, (item, index) => (
        <div className="c-reorderable-items__item">{itemRender(item, renderButtons(index))}</div>
      ))}
    </div>
  );
}

const BUTTONS = '.c-reorderable-items__buttons button';
/** How long an item takes to move, in ms, as for all other motions. */
const MOTION = 180;
