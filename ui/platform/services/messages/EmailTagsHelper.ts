import { getDate } from '../../core/dates/userDates';
import { isDefined } from '../../runtime/objects/objectUtils';
import type { UploadedFileRecord } from '../documents/uploadedFiles';

interface Pagination {
  pageNumber: number;
  rowsOnPage: number;
}

/** Helpers for the tags, recipients and documents of messages. */
export const EmailTagsHelper = {
  /** Appends the tags to the message, in the format that the service expects. */
  getTagsWithMessage(tags: readonly string[], message?: string | null) {
    const inBraces = tags.map((tag) => `{${tag.replaceAll(',', '')}}`).join('');
    return `${message || ''}${inBraces}`;
  },

  filterRecipientEmail: <Address>(addresses: readonly Address[]) =>
    addresses.filter((address) => address !== '' && address !== undefined),

  filterEmailArray: <Value>(options: readonly { value?: Value }[]) =>
    options.flatMap(({ value }) => (value === undefined ? [] : [value])),

  getDocumentId: <Id>(documents: readonly { id: Id }[]) => documents.map(({ id }) => id),

  /** Converts a message's documents to the rows of a table. */
  filterDocumentData: (documents: readonly UploadedFileRecord[]) =>
    documents.map(({ id, display_name, document_type, file_date, _links }) => ({
      display_name,
      document_type: document_type?.display_name ?? '',
      file_date: getDate(file_date),
      id,
      _links,
    })),

  /** Returns a page of the documents whose name or type contains `query`, which has to be in upper case. */
  getData(documents: readonly UploadedFileRecord[], query: string, pagination: Pagination) {
    const found = documents.filter(({ display_name, type }) =>
      [display_name, type].some((text) => isDefined(text) && text.toUpperCase().includes(query)),
    );
    const first = (pagination.pageNumber - 1) * pagination.rowsOnPage;
    const page = found.slice(first, first + pagination.rowsOnPage);
    return {
      data: EmailTagsHelper.filterDocumentData(page),
      pagination: { ...pagination, totalRows: found.length },
    };
  },
};
