import { BaseInputContext } from './baseInputContexts';
import {
  ButtonIconBuilder,
  CustomIconBuilder,
  ICON_COLOR,
  IconsConfigBuilder,
  mergeIconsConfig,
  SimpleIconBuilder,
} from './iconBuilders';

/** Static members of all inputs, so that owners don't need further imports. */
export const baseInputStatics = {
  ICON_COLOR,
  ICONS_COLOR: ICON_COLOR,
  IconsConfigBuilder,
  SimpleIconBuilder,
  CustomIconBuilder,
  ButtonIconBuilder,
  mergeIconsConfig,
  Context: BaseInputContext,
};
