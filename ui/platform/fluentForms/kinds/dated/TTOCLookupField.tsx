/*
 * Shows the current value of a history in a combo box and opens a popup to edit all its rows.
 * Clearing the combo box and editing in the popup both go through changeRows, which rebuilds the
 * whole field value, so the list and the current value stay in step. The popup exists only if the
 * settings have a renderConfig.
 */
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { SingleSelectLookupComboBox } from '../../../components/comboBoxes/lookup/SingleSelectLookupComboBox';
import type { EffectiveDatedRenderConfig } from '../../../components/datedRows/EffectiveDatedRenderConfig';
import { getLabelText } from '../../../components/formControls/control/getLabelText';
import { PopupPortal } from '../../../components/popups/PopupPortal';
import { buildLookupFieldComponent } from '../../frame/buildFieldComponent';
import type { RendererProps } from '../../frame/fieldContract';
import { TTOCPopup } from './TTOCPopup';
import {
  buildTTOCValue,
  getCurrentTTOC,
  getTTOCRows,
  removeTTOC,
  type TTOCRow,
  type TTOCValue,
} from './ttocHistory';

interface Settings {
  /** Defines the input for a value of the history. Without it, the history can't be edited. */
  renderConfig?: EffectiveDatedRenderConfig;
}

/**
 * The text can't be typed, so changes of the input text need no handling.
 */
const ignore = () => {};

function TTOCLookup({ input, settings, updateField }: RendererProps<TTOCValue, Settings>) {
  const { value } = input;
  const [isPopupOpen, setIsPopupOpen] = useState(false);
  // A ref lets the popup read the latest state through isLeft when it is asked to close, without
  // another render.
  const isLeft = useRef(false);
  // Setting false on mount matters because React's Strict Mode runs the cleanup and then the
  // effect again in development; otherwise the ref would stay true for a mounted field.
  useLayoutEffect(() => {
    isLeft.current = false;
    return () => {
      isLeft.current = true;
    };
  }, []);

  // A history that is a plain list has no current value, so the combo box stays empty for it.
  const current = getCurrentTTOC(value);
  const name = current?.display_name ?? '';
  // The name serves as both id and label, so the single option always matches the value passed to
  // the combo box.
  const options = useMemo(() => (name ? [{ id: name, display_name: name }] : []), [name]);
  const rows = useMemo(() => getTTOCRows(value), [value]);
  // The rows are read from the field at the time of the update, not from this render, so a removal
  // applies to the newest history.
  const changeRows = (change: (newest: readonly TTOCRow[]) => readonly TTOCRow[]) =>
    updateField((field) =>
      field.setValue(buildTTOCValue(change(getTTOCRows(field.getValue() as TTOCValue)))),
    );

  return (
    <>
      <SingleSelectLookupComboBox
        {...input}
        value={name}
        options={options}
        isReadOnlyInput
        labelFieldName="display_name"
        valueFieldName="id"
        onInputChange={ignore}
        onOpenLookup={() => setIsPopupOpen(true)}
        onChange={(chosen) => {
          // Only clearing has an effect: it removes the current value's rows, or empties the row
          // if it is locked. buildTTOCValue then picks the latest earlier value, if there is one.
          if (!chosen && current) changeRows((newest) => removeTTOC(newest, current.id));
        }}
      />
      {settings.renderConfig && (
        <PopupPortal id="ttoc-popup" isOpened={isPopupOpen} onClose={() => setIsPopupOpen(false)}>
          <TTOCPopup
            name={input.name}
            label={getLabelText(input.label)}
            rows={rows}
            renderConfig={settings.renderConfig}
            isRequired={input.required}
            isLeft={() => isLeft.current}
            onChange={(changed) => changeRows(() => changed)}
          />
        </PopupPortal>
      )}
    </>
  );
}

/** Shows which value of a history with dates is effective today. A popup edits the whole history. */
export const TTOCLookupField = buildLookupFieldComponent<TTOCValue, Settings>({
  name: 'TTOCLookupField',
  formatReadOnlyValue: (value) => getCurrentTTOC(value)?.display_name,
  Component: TTOCLookup,
});
