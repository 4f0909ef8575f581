import { BaseInputContext } from './baseInputContexts';
import {
  ButtonIconBuilder,
  CustomIconBuilder,
  ICON_COLOR,
  IconsConfigBuilder,
  mergeIconsConfig,
  SimpleIconBuilder,
} from './iconBuilders';

/** What callers take from the input that they use. */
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
