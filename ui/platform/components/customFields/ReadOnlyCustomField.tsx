/*
 * Shows a custom field as a label with text, for when it can't be edited. `getValueText` picks the
 * wording by type, and an empty result becomes a dash. Times bypass it, because `TimeText` needs
 * markup for the suffix.
 */
import { localize } from '@tovu/i18n';
import { formatDate } from '../../core/dates/dateFormatUtils';
import { format24hrs } from '../../core/dates/userDates';
import { formatNumber } from '../../core/numbers/numberFormatUtils';
import { getTitleAttribute } from '../formControls/control/inputUtils';
import { readField, toText } from '../selection/selectEntries';
import '../selection/texts';
import type { CustomFieldConfig } from './customFieldConfig';
import './ReadOnlyCustomField.css';

/** A company's custom field, with its value as text. */
export const ReadOnlyCustomField = ({ config }: { config: CustomFieldConfig }) => (
  <div className="c-custom-field">
    <span className="label" {...getTitleAttribute(config.label)}>
      {config.label}
    </span>
    {config.type === 'TIME' ? (
      <TimeText value={toText(config.value)} />
    ) : (
      <span className="u-block">{getValueText(config) || '-'}</span>
    )}
  </div>
);

function getValueText({ type, value, items = [], ...config }: CustomFieldConfig) {
  switch (type) {
    // A boolean without a value reads as "no", so it never becomes a dash.
    case 'BOOLEAN':
      return localize(value ? 'core.yes' : 'core.no');
    // A list stores the text of the chosen option itself, so `items` isn't searched.
    case 'LIST':
      return toText(value) || localize('core.notAnswered');
    case 'ACCOUNT':
      return toText(value instanceof Object ? readField(value, 'display_name') : value);
    case 'DATE':
      // Formats dates such as 2027-03-15. Other texts are already formatted for the user.
      return /^\d{4}-\d\d-\d\d/.test(toText(value)) ? formatDate(toText(value)) : toText(value);
    case 'COMBOBOX': {
      const { valueFieldName = 'index', labelFieldName = 'value' } = config;
      // Both sides are compared as text, so 2 finds the item with `index` 2. A value that matches
      // no item, such as a name the user typed, is shown as it is.
      const item = items.find((each) => toText(readField(each, valueFieldName)) === toText(value));
      return toText(item ? readField(item, labelFieldName) : value);
    }
    case 'CURRENCY':
      return writeMoney(toText(value));
    default:
      // Formats only numbers, since texts are already formatted for the user.
      return typeof value === 'number'
        ? formatNumber(value, { groupSeparator: '' })
        : toText(value);
  }
}

/** Formats an amount. Its digits are grouped only if the stored text has commas. */
function writeMoney(text: string) {
  // Anything but a plain amount is returned unchanged: '1,250.00' passes, while '12,50' doesn't,
  // since a comma must be followed by three digits.
  if (!/^-?(\d+|\d{1,3}(,\d{3})+)(\.\d+)?$/.test(text)) return text;
  const digits = text.replaceAll(',', '');
  // '1,250.00' becomes '1250.00' and differs from the stored text, so the default grouping
  // applies. A stored '1250.00' stays equal and gets no separator.
  return formatNumber(digits, digits === text ? { groupSeparator: '' } : undefined);
}

function TimeText({ value }: { value: string }) {
  if (!value || value === 'Invalid date') return null;
  // Without a space in the formatted time there is no suffix, and the time stands alone.
  const [time, suffix] = format24hrs(value).split(' ');
  return (
    <span className="u-block">
      {time}
      {suffix && (
        <>
          {' '}
          <span className="ampm">{suffix}</span>
        </>
      )}
    </span>
  );
}
