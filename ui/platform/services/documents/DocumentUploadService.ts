import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { isUnreachable, isWebPage } from '../../core/http/BaseService';
import type { FullResponse } from '../../core/http/requestTypes';
import { ServerErrorHandler } from '../../core/http/ServerErrorHandler';
import {
  createFailure,
  type HeaderRecord,
  type RequestFailure,
  sendRequest,
} from '../../core/http/transport';
import { isObject } from '../../runtime/objects/objectUtils';
import '../../core/http/texts';
import { DataService, EXPLAINED_IN_PLACE } from '../DataService';
import type {
  DocumentUploadRequest,
  UploadedDocuments,
  UploadedFileRecord,
  UploadResult,
} from './uploadedFiles';
import './texts';

/** The time limit for uploading a file, in ms. */
const UPLOAD_TIMEOUT = 3_600_000;

type Id = string | number;
type Metadata = Record<string, unknown> & { isApplicantView?: boolean };

/**
 * Uploads documents and changes their metadata. A new document is registered first. Its content is then sent
 * to the address in the document's record, which may be on another server.
 */
class DocumentUploadServiceClass extends DataService {
  readonly uploadFile = async (request: DocumentUploadRequest): Promise<UploadResult> => {
    const { file, isApplicantView, isReturnErrors } = request;
    const metadata = { ...toMetadata(request), isApplicantView };
    const { headers } = await this.createUploadDocumentMetadata(metadata, isReturnErrors);
    // Without a location in the response, no document was registered.
    if (!headers.location) {
      return this.documentOperationErrorHandler(createFailure({ status: 500 }), isReturnErrors);
    }
    const { location } = headers;
    const record = await this.getUploadDocumentMetadata(
      location,
      toProfileHeader(isApplicantView),
      isReturnErrors,
    ).catch(async (failure) => {
      // The new document is deleted, since it has no content.
      await this.discard(location);
      throw failure;
    });
    const { content_rw, content_w, delete: deletion } = record._links ?? {};
    try {
      return await sendContent(content_rw || content_w, file, record);
    } catch (failure) {
      if (deletion) await this.discard(deletion);
      return this.documentOperationErrorHandler(failure as RequestFailure, isReturnErrors);
    }
  };

  /** Resolves with `undefined` if only the document's metadata change. */
  async updateFile(request: DocumentUploadRequest, id: Id) {
    const { file, isReturnErrors, isFileHasChanged = true } = request;
    const metadata = toMetadata(request);
    const answer = await this.updateDocumentMetadata(metadata, id, isReturnErrors);
    if (!hasContent(answer)) await this.checkUpdate(metadata, id, isReturnErrors);
    if (!isFileHasChanged) return undefined;
    const record = await this.getUploadDocumentMetadata(
      getDocumentsPath(id),
      undefined,
      isReturnErrors,
    );
    return this.upload(record._links?.content_rw, file, record, isReturnErrors);
  }

  readonly getUploadedDocumentByDocId = (id: Id) =>
    this.read<UploadedFileRecord>(getDocumentsPath(id));

  getFileMetaById(id: Id) {
    return this.getUploadedDocumentByDocId(id);
  }

  /** Loads all documents of a type that belong to the record with the id `ownerId`. */
  readonly getUploadedDocuments = (ownerId: Id, type = '') =>
    this.read<UploadedDocuments>(
      getDocumentsPath(),
      { linked_id: encodeURIComponent(ownerId), type: encodeURIComponent(type) },
      undefined,
      EXPLAINED_IN_PLACE,
    );

  readonly deleteFileById = (id: Id) => this.delete(getDocumentsPath(id));

  /**
   * Accepts the delete link of a record, or any path of the service to a file. A file that the service
   * doesn't find counts as deleted, since the response to an earlier request may have been lost.
   */
  deleteFile(address: string) {
    return this.delete(address, undefined, undefined, {
      errorHandler: (failure) =>
        failure.status === 404 && isObject(failure.responseJSON)
          ? undefined
          : this.documentOperationErrorHandler(failure),
    });
  }

  createUploadDocumentMetadata(
    { isApplicantView, ...metadata }: Metadata,
    isReturnErrors?: boolean,
  ) {
    return this.post<FullResponse>(getDocumentsPath(), metadata, toProfileHeader(isApplicantView), {
      ...getOptions(isReturnErrors),
      fullResponse: true,
    });
  }

