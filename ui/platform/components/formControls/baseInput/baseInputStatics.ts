import { BaseInputContext } from './baseInputContexts';
import {
  ButtonIconBuilder,
  CustomIconBuilder,
  ICON_COLOR,
  IconsConfigBuilder,
  mergeIconsConfig,
  SimpleIconBuilder,
} from './iconBuilders';

/** Constants that all inputs have as properties, so that code that renders them needs no imports. */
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
