import { User } from '@tovu/runtime';
import { BaseService } from '../../core/http/BaseService';
import type { FullResponse, RequestOptions } from '../../core/http/requestTypes';
import type { RequestFailure } from '../../core/http/transport';
import type { PageSize } from '../customForms/customFormTypes';

export const PREVIEW_STATUS = {
  OK: 'ok',
  PASSWORD_PROTECTED: 'password-protected',
  ERROR: 'error',
} as const;
export type PreviewStatus = (typeof PREVIEW_STATUS)[keyof typeof PREVIEW_STATUS];

/** The service's message about a document that needs a password. */
const PASSWORD_PROTECTED_MESSAGE = 'file is password protected';

export interface PreviewDocument {
  pages?: {
    /** The number of the document's page, from 1. */
    number: number;
    size?: PageSize;
    /** The address of the page's picture. For a text document, the address of its content as HTML. */
    _links?: { preview?: string };
  }[];
  /** The address of the document's content: `content_rw` if the user may change it, or `content_r`. */
  _links?: { content_rw?: string; content_r?: string };
}

export interface DocumentMarkup {
  html: string;
  previewStatus: PreviewStatus;
}

/** The preview shows errors itself, so the HTTP client opens no dialog for them. */
const ERRORS_IN_PREVIEW: RequestOptions = { isRequired: true, canShowOfflineModal: false };

class FilePreviewServiceClass extends BaseService {
  async getPreviewDoc(docId: number | string, hrActionId?: number | string) {
    const document = encodeURIComponent(docId);
    const path = hrActionId
      ? `/ui/hr-actions/requests/${encodeURIComponent(hrActionId)}/docupload/${document}/preview`
      : `/v2/companies/${User.company?.id}/ids/${document}/preview`;
    const options = { ...ERRORS_IN_PREVIEW, isReturnErrors: true };
    return (await this.get<PreviewDocument>(path, undefined, undefined, options)) ?? {};
  }

  /** Loads a document as HTML. Never rejects: errors are in `previewStatus`. */
  async getHTMLContent(url: string): Promise<DocumentMarkup> {
    try {
      const answer = await this.makeRequest<FullResponse<string>>(
        { type: 'GET', url, cache: false, dataType: 'text' },
        {
          ...ERRORS_IN_PREVIEW,
          fullResponse: true,
          errorHandler: (failure) => Promise.reject(failure),
        },
      );
      const isReadable = answer.statusCode === 200 && answer.data?.trim();
      return isReadable
        ? { html: answer.data, previewStatus: PREVIEW_STATUS.OK }
        : { html: '', previewStatus: PREVIEW_STATUS.ERROR };
    } catch (failure) {
      const isLocked = isPasswordProtected(failure as Partial<RequestFailure>);
      const { PASSWORD_PROTECTED, ERROR } = PREVIEW_STATUS;
      return { html: '', previewStatus: isLocked ? PASSWORD_PROTECTED : ERROR };
    }
  }
}

function isPasswordProtected({ status, responseJSON, responseText }: Partial<RequestFailure>) {
  const { message = responseText } = (responseJSON ?? {}) as { message?: string };
  return status === 400 && message === PASSWORD_PROTECTED_MESSAGE;
}

export const FilePreviewService = new FilePreviewServiceClass();
