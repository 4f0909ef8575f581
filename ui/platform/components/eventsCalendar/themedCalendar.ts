import { getBestContrastColor } from '../../runtime/theme/colorUtils';
import type { ThemedProps } from '../theming/withThemedStyles';

/** The calendar's column titles have the brand's colour as their background. */
export function getHeaderStyle({ theme: { main } }: ThemedProps) {
  const color = main?.primaryColor;
  if (!color) return undefined;
  return `background-color: ${color} !important; color: ${getBestContrastColor(color, '#ffffff', '#16252b')};`;
}

/** Highlights the number of today's date. */
export function getDayNumberStyle({
  theme: { main },
  isToday,
}: ThemedProps & { isToday: boolean }) {
  const { tertiary1, primaryColor } = main ?? {};
  if (!isToday || !tertiary1 || !primaryColor) return undefined;
  return `background-color: ${tertiary1} !important; border-color: ${primaryColor} !important; color: ${getBestContrastColor(tertiary1, '#ffffff', '#16252b')};`;
}
