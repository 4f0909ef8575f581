import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { buildDataTestKey } from '../../../core/react/componentUtils';
import { useBackgroundModifiers } from '../../../core/react/hooks/modifierHooks';
import { LightBackgroundThemingComp } from '../../theming/themeSurfaces';
import { ICON_COLOR, ICON_TYPE, type IconColor, type IconType } from './iconBuilders';

const TYPE_CLASSES: Record<IconType, string> = {
  [ICON_TYPE.ERROR_ICON]: 'm-icon m-error',
  [ICON_TYPE.WARNING_ICON]: 'm-icon m-warning',
  [ICON_TYPE.SIMPLE_ICON]: 'm-icon',
  [ICON_TYPE.CUSTOM_ICON]: 'm-icon',
  [ICON_TYPE.BUTTON]: 'm-button',
  [ICON_TYPE.CUSTOM_ITEM]: '',
};

interface BaseInputIconItemProps {
  type: IconType;
  iconName?: string;
  isLeft?: boolean;
  color?: IconColor;
  /** The name of the input that the icon belongs to. */
  name?: string;
  isInReadonlyClickable?: boolean;
  /** The space between the icon and the field's text, in px. */
  space?: number;
  isReadOnly?: boolean;
  children?: ReactNode;
}

/** The container of an icon in a field. */
export const BaseInputIconItem = ({
  type,
  iconName,
  isLeft,
  color,
  name,
  isInReadonlyClickable,
  space,
  isReadOnly,
  children,
}: BaseInputIconItemProps) => (
  <span
    className={classNames(
      'c-form-control__item',
      iconName,
      TYPE_CLASSES[type],
      color === ICON_COLOR.ACTION && 'm-link-color',
      isInReadonlyClickable && 'm-in-readonly-clickable',
    )}
    style={space ? { [isLeft ? 'marginRight' : 'marginLeft']: space } : undefined}
    data-test={buildDataTestKey(name, 'form-control__item', iconName)}
  >
    {useBackgroundModifiers().length > 0 && !isReadOnly ? (
      // Fields are white on dark backgrounds, too, so their icons are dark.
      <LightBackgroundThemingComp>{children}</LightBackgroundThemingComp>
    ) : (
      children
    )}
  </span>
);
BaseInputIconItem.displayName = 'BaseInputIconItem';
