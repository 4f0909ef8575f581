import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { CustomIconBuilder, ICON_TYPE } from '../formControls/baseInput/iconBuilders';
import { getLabelText } from '../formControls/control/getLabelText';
import { INPUT_WIDTH_SETTINGS } from '../LibraryConstants';
import { ColorPickerControl, type ColorPickerControlProps } from './ColorPickerControl';
import { readHexColor } from './hexColorMask';
import './ColorPicker.css';
import './texts';

/** All further props go to the text field. */
export interface ColorPickerProps extends Omit<ColorPickerControlProps, 'value' | 'iconsConfig'> {
  /** The selected colour as "#" and six digits. */
  color?: string | null;
  /** What the colour is for; the label by default. */
  titleText?: string;
}

function PickerView({ color, titleText, onChange, ...others }: ColorPickerProps) {
  const title = titleText || getLabelText(others.label) || localize('editor.Color');
  const swatch = new CustomIconBuilder()
    .setId('color-input')
    .setType(ICON_TYPE.BUTTON)
    .setComponent(Swatch)
    .setComponentProps({
      color: readHexColor(color),
      isDisabled: others.isDisabled || others.disabled,
      onChange,
    })
    .build();
  return (
    <ColorPickerControl
      {...others}
      value={color}
      ariaLabel={localize('core.colorPalettePicker.textColorHexadecimalInputField', { title })}
      iconsConfig={{ right: { icons: [swatch] } }}
      onChange={onChange}
    />
  );
}
PickerView.displayName = 'ColorPicker';

/** Shows the colour, and opens the browser's colour picker. */
const Swatch = ({
  color,
  isDisabled,
  onChange,
}: Pick<ColorPickerProps, 'color' | 'isDisabled' | 'onChange'>) => (
  <input
    type="color"
    className={color ? 'c-color-picker' : 'c-color-picker m-empty'}
    aria-label={localize('core.editColor')}
    tabIndex={-1}
    value={color || '#000000'}
    disabled={isDisabled}
    onChange={({ target }) => onChange?.(target.value.toUpperCase())}
  />
);

/** A field for a colour, which can be typed or picked. */
export const ColorPicker = Object.assign(memo(PickerView), { INPUT_WIDTH_SETTINGS });
