import { a2hex, hex2a } from '../../core/text/hexText';
import { isDefined } from '../../runtime/objects/objectUtils';

export type ReportParameters = Readonly<Record<string, unknown>>;

/** "PayPeriod=2&Status=A". Nothing is escaped: in addresses the text goes in hexadecimal form. */
export const serializeReportParameters = (parameters: ReportParameters = {}) =>
  Object.entries(parameters)
    .filter(([, value]) => isDefined(value))
    .map(([name, value]) => `${name}=${value}`)
    .join('&');

export function toParametersQuery(parameters?: ReportParameters) {
  const text = serializeReportParameters(parameters);
  return text ? { parameters: a2hex(text) } : undefined;
}

/** The additional fields are columns that come along, whether the view shows them or not. */
export function toReportQuery(
  parameters?: ReportParameters,
  additionalFields?: readonly string[] | null,
) {
  const query = toParametersQuery(parameters);
  if (!additionalFields) return query;
  return { ...query, additional_fields: additionalFields.map(encodeURIComponent).join(',') };
}

/** Null for what can't be read: the report then runs without. */
export function decodeReportParameters(hex?: string | null) {
  if (!hex) return undefined;
  const pairs = hex2a(hex)
    .split('&')
    .map((pair) => pair.split('='));
  if (pairs.some(({ length }) => length !== 2)) return null;
  return Object.fromEntries(pairs) as Record<string, string>;
}
