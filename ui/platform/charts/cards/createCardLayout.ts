import type { ResizeButtonsConfig } from '../../components/sections/sectionSizes';
import { deepEqual } from '../../runtime/objects/objectUtils';

/** A card's size within the layout, and the state of its size buttons: 0 disables a button. */
export interface CardSizeOptions {
  widthGrow?: 0;
  widthShrink?: 0;
  heightShrink?: 0 | 1;
  /** The height of the card's row. A click on one of the card's size buttons changes it by 1. */
  height?: number;
  /** The card's width in columns, limited to the number of columns that the layout has. */
  width?: number;
}

interface Card {
  id?: unknown;
  visible?: boolean;
  sizeOptions?: CardSizeOptions;
}

/** A click on one of a card's size buttons. */
export interface CardResize<Id, Field> {
  id: Id;
  field: Field;
  value: number;
}

/** Lays out cards in rows of equal height. The arguments name the fields that store a card's size. */
export function createCardLayout<WidthField extends string, HeightField extends string>(
  widthField: WidthField,
  heightField: HeightField,
) {
  type Sized = Card & { [field in WidthField | HeightField]?: number };
  type Resize = CardResize<unknown, WidthField | HeightField>;

  const getWidth = (card: Sized) => card[widthField] || 1;
  const getOwnHeight = (card: Sized) => card[heightField] || 1;
  /** The height in which a card is shown, in steps. A click on a size button changes it by one step. */
  const getHeight = (card: Sized) => card.sizeOptions?.height ?? getOwnHeight(card);
  const sumWidths = (row: readonly Sized[] = []) =>
    row.reduce((sum, card) => sum + getWidth(card), 0);

  /** The visible cards, grouped into rows. */
  function buildRows<Own extends Sized>(cards: readonly Own[], columnCount: number) {
    const rows: Own[][] = [];
    for (const card of cards) {
      if (card.visible === false) continue;
      const row = rows.at(-1);
      if (row && sumWidths(row) + getWidth(card) <= columnCount) row.push(card);
      else rows.push([card]);
    }
    return rows;
  }

  /** Changes a card's size. A new height applies to all cards in the card's row. */
  function resizeCard<Own extends Sized>(
    cards: readonly Own[],
    columnCount: number,
    { id, field, value }: Resize,
  ) {
    const isPressed = (card: Own) => card.id === id;
    const row = buildRows(cards, columnCount).find((one) => one.some(isPressed));
    const isChanged = (card: Own) =>
      isPressed(card) || (field === heightField && row?.includes(card));
    return cards.map((card) =>
      isChanged(card) && card[field] !== value ? { ...card, [field]: value } : card,
    );
  }

  /** A card that is alone in its row fills it already. */
  const canGrow = (row: readonly Sized[], columnCount: number) => columnCount > 1 && row.length > 1;

  /** A card that is alone in its row shrinks only if a neighbour could then stand beside it. */
  function canShrink(rows: readonly Sized[][], place: number, card: Sized, columnCount: number) {
    const width = getWidth(card);
    if (width === 1 || columnCount === 1) return false;
    if (rows[place]?.length !== 1 || width >= columnCount) return true;
    const next = rows[place + 1]?.[0];
    if (next) return getWidth(next) < columnCount;
    return place > 0 && sumWidths(rows[place - 1]) < columnCount;
  }

  return {
    buildRows,

    getHeight,

    listSizeButtons<Id>(
      card: Sized & { id: Id },
      onResize: (resize: CardResize<Id, WidthField | HeightField>) => void,
    ): ResizeButtonsConfig {
      const { id, sizeOptions } = card;
      const width = sizeOptions?.width ?? getWidth(card);
      const height = getHeight(card);
      const toButton = (field: WidthField | HeightField, value: number, isAllowed?: number) => ({
        isDisabled: isAllowed === 0,
        onClick: () => onResize({ id, field, value }),
      });
      return {
        WIDTH_GROW: toButton(widthField, width + 1, sizeOptions?.widthGrow),
        WIDTH_SHRINK: toButton(widthField, width - 1, sizeOptions?.widthShrink),
        HEIGHT_GROW: toButton(heightField, height + 1),
        HEIGHT_SHRINK: toButton(heightField, height - 1, sizeOptions?.heightShrink),
      };
    },

    /** The card's `grid-column`. A card that is alone in its row fills the row. */
    getSpan: (card: Sized, columnCount: number) =>
      card.sizeOptions?.widthGrow === 0
        ? '1 / -1'
        : `span ${Math.min(getWidth(card), columnCount)}`,

    /**
     * Returns the cards with new `sizeOptions`, which hold the height of their row and the state of their
     * size buttons. A resize is applied first: nothing else changes a card's stored size. Unchanged cards
     * stay the same objects.
     */
    layOut<Own extends Sized>(given: readonly Own[], columnCount: number, resize?: Resize): Own[] {
      const cards = resize ? resizeCard(given, columnCount, resize) : given;
      const options = new Map<Own, CardSizeOptions>();
      const rows = buildRows(cards, columnCount);
      for (const [place, row] of rows.entries()) {
        const height = Math.max(...row.map(getOwnHeight));
        for (const card of row) {
          options.set(card, {
            height,
            width: Math.min(getWidth(card), columnCount),
            heightShrink: height > 1 ? 1 : 0,
            ...(!canGrow(row, columnCount) && { widthGrow: 0 }),
            ...(!canShrink(rows, place, card, columnCount) && { widthShrink: 0 }),
          });
        }
      }
      return cards.map((card) => {
        const sizeOptions = options.get(card) ?? {};
        return deepEqual(card.sizeOptions, sizeOptions) ? card : { ...card, sizeOptions };
      });
    },
  };
}
