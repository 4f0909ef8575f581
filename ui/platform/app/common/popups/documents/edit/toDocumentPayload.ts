/*
 * Turns the flat values of the document form into the bodies of two requests: the upload of one
 * document and the shared change of several. Both read the type's id and gather the attributes in
 * the same way, but the shared change first drops empty fields.
 */
import { EDIT_DOCUMENT_FIELDS as FIELDS } from './editDocumentFields';

type Values = Record<string, unknown>;

const ATTRIBUTES = [
  FIELDS.EXTRA_INFO_1,
  FIELDS.EXTRA_INFO_2,
  FIELDS.EXTRA_INFO_3,
  FIELDS.CATEGORY,
  FIELDS.DIRECTORY,
  FIELDS.APPLY_DATA_RETENTION,
  'has_custom_filter',
];

/**
 * Skips undefined but keeps null, false and empty strings, so an upload can still send a cleared
 * field.
 */
const pickAttributes = (values: Values) =>
  Object.fromEntries(
    ATTRIBUTES.flatMap((name) => (values[name] === undefined ? [] : [[name, values[name]]])),
  );

const readTypeId = (values: Values) =>
  (values[FIELDS.DOCUMENT_TYPE] as { id?: unknown } | undefined)?.id;

/** Converts the form's values to an upload request for one document. */
export const toDocumentPayload = (values: Values): Values => ({
  file: values[FIELDS.FILE],
  displayName: values[FIELDS.DISPLAY_NAME],
  fileDate: values[FIELDS.FILE_DATE],
  documentType: readTypeId(values),
  description: values[FIELDS.DESCRIPTION],
  attributes: pickAttributes(values),
});

/** Converts the form's values to a change of several documents. Empty fields change nothing. */
export function toSharedPayload(values: Values): Values {
  const filled = Object.fromEntries(Object.entries(values).filter(([, value]) => value));
  const id = readTypeId(filled);
  const attributes = pickAttributes(filled);
  // Spreading an empty object or 0 adds no key, so an unset type or an empty set of attributes is
  // left out.
  return {
    file_date: filled[FIELDS.FILE_DATE],
    description: filled[FIELDS.DESCRIPTION],
    ...(id ? { document_type: { id } } : {}),
    ...(Object.keys(attributes).length && { attributes }),
  };
}
