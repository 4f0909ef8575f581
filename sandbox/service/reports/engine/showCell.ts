import type { ReportColumnFormat } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { LocaleId } from '../../data/locales';
import type { OwnSettings, ReportColumn, Value } from './reportTypes';
import { getFormat } from './typeFormats';
import { isEmpty } from './valueKinds';

/** A column as a view shows it. */
export interface ShownColumn<Row> extends ReportColumn<Row> {
  format?: ReportColumnFormat;
  /** The user's choices in the settings form that only this column has. */
  ownSettings?: OwnSettings;
}

/** The text that users see for a value, or null if there is no value. */
export function showValue<Row>(
  { type, format }: Pick<ShownColumn<Row>, 'type' | 'format'>,
  value: Value,
  locale: LocaleId,
  currency?: string,
) {
  if (isEmpty(value)) return null;
  const { format_string, currency_code } = format ?? {};
  // An amount in another currency than the column's format has to show its own currency.
  const isForeign = currency && currency_code && currency !== currency_code;
  const show = getFormat(type, isForeign ? undefined : format_string);
  return show(value as string, locale, currency || currency_code);
}

export function showText<Row>(column: ShownColumn<Row>, row: Row, locale: LocaleId) {
  const text = showValue(column, column.read(row), locale, column.getCurrency?.(row));
  const { form, ownSettings } = column;
  return form?.write && ownSettings ? form.write(row, text ?? '', ownSettings) : text;
}

export function showCell<Row>(column: ShownColumn<Row>, row: Row, locale: LocaleId) {
  const text = showText(column, row, locale);
  return column.buildCell ? column.buildCell(row, text ?? '') : text;
}
