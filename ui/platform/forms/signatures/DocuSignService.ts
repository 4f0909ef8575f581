import { BaseService } from '../../core/http/BaseService';
import type { RequestOptions } from '../../core/http/requestTypes';

export interface DocuSignEnvelope {
  id: string;
  /** Ours at the outside service. */
  integration_key: string;
  linked_object?: { is_locked?: boolean };
  recipient: { id: string };
  _links: {
    /** Where the document is signed. */
    embed_signing: string;
    /** Under which the service's script lies. */
    js_bundle: string;
  };
}

interface EnvelopeRequest {
  objectId?: string | number;
  signatureContext?: string;
  params?: unknown;
}

/** The popup tells of a failure itself. */
const TOLD_IN_POPUP: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };
const BODY_ALONE: RequestOptions = { ...TOLD_IN_POPUP, fullResponse: false };

class DocuSignServiceClass extends BaseService {
  /** Has the service prepare a document for the person. */
  createDocuSignEnvelope({ objectId, signatureContext = '', params }: EnvelopeRequest) {
    const body = { linked_object: { id: objectId }, params };
    const headers = { 'X-SIGNATURE-CONTEXT': signatureContext };
    return this.post<DocuSignEnvelope>('/ui/docusign/envelopes', body, headers, BODY_ALONE);
  }

  /** Tells how the signing has ended. */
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
    return this.post(path, { event_type: eventType }, undefined, TOLD_IN_POPUP);
  }
}

export const DocuSignService = new DocuSignServiceClass();
