import { isDarkColor } from '../../runtime/theme/colorUtils';
import { type ThemedProps, withThemedStyles } from '../theming/withThemedStyles';
import { Button } from './Button';
import type { ClassicButtonProps } from './ButtonProps';

interface NoPresetStylesButtonProps extends ClassicButtonProps {
  isThemeEnabled?: boolean;
}

/** A button that looks like text in the theme's colours. */
export const NoPresetStylesButton = withThemedStyles<NoPresetStylesButtonProps>(getStyle)(
  ({ theme, isThemeEnabled, ...props }: NoPresetStylesButtonProps & ThemedProps) => (
    <Button {...props} noPresetStyles />
  ),
);

function getStyle({
  theme: { main, isDarkBackground },
  isThemeEnabled = true,
  primary,
  disabled,
}: NoPresetStylesButtonProps & ThemedProps) {
  if (!isThemeEnabled || disabled) return undefined;
  // On dark backgrounds, the button is only underlined: the theme's colours aren't readable there.
  if (isDarkBackground) return 'text-decoration: underline;';
  const { primaryColor, secondaryColor, colorTheme800 } = main ?? {};
  // Replaces a bright brand colour by its dark shade, which is readable on white.
  const toReadable = (color: string) => (isDarkColor(color) ? color : (colorTheme800 ?? color));
  const declare = (property: string, color?: string) =>
    color ? `${property}: ${toReadable(color)} !important;` : '';
  return `
${primary ? '' : declare('color', primaryColor)}
&:hover { ${declare('color', secondaryColor)} }
&:focus { ${declare('border-color', secondaryColor)} ${declare('color', secondaryColor)} }`;
}
