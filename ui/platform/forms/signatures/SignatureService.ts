import { User } from '@tovu/runtime';
import { keepSignature } from '../../core/http/signature';
import type { HeaderRecord } from '../../core/http/transport';
import { DataService, EXPLAINED_IN_PLACE } from '../../services/DataService';
import {
  type SignatureConfigAnswer,
  SignatureConfigTransformer,
} from './SignatureConfigTransformer';

/** The result of signing. Its token is sent with the next request that needs a signature. */
export interface SigningAnswer {
  token: string;
  /** How long the signature's token is valid, in ms. */
  ttl: number;
  [field: string]: unknown;
}

interface SignedObject {
  /** What is being signed, a `SIGNATURE_CONTEXT`. */
  signatureContext?: string;
  signableObjectId?: string | number;
}

interface Signing extends SignedObject {
  /** The typed or drawn signature, or the secret that the phone has released after biometrics. */
  signature: string | null;
  key?: string;
  signatureType?: string;
  /** The id of the workflow's step that asks for the signature. */
  stepId?: string | number;
  isBiometric?: boolean;
}

class SignatureServiceClass extends DataService {
  /** Loads the signing method of an account, by default that of the user. */
  async getSignatureConfig({
    aid = User.account_id ?? undefined,
    ...object
  }: SignedObject & { aid?: string | number } = {}) {
    const path = `/ui/accounts/${encodeURIComponent(aid ?? '')}/signature/config`;
    const answer = await this.read<SignatureConfigAnswer>(
      path,
      undefined,
      toHeaders(object),
      EXPLAINED_IN_PLACE,
    );
    return SignatureConfigTransformer.signatureConfig(answer);
  }

  /** Sends a signature. If the service refuses it, this rejects with the messages, and opens no dialog. */
  async getSignature({
    signature,
    key,
    signatureType,
    isBiometric = false,
    ...object
  }: Signing): Promise<SigningAnswer> {
    const query = isBiometric ? '?sign_method=BIOMETRIC' : '';
    const path = `/ui/accounts/${encodeURIComponent(User.account_id ?? '')}/signature${query}`;
    const body = { signature, key, ...(signatureType && { signature_type: signatureType }) };
    const answer = await this.post<SigningAnswer | null>(path, body, toHeaders(object), {
      ...EXPLAINED_IN_PLACE,
      fullResponse: false,
    });
    if (!answer) throw new Error('The service has not answered with a signature.');
    keepSignature(answer);
    return answer;
  }
}

function toHeaders({ signatureContext, signableObjectId, stepId }: Partial<Signing>): HeaderRecord {
  return {
    ...(signatureContext && { 'X-SIGNATURE-CONTEXT': signatureContext }),
    ...(signableObjectId && { 'X-SIGNABLE-OBJECT': String(signableObjectId) }),
    ...(stepId && { 'X-Workflow-Instance-Step-Id': String(stepId) }),
  };
}

export const SignatureService = new SignatureServiceClass();
