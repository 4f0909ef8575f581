import { buildClearIcon, type ClearIconProps } from '../../formControls/baseInput/ClearIcon';
import { type IconsConfig, mergeIconsConfig } from '../../formControls/baseInput/iconBuilders';

/** The icons of a field with the one that empties it, while there is something to clear. */
export const addClearIcon = (
  customConfig: IconsConfig | null | undefined,
  clearIcon: ClearIconProps | false,
) =>
  mergeIconsConfig({
    customConfig,
    componentConfig: clearIcon ? { right: { icons: [buildClearIcon(clearIcon)] } } : null,
  });
