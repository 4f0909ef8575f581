import { buildTextComparison } from '../../../../core/text/compareTexts';
import type { UploadedFileRecord } from '../../../../services/documents/uploadedFiles';

const compareNames = buildTextComparison({ numeric: true, sensitivity: 'base' });

/** Sorts documents by date, latest first, and then by name, where "doc2" comes before "doc10". */
export const sortDocuments = (documents: readonly UploadedFileRecord[]) =>
  documents.toSorted(
    (a, b) =>
      compareDates(b.file_date ?? '', a.file_date ?? '') ||
      compareNames(a.display_name, b.display_name),
  );

const compareDates = (a: string, b: string) => Number(a > b) - Number(a < b);
