import { User } from '@tovu/runtime';
import { keepSignature } from '../../core/http/signature';
import type { HeaderRecord } from '../../core/http/transport';
import { DataService, EXPLAINED_IN_PLACE } from '../../services/DataService';
import {
  type SignatureConfigAnswer,
  SignatureConfigTransformer,
} from './SignatureConfigTransformer';

/** The token goes with the next request that needs a signature. */
export interface SigningAnswer {
  token: string;
  /** For how many ms the token serves. */
  ttl: number;
  [field: string]: unknown;
}

interface SignedObject {
  /** What is being signed, a `SIGNATURE_CONTEXT`. */
  signatureContext?: string;
  signableObjectId?: string | number;
}

interface Signing extends SignedObject {
  /** What was typed or drawn, or what a fingerprint has released. */
  signature: string | null;
  key?: string;
  signatureType?: string;
  /** The step of a workflow that asks for the signature. */
  stepId?: string | number;
  isBiometric?: boolean;
}

class SignatureServiceClass extends DataService {
  /** How an account signs: the signed-in one, when none is given. */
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

  /** Signs. A refusal rejects with its messages, and shows none. */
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
