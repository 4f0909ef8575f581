import type { FieldModel } from '../../forms/FieldModel';
import type { AnyModel } from '../../forms/FormModel';
import { FORM_LAYOUT_TYPE, type FormLayoutType } from '../../forms/pageModel';

/** The layout that a part of a form, such as a field, needs around itself. */
export interface LayoutDescription {
  layoutType?: FormLayoutType;
  layoutProps: Record<string, unknown>;
}

export const DEFAULT_LAYOUT_DESCRIPTION: LayoutDescription = {
  layoutType: FORM_LAYOUT_TYPE.COLUMN,
  layoutProps: { isForm: true },
};

/** By type of layout, the props that have to be equal if two fields of a form share a layout. */
const COMPARED: Record<FormLayoutType, readonly string[]> = {
  COLUMN: [
    'layout',
    'noPadding',
    'isForm',
    'classNames',
    'lastFieldGreedy',
    'isDoubleColumn',
    'isNoIndents',
  ],
  FORM_GRID_ITEM_COMBO: ['sameSize', 'firstShrink', 'itemsWrap'],
};

/** Returns the layout for a part of a form; `undefined` for groups and columns, which have their own. */
export function getLayoutDescription(
  node: AnyModel,
  container: AnyModel,
): LayoutDescription | undefined {
  const type = node.getType();
  const ofContainer = readLayout(container) ?? DEFAULT_LAYOUT_DESCRIPTION;
  if (type === 'field_group') return undefined;
  if (type === 'layout') {
    return readLayout(node)?.layoutType === FORM_LAYOUT_TYPE.COLUMN ? undefined : ofContainer;
  }
  if (type !== 'field' || !(node as FieldModel).getIsWide()) return ofContainer;
  const isForm = (node as FieldModel).getIsFormWhenWide();
  return {
    ...ofContainer,
    layoutProps: { ...ofContainer.layoutProps, isDoubleColumn: true, isForm },
  };
}

function readLayout(model: AnyModel): LayoutDescription | undefined {
  const node = model.toPlainObject();
  if (node.type !== 'layout') return undefined;
  const { layoutType = FORM_LAYOUT_TYPE.COLUMN, layoutProps = {} } = node._display ?? {};
  return { layoutType, layoutProps };
}

function canShareLayout(a?: LayoutDescription, b?: LayoutDescription) {
  if (!a || !b || a.layoutType !== b.layoutType) return false;
  const names = COMPARED[a.layoutType ?? FORM_LAYOUT_TYPE.COLUMN] ?? [];
  return names.every((name) => Object.is(a.layoutProps[name], b.layoutProps[name]));
}

/** Groups neighbouring parts of a form, such as fields, that can share a layout. Their order stays. */
export function groupNodesByLayout<Item extends { model: AnyModel }>(
  items: readonly Item[],
  container: AnyModel,
) {
  const runs: { description?: LayoutDescription; items: Item[] }[] = [];
  for (const item of items) {
    const description = getLayoutDescription(item.model, container);
    const run = runs.at(-1);
    if (run && canShareLayout(run.description, description)) run.items.push(item);
    else runs.push({ description, items: [item] });
  }
  return runs;
}
