import type { ResizeButtonsConfig } from '../../components/sections/sectionSizes';
import { deepEqual } from '../../runtime/objects/objectUtils';

/** Where a card stands among the others. 0 disables a size button. */
export interface CardSizeOptions {
  widthGrow?: 0;
  widthShrink?: 0;
  heightShrink?: 0 | 1;
  /** The height with which it is drawn: that of the tallest in its row. */
  height?: number;
  /** No more columns than there are. */
  width?: number;
}

interface Card {
  id?: unknown;
  visible?: boolean;
  sizeOptions?: CardSizeOptions;
}

/** A press of one of a card's size buttons. */
export interface CardResize<Id, Field> {
  id: Id;
  field: Field;
  value: number;
}

/** Lays out cards in rows of one height. The fields are those in which they keep their sizes. */
export function createCardLayout<WidthField extends string, HeightField extends string>(
  widthField: WidthField,
  heightField: HeightField,
) {
  type Sized = Card & { [field in WidthField | HeightField]?: number };
  type Resize = CardResize<unknown, WidthField | HeightField>;

  const getWidth = (card: Sized) => card[widthField] || 1;
  const getOwnHeight = (card: Sized) => card[heightField] || 1;
  /** In units, as it is drawn. Its size buttons count from here. */
  const getHeight = (card: Sized) => card.sizeOptions?.height ?? getOwnHeight(card);
  const sumWidths = (row: readonly Sized[] = []) =>
    row.reduce((sum, card) => sum + getWidth(card), 0);

  /** The cards in sight, as they stand beside one another. */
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

  /** A row has one height. */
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

  /** One that is alone shrinks only if that can bring it together with a neighbour. */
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

    /** The columns that a laid out card takes. Alone in its row, it fills it. */
    getSpan: (card: Sized, columnCount: number) =>
      card.sizeOptions?.widthGrow === 0
        ? '1 / -1'
        : `span ${Math.min(getWidth(card), columnCount)}`,

    /**
     * The same cards, each with what its size buttons can do and with the height of its row
     * (`sizeOptions`). A resize is applied first: only that changes what is stored of a card. One that
     * stays as it was is the same record.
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
