import { a2hex, hex2a } from '../../core/text/hexText';
import { isDefined } from '../../runtime/objects/objectUtils';

export type ReportParameters = Readonly<Record<string, unknown>>;

/** Returns a text such as "PayPeriod=2&Status=A", unescaped: addresses contain it in hexadecimal form. */
export const serializeReportParameters = (parameters: ReportParameters = {}) =>
  Object.entries(parameters)
    .filter(([, value]) => isDefined(value))
    .map(([name, value]) => `${name}=${value}`)
    .join('&');

export function toParametersQuery(parameters?: ReportParameters) {
  const text = serializeReportParameters(parameters);
  return text ? { parameters: a2hex(text) } : undefined;
}

/** `additionalFields` are columns that are loaded even if the view doesn't show them. */
export function toReportQuery(
  parameters?: ReportParameters,
  additionalFields?: readonly string[] | null,
) {
  const query = toParametersQuery(parameters);
  if (!additionalFields) return query;
  return { ...query, additional_fields: additionalFields.map(encodeURIComponent).join(',') };
}

/** Returns null if the text is invalid. The report then runs without parameters. */
export function decodeReportParameters(hex?: string | null) {
  if (!hex) return undefined;
  const pairs = hex2a(hex)
    .split('&')
    .map((pair) => pair.split('='));
  if (pairs.some(({ length }) => length !== 2)) return null;
  return Object.fromEntries(pairs) as Record<string, string>;
}
