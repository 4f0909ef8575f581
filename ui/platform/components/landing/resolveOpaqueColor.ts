import { mixOverlay, rgbaToHex } from '../../runtime/theme/colorUtils';
import { getColorTokenByName } from '../theming/tokensUtils';

export const SURFACE_LIGHT_TOKEN = 'qnt_sys_color_surface_light';

/** The colour as it looks on the light background, or nothing for a colour that can't be seen. */
export function resolveOpaqueColor(color = '') {
  const value = color.startsWith('rgba') ? (rgbaToHex(color) ?? '') : color;
  if (value.startsWith('#') && value.length === 7) return value;
  const alpha = Number.parseInt(value.slice(7, 9), 16) || 0;
  return mixOverlay({
    overlay: value.slice(0, 7) || '#ffffff',
    overlayOpacity: Number(((alpha * 100) / 255).toFixed(2)),
    base: getColorTokenByName(SURFACE_LIGHT_TOKEN),
  });
}
