/*
 * Edits copies of two colours in local state and shows them on a sample text. The caller gets
 * nothing until the changes are applied, and then `onUpdate` receives both colours at once.
 * `useEditedPopup` learns whether anything differs from the opened colours and provides the
 * closing and applying.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { ColorPalettePickerContainer } from '../../../components/colors/ColorPalettePickerContainer';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { Tab, TabsSet } from '../../../components/tabs/TabsSet';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import './texts';

interface Colors {
  color: string;
  backgroundColor: string;
}

export interface ColorPaletteProps extends Colors {
  onUpdate: (colors: Colors) => void;
}

/**
 * The names are keys of `Colors` as well as the ids of the tabs. `as const` keeps them literal, so
 * that `colors[name]` has a known type.
 */
const PARTS = [
  { name: 'color', label: 'reports.pivotPopups.colorPalettePickerPopup.textColor' },
  { name: 'backgroundColor', label: 'reports.pivotPopups.colorPalettePickerPopup.highlightColor' },
] as const;

/** Selects the colour and the background of a text, with a preview of both. */
export function ColorPalettePickerPopupContainer({
  color,
  backgroundColor,
  onUpdate,
  ...popupProps
}: ColorPaletteProps & EditedPopupProps) {
  // In upper case, so that `#ff0000` and a picked `#FF0000` count as the same colour.
  const opened = {
    color: color.toUpperCase(),
    backgroundColor: backgroundColor.toUpperCase(),
  };
  const [colors, setColors] = useState(opened);
  // Compares with the opened colours, so picking another colour and then the first one again is no
  // change.
  const isChanged = PARTS.some(({ name }) => colors[name] !== opened[name]);
  const popup = useEditedPopup(popupProps, isChanged);
  // Each palette changes its own part. The update starts from the latest state, so the other
  // colour is kept.
  const palettes = PARTS.map(({ name, label }) => ({
    id: name,
    label: localize(label),
    palette: (
      <ColorPalettePickerContainer
        key={name}
        title={localize(label)}
        colorValue={colors[name]}
        onSetColorValue={(picked) => setColors((old) => ({ ...old, [name]: picked }))}
      />
    ),
  }));
  // The hook for the breakpoint is called in the condition itself, so it runs in every render, as
  // React requires.
  return (
    <PopupWrapper width={POPUP_WIDTH.AUTO} onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.pivotPopups.colorPalettePickerPopup.title')} />
      <PopupWrapper.Body>
        {useIsMobileBreakpoint() ? (
          <TabsSet>
            {palettes.map(({ id, label, palette }) => (
              <Tab key={id} id={id} label={label} trackingId={`explorer-palette-${id}`}>
                {palette}
              </Tab>
            ))}
          </TabsSet>
        ) : (
          <div className="c-colors-palettes">{palettes.map(({ palette }) => palette)}</div>
        )}
        <div className="c-colors-preview">
          <h3>{localize('core.preview')}</h3>
          <p style={colors}>
            {localize('reports.pivotPopups.colorPalettePickerPopup.textExample')}
          </p>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons popup={popup} onApply={() => popup.apply(() => onUpdate(colors))} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
