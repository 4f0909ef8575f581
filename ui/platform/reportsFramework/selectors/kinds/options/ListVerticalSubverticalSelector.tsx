/*
 * Lets the user choose a vertical and then a subvertical, with values and option lists that
 * `readVerticals` derives from the options and parameters at every render. A new vertical resets
 * the subvertical to all, since the old one may not belong to it. A new subvertical leaves the
 * other parameters as they are.
 */
import { localize } from '@tovu/i18n';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import type { SelectorProps } from '../../SelectorProps';
import { readVerticals } from './verticals';
import './texts';

/** A vertical, and a part of it. */
export function ListVerticalSubverticalSelector({ options, parameters, onChange }: SelectorProps) {
  // Both selects show these derived values rather than the raw parameters.
  const { vertical, subvertical, verticalOptions, subverticalOptions } = readVerticals(
    options,
    parameters,
  );
  return (
    <div className="c-selector-editor__fields">
      <SelectUnified
        label={localize('survey.editorStrings.pv.vertical')}
        options={verticalOptions}
        value={vertical}
        onChange={(value) =>
          onChange({
            ...parameters,
            vertical: value,
            subvertical: GEOGRAPHICAL_CONSTANTS.ALL_VALUE,
          })
        }
      />
      <SelectUnified
        label={localize('survey.editorStrings.pv.subvertical')}
        options={subverticalOptions}
        value={subvertical}
        onChange={(value) => onChange({ ...parameters, subvertical: value })}
      />
    </div>
  );
}
