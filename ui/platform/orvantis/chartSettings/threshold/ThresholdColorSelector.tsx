/*
 * Shows a colour as a button and lets the user pick another in a popup. The popup keeps its own
 * pick while the user tries colours, and hands it to `onSelect` on Apply; closing it otherwise
 * leaves the caller's colour alone. The popup's element is built on click, with the colour and the
 * callback of that moment, so `onSelect` should not rely on values that may be outdated by the
 * time of Apply.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ColorPalettePickerContainer } from '../../../components/colors/ColorPalettePickerContainer';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../../../components/popups/ViewPopupService';
import '../EditPanel.css';
import '../texts';

interface ThresholdColorSelectorProps {
  /**
   * Without a colour, both the button and the popup start from the default, `#FF0000`.
   */
  color?: string;
  paletteTitle: string;
  onSelect: (color: string) => void;
}

/** A button in the selected colour that opens the palette. */
export const ThresholdColorSelector = ({
  color = '#FF0000',
  paletteTitle,
  onSelect,
}: ThresholdColorSelectorProps) => (
  <button
    type="button"
    className="c-edit-chart__color"
    style={{ backgroundColor: color }}
    aria-label={localize('hr.color')}
    title={localize('hr.color')}
    onClick={() =>
      ViewPopupService.showPopup({
        id: 'THRESHOLD_COLOR_SELECTOR_ID',
        componentElement: (
          <ThresholdColorSelectorPopup
            color={color}
            paletteTitle={paletteTitle}
            onApply={onSelect}
          />
        ),
      })
    }
  />
);

interface ThresholdColorSelectorPopupProps extends ShownInPopup {
  color: string;
  paletteTitle: string;
  onApply: (color: string) => void;
}

function ThresholdColorSelectorPopup({
  color,
  paletteTitle,
  onApply,
  close,
}: ThresholdColorSelectorPopupProps) {
  // `color` is read once, when the popup mounts. From then on `picked` is independent of it.
  const [picked, setPicked] = useState(color);
  return (
    <PopupWrapper width={POPUP_WIDTH.AUTO} onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('reports.pivotPopups.colorPalettePickerPopup.title')} />
      <PopupWrapper.Body>
        <ColorPalettePickerContainer
          title={paletteTitle}
          colorValue={picked}
          onSetColorValue={setPicked}
        />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.close')} onClick={() => close?.()} />
        <StyledButton
          primary
          label={localize('core.apply')}
          onClick={() => {
            // The pick is handed over before the popup closes. `close` is optional in the props,
            // hence the `?.`.
            onApply(picked);
            close?.();
          }}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
