import { BaseService } from '../../core/http/BaseService';
import type { RequestOptions } from '../../core/http/requestTypes';

export interface DocuSignEnvelope {
  id: string;
  /** Identifies the client at the external signing service. */
  integration_key: string;
  linked_object?: { is_locked?: boolean };
  recipient: { id: string };
  _links: {
    /** The address at which the document is signed. */
    embed_signing: string;
    /** The address of the signing service's script. */
    js_bundle: string;
  };
}

interface EnvelopeRequest {
  objectId?: string | number;
  signatureContext?: string;
  params?: unknown;
}

/** The signature popup shows errors itself, so the HTTP client opens no dialog for them. */
const ERRORS_IN_POPUP: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };
const BODY_ALONE: RequestOptions = { ...ERRORS_IN_POPUP, fullResponse: false };

class DocuSignServiceClass extends BaseService {
  /** Makes the service prepare a document for the user to sign. */
  createDocuSignEnvelope({ objectId, signatureContext = '', params }: EnvelopeRequest) {
    const body = { linked_object: { id: objectId }, params };
    const headers = { 'X-SIGNATURE-CONTEXT': signatureContext };
    return this.post<DocuSignEnvelope>('/ui/docusign/envelopes', body, headers, BODY_ALONE);
  }

  /** Reports to the service how the signing has ended. */
  createEnvelopeStatus({
    envelopeId,
    recipientId,
    eventType,
  }: {
    envelopeId: string;
    recipientId: string;
    eventType: string;
  }) {
    const [envelope, recipient] = [envelopeId, recipientId].map(encodeURIComponent);
    const path = `/ui/docusign/envelopes/${envelope}/recipients/${recipient}/callback`;
    return this.post(path, { event_type: eventType }, undefined, ERRORS_IN_POPUP);
  }
}

export const DocuSignService = new DocuSignServiceClass();
