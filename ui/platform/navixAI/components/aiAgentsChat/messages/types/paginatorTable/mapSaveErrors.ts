import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';

interface SaveFailure {
  response?: unknown;
  responseJSON?: unknown;
  responseText?: unknown;
  message?: unknown;
}

/** The reasons in the error of a refused save, by the id or the position of the row. */
export function mapSaveErrors(failure: unknown): ReadonlyMap<string, readonly unknown[]> {
  const { response, responseJSON, responseText, message } = Object(failure) as SaveFailure;
  const body = response ?? responseJSON ?? parse(responseText ?? message);
  const entries = isPlainObject(body) ? Object.entries(body) : [];
  return new Map(entries.map(([key, reasons]) => [key, [reasons].flat()]));
}

function parse(text: unknown): unknown {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
}
