import { buildClearIcon, type ClearIconProps } from '../../formControls/baseInput/ClearIcon';
import { type IconsConfig, mergeIconsConfig } from '../../formControls/baseInput/iconBuilders';

/** Adds the icon that clears the field, if there is anything to clear. */
export const addClearIcon = (
  customConfig: IconsConfig | null | undefined,
  clearIcon: ClearIconProps | false,
) =>
  mergeIconsConfig({
    customConfig,
    componentConfig: clearIcon ? { right: { icons: [buildClearIcon(clearIcon)] } } : null,
  });
