/*
 * Registers the English texts of the column settings as soon as the module is imported, which is
 * why the components import it without using a name from it.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Keys combine group and name, and `{0}` and `{1}` take the values passed to `localize`:
 * `reports.wrongColumnWidthValue` with 125 and 700 gives "Enter a width from 125 to 700 pixels."
 */
export const texts = addTexts({
  core: {
    choosePlaceholder: 'Choose or type',
    description: 'Description',
    format: 'Format',
    name: 'Name',
    search: 'Search',
    value: 'Value',
  },
  reports: {
    alignment: 'Alignment',
    column: 'Column',
    columnSettings: 'Column settings',
    customColumnTypeDate: 'Date',
    customColumnTypeMoney: 'Money',
    customColumnTypeNumeric: 'Number',
    customColumnTypeText: 'Text',
    customColumnTypeTime: 'Time',
    customLabel: 'Custom label for “{0}”',
    extraSettingsNotLoaded: 'More settings couldn’t be loaded. They stay as they are.',
    formatLookupTitle: '{0} format',
    formatsNotLoaded: 'The formats couldn’t be loaded. The column keeps its own.',
    notSupportedFormat: 'This format is no longer offered. Choose another one, or none.',
    validWidthRange: 'From {0} to {1} pixels.',
    widthInPixels: 'Width (pixels)',
    wrongColumnWidthValue: 'Enter a width from {0} to {1} pixels.',
  },
});