  updateDocumentMetadata(metadata: Metadata, id: Id, isReturnErrors?: boolean) {
    return this.put(getDocumentsPath(id), metadata, undefined, getOptions(isReturnErrors));
  }

  /** After an empty response, checks whether the service has stored the new metadata. */
  private async checkUpdate(metadata: Metadata, id: Id, isReturnErrors?: boolean) {
    const stored: object = await this.getUploadDocumentMetadata(
      getDocumentsPath(id),
      undefined,
      isReturnErrors,
    );
    const isSaved = ['display_name', 'description'].every((name) => {
      const [sent, kept] = [metadata[name], Reflect.get(stored, name)];
      return !sent || kept === undefined || String(kept).trim() === String(sent).trim();
    });
    if (!isSaved) {
      const responseJSON = { message: localize('core.serverError') };
      const failure = { ...createFailure({ status: 500 }), responseJSON };
      await this.documentOperationErrorHandler(failure, isReturnErrors);
    }
  }

  getUploadDocumentMetadata(address: string, headers?: HeaderRecord, isReturnErrors?: boolean) {
    return this.read<UploadedFileRecord>(address, undefined, headers, getOptions(isReturnErrors));
  }

  /** Gives a document its content. A failure leaves the document as it was. */
  async upload(
    link: string | undefined,
    file: File,
    record: UploadedFileRecord,
    isReturnErrors?: boolean,
  ): Promise<UploadResult> {
    try {
      return await sendContent(link, file, record);
    } catch (failure) {
      return this.documentOperationErrorHandler(failure as RequestFailure, isReturnErrors);
    }
  }

  /** Shows why a file was refused, or rejects with the messages. */
  documentOperationErrorHandler(failure: RequestFailure, isReturnErrors = false): Promise<never> {
    if (isUnreachable(failure)) {
      return ServerErrorHandler.offlineHandler(!isReturnErrors, failure, true);
    }
    const explained = { ...failure, responseJSON: explain(failure.responseJSON) };
    return isReturnErrors
      ? ServerErrorHandler.rawErrorsHandler(explained)
      : ServerErrorHandler.handler(explained);
  }

  private async discard(address: string) {
    try {
      await this.delete(address, undefined, undefined, { isBackground: true });
    } catch (error) {
      console.warn('A document without content stays behind', error);
    }
  }
}

const hasContent = (answer: unknown) => Object.keys(Object(answer)).length > 0;

function getDocumentsPath(id?: Id) {
  const path = `/v2/companies/${User.company?.id}/ids`;
  return id === undefined ? path : `${path}/${encodeURIComponent(id)}`;
}

const getOptions = (isReturnErrors = false) => (isReturnErrors ? EXPLAINED_IN_PLACE : undefined);

const toProfileHeader = (isApplicantView = false) => ({
  'X-User-Profile-Type': isApplicantView ? 'Applicant' : 'Employee',
});

function toMetadata(request: DocumentUploadRequest): Metadata {
  const { id, type, file, documentType } = request;
  const optional = {
    description: request.description,
    attributes: request.attributes,
    document_type: documentType && { id: documentType },
    display_name: request.displayName,
    file_date: request.fileDate,
  };
  return {
    linked_id: id,
    file_name: file.name,
    file_size: file.size,
    type,
    ...Object.fromEntries(Object.entries(optional).filter(([, value]) => value)),
  };
}

/** Sends the file as it is. Callers handle errors, since the address may be on another server. */
async function sendContent(link: string | undefined, file: File, meta: UploadedFileRecord) {
  if (!link) throw createFailure({ status: 403 });
  const request = { method: 'POST', url: link, body: file, answerTimeout: UPLOAD_TIMEOUT };
  const answer = await sendRequest(request).promise;
  if (isWebPage(answer.data)) throw createFailure({ ...answer, text: String(answer.data) });
  return { success: true, meta };
}

function explain(body: unknown) {
  if (!isObject(body)) return toMessages(localize('core.theFileWasRejected'));
  return body.message ? toMessages(String(body.message)) : body;
}

const toMessages = (text: string) => ({ user_messages: [{ severity: 'ERROR', text }] });

export const DocumentUploadService = new DocumentUploadServiceClass();
