import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { focusFirstFocusableItemInContainer } from '../../core/dom/focusableItems';
import { type BaseColorName, findBaseColor } from './baseColors';
import { ColorPalettePickerView } from './ColorPalettePickerView';
import { buildCustomShades } from './customShades';
import { readHexColor } from './hexColorMask';

interface ColorPalettePickerProps {
  title?: string;
  /** The selected colour as "#" and six digits; empty for none. */
  colorValue?: string | null;
  onSetColorValue?: (color: string) => void;
  ref?: Ref<{ focusContent(): void; setInitialFocus(): void }>;
}

/** Offers nine base colours with their shades, and a custom colour with shades of its own. */
export function ColorPalettePickerContainer({
  title = '',
  colorValue,
  onSetColorValue,
  ref,
}: ColorPalettePickerProps) {
  const color = readHexColor(colorValue);
  const base = findBaseColor(color);
  const isCustomColor = color !== '' && !base;
  const [selectedTab, setSelectedTab] = useState<BaseColorName | undefined>(base);
  const [customShades, setCustomShades] = useState<readonly string[]>(() =>
    isCustomColor ? buildCustomShades(color) : [],
  );
  const [lastColor, setLastColor] = useState(color);
  if (color !== lastColor) {
    setLastColor(color);
    // Shows the shades of the new colour. If the colour is cleared, the previous shades stay visible.
    if (color) setSelectedTab(base);
    // Calculates new shades, unless the user has just chosen one of those that are shown.
    if (isCustomColor && !customShades.includes(color)) setCustomShades(buildCustomShades(color));
  }

  const view = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => {
    const focus = () => focusFirstFocusableItemInContainer(view.current);
    return { focusContent: focus, setInitialFocus: focus };
  });
  return (
    <ColorPalettePickerView
      ref={view}
      title={title}
      color={color}
      selectedTab={selectedTab}
      customShades={isCustomColor ? customShades : []}
      onSelectTab={setSelectedTab}
      onChange={(newColor) => onSetColorValue?.(newColor)}
    />
  );
}
ColorPalettePickerContainer.displayName = 'ColorPalettePickerContainer';
