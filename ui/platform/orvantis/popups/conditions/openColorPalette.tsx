import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import {
  ColorPalettePickerPopupContainer,
  type ColorPaletteProps,
} from './ColorPalettePickerPopupContainer';

/** Chooses the colours of a text and of what lies behind it. */
export const openColorPalette = (props: ColorPaletteProps) =>
  ViewPopupService.showPopup({
    baseId: 'color_palette_picker',
    componentElement: <ColorPalettePickerPopupContainer {...props} />,
  });
