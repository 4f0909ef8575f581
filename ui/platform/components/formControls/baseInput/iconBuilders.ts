import type { ElementType } from 'react';
import type { ButtonAttributes } from '../../buttons/ButtonProps';
import type { IconButtonProps } from '../../buttons/IconButton';
import type { IconSpecification } from '../../buttons/iconButtonIconProps';

export const ICON_SIDE = { LEFT: 'left', RIGHT: 'right' } as const;
type IconSide = (typeof ICON_SIDE)[keyof typeof ICON_SIDE];

export const ICON_TYPE = {
  ERROR_ICON: 'ERROR_ICON',
  WARNING_ICON: 'WARNING_ICON',
  SIMPLE_ICON: 'SIMPLE_ICON',
  CUSTOM_ICON: 'CUSTOM_ICON',
  BUTTON: 'BUTTON',
  CUSTOM_ITEM: 'CUSTOM_ITEM',
} as const;
export type IconType = keyof typeof ICON_TYPE;

export const ICON_COLOR = { DEFAULT: 'colorDefault', ACTION: 'colorAction' } as const;
export type IconColor = (typeof ICON_COLOR)[keyof typeof ICON_COLOR];

/** An item left or right of a field's value: an icon, a button or any other component. */
export interface IconItem {
  /** The id of the icon or button, which is unique in the field. */
  id: string;
  type: IconType;
  canRender?: () => unknown;
  /** The space between this icon or button and the text of the input, in px. */
  space?: number;
  /** The component that renders the item. The default depends on `type`: an icon or an icon button. */
  component?: ElementType;
  componentProps?: object;
  isInsideFormControl: true;
  isRequired: false;
  iconName?: IconSpecification;
  color?: IconColor;
  ariaLabel?: string;
  attrs?: ButtonAttributes;
  onClick?: IconButtonProps['onClick'];
  isDisabled?: boolean;
  trackingId?: string;
  isInReadonlyVisible?: boolean;
  isInReadonlyClickable?: boolean;
  buttonProps?: object;
}

export type IconsConfig = { [Side in IconSide]?: { icons: readonly IconItem[] } };

type Fields = { [Name in keyof IconItem]?: IconItem[Name] | null };

/** Collects the properties of an icon or button inside an input, and leaves out the empty ones. */
class IconBuilder {
  protected readonly fields: Fields = { isInsideFormControl: true, isRequired: false };

  /** `ownField` is the property without which the icon or button can't be built, such as `iconName`. */
  constructor(
    private readonly kind: IconType,
    private readonly ownField?: 'iconName' | 'component',
  ) {
    this.fields.type = kind;
  }

  setId(id: Fields['id']) {
    return this.set({ id });
  }
  setCanRender(canRender: Fields['canRender']) {
    return this.set({ canRender });
  }
  setSpace(space: Fields['space']) {
    return this.set({ space });
  }
  setComponentProps(componentProps: Fields['componentProps']) {
    return this.set({ componentProps });
  }
  setIsInReadonlyVisible(isInReadonlyVisible: Fields['isInReadonlyVisible']) {
    return this.set({ isInReadonlyVisible });
  }
  setIsInReadonlyClickable(isInReadonlyClickable: Fields['isInReadonlyClickable']) {
    return this.set({ isInReadonlyClickable });
  }

  build(): IconItem {
    const { ownField, kind, fields } = this;
    // Throws if the icon or component to render is missing, unless `setType` has changed the item's type.
    if (ownField && fields.type === kind && !fields[ownField]) {
      throw new Error(`Base input icon ,type ${kind} : no ${ownField} property specified`);
    }
    if (!fields.id) throw new Error('Base input icon : no id property specified');
    const given = Object.entries(fields).filter(
      ([, value]) => value !== null && value !== undefined,
    );
    return Object.fromEntries(given) as unknown as IconItem;
  }

  protected set(fields: Fields) {
    Object.assign(this.fields, fields);
    return this;
  }
}

/** Builds an icon that only shows what the field is for. */
export class SimpleIconBuilder extends IconBuilder {
  constructor() {
    super(ICON_TYPE.SIMPLE_ICON, 'iconName');
  }
  setIconName(iconName: Fields['iconName']) {
    return this.set({ iconName });
  }
  setColor(color: Fields['color']) {
    return this.set({ color });
  }
}

/** Builds an item beside a field's value that renders a given component. */
export class CustomIconBuilder extends IconBuilder {
  constructor() {
    super(ICON_TYPE.CUSTOM_ITEM, 'component');
  }
  setType(type: Fields['type']) {
    return this.set({ type });
  }
  setComponent(component: Fields['component']) {
    return this.set({ component });
  }
}

export class ButtonIconBuilder extends IconBuilder {
  constructor() {
    super(ICON_TYPE.BUTTON, 'iconName');
  }
  setIconName(iconName: Fields['iconName']) {
    return this.set({ iconName });
  }
  setAriaLabel(ariaLabel: Fields['ariaLabel']) {
    return this.set({ ariaLabel });
  }
  setAttrs(attrs: Fields['attrs']) {
    return this.set({ attrs });
  }
  setOnClick(onClick: Fields['onClick']) {
    return this.set({ onClick });
  }
  setIsDisabled(isDisabled: Fields['isDisabled']) {
    return this.set({ isDisabled });
  }
  setTrackingId(trackingId: Fields['trackingId']) {
    return this.set({ trackingId });
  }
}

/** Builds the config of the icons on one side of a field. */
export class IconsConfigBuilder {
  private side: IconSide = ICON_SIDE.RIGHT;
  private icons: readonly IconItem[] = [];

  setLeft() {
    this.side = ICON_SIDE.LEFT;
    return this;
  }
  setRight() {
    this.side = ICON_SIDE.RIGHT;
    return this;
  }
  setIcons(...icons: IconItem[]) {
    this.icons = icons;
    return this;
  }
  build(): IconsConfig {
    return { [this.side]: { icons: this.icons } };
  }
}

/** Merges an input's own icons with those from its props. Its own icons stand at the outer edges. */
export function mergeIconsConfig({
  customConfig,
  componentConfig,
}: {
  customConfig?: IconsConfig | null;
  componentConfig?: IconsConfig | null;
}): IconsConfig | null {
  const merged: IconsConfig = {};
  for (const side of Object.values(ICON_SIDE)) {
    const custom = customConfig?.[side];
    const own = componentConfig?.[side];
    if (!custom && !own) continue;
    const parts = side === ICON_SIDE.LEFT ? [own, custom] : [custom, own];
    merged[side] = { icons: parts.flatMap((part) => part?.icons ?? []) };
  }
  return Object.keys(merged).length ? merged : null;
}
