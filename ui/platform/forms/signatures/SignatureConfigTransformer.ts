/*
 * Turns the service's answer about a signing method into what a signature popup needs: the field's
 * name, label, type and length, and the instructions as HTML. The method's code is looked up in
 * `METHODS`, and a code that is not found there is treated as a password. `describeMethod` words
 * the instructions by the same rule, so the text and the field agree. Messages about failed
 * requests are joined here too.
 */
import { localize } from '@tovu/i18n';
import type { ServerFailure } from '../../core/http/serverMessages';
import { escapeText } from '../../core/text/escapeText';
import { buildMessage } from '../../core/text/messages';
import { BaseTransformer } from '../../core/transformers/BaseTransformer';
import './texts';

export interface SignatureConfigAnswer {
  /** The code of the user's signing method, such as "NAME_ENTRY". */
  signature: string;
  first_name?: string;
  last_name?: string;
  full_name?: string;
}

/** The user's signing method, with the texts for it. */
export interface SignatureConfig {
  /** The code of the signing method, which may be unknown to the client. */
  type: string;
  /** The name of the field for the signature. The external signing service has no such field. */
  fieldName?: string;
  fieldLabel?: string;
  fieldType?: 'password' | 'text';
  maxLength: number;
  fullName?: string;
  /** Instructions for signing, as HTML. */
  warnMsg: string;
}

/**
 * Without a `label` the method has no field, and the resulting configuration has neither a label
 * nor a field type. With a label but no `fieldType`, the input is of type "password".
 */
interface Method {
  fieldName?: string;
  /** The text key of the signature field's label. Sentences such as "Type your password" use `word`. */
  label?: string;
  word: string;
  fieldType?: 'text';
}

const METHODS: Record<string, Method> = {
  DOCUSIGN: { word: 'core.docusign' },
  BSN: { fieldName: 'bsn', label: 'core.bsn', word: 'core.bsn' },
  LAST_4_OF_BSN: { fieldName: 'bsnLast4', label: 'core.bsnLast4', word: 'core.bsn' },
  SSN: { fieldName: 'ssn', label: 'core.ssn', word: 'core.ssn' },
  LAST_4_OF_SSN: { fieldName: 'ssnLast4', label: 'core.ssnLast4', word: 'core.ssn' },
  SIN: { fieldName: 'sin', label: 'core.sin', word: 'core.sin' },
  LAST_4_OF_SIN: { fieldName: 'sinLast4', label: 'core.sinLast4', word: 'core.sin' },
  NIN: { fieldName: 'nin', label: 'core.nin', word: 'core.nin' },
  LAST_4_OF_NIN: { fieldName: 'ninLast4', label: 'core.ninLast4', word: 'core.nin' },
  PRIMARY_NATIONAL_ID: {
    fieldName: 'primaryNationalId',
    label: 'core.primaryNationalId',
    word: 'core.primaryNationalId',
  },
  LAST_4_OF_PRIMARY_NATIONAL_ID: {
    fieldName: 'primaryNationalIdLast4',
    label: 'core.primaryNationalIdLast4',
    word: 'core.primaryNationalId',
  },
  NAME_ENTRY: {
    fieldName: 'fullEmployeeName',
    label: 'core.fullName',
    word: 'core.nameEntry',
    fieldType: 'text',
  },
  WET: {
    fieldName: 'wetSignature',
    label: 'core.signature',
    word: 'core.wetSignature',
    fieldType: 'text',
  },
};
/**
 * Kept out of `METHODS`, so that comparing with this object shows whether a code was unknown.
 */
const PASSWORD: Method = { fieldName: 'password', label: 'core.password', word: 'core.password' };

const LAST_FOUR = 'LAST_4_OF_';

class SignatureConfigTransformerClass extends BaseTransformer {
  signatureConfig(answer: SignatureConfigAnswer): SignatureConfig {
    const { signature: type, first_name, last_name, full_name } = answer;
    // `Object.hasOwn` keeps a code such as "constructor" from finding a property that every object
    // inherits.
    const method = (Object.hasOwn(METHODS, type) && METHODS[type]) || PASSWORD;
    const { fieldName, label, fieldType = 'password' } = method;
    // For example, "LAST_4_OF_SSN" gets a `maxLength` of 4 and "SSN" gets 64. An unknown
    // "LAST_4_OF_XYZ" falls back to the password, so it gets 64 as well. Codes that end in "BSN",
    // including "LAST_4_OF_BSN", get no `fullName`.
    return {
      type,
      fieldName,
      fieldLabel: label && localize(label),
      fieldType: label ? fieldType : undefined,
      maxLength: type.startsWith(LAST_FOUR) && method !== PASSWORD ? 4 : 64,
      ...(!type.endsWith('BSN') && {
        fullName: type === 'NAME_ENTRY' ? full_name : `${first_name} ${last_name}`,
      }),
      warnMsg: describeMethod(answer, localize(method.word)),
    };
  }

  /** The service's messages about a failed request. */
  transformErrors({ responseJSON }: ServerFailure) {
    // Without a JSON body or messages the result is an empty string. The texts "A" and "B" become
    // "A. B".
    const { user_messages = [] } = (responseJSON ?? {}) as ServerFailure;
    return user_messages.map(({ text }) => text).join('. ');
  }
}

/**
 * The result is used as HTML, so the names and the word are escaped before they are put into a
 * template.
 */
function describeMethod(answer: SignatureConfigAnswer, word: string) {
  const { signature, first_name, last_name, full_name } = answer;
  if (signature === 'WET') return localize('core.useWetSignatureMsgBottom');
  if (signature === 'NAME_ENTRY') {
    // Escaped before it is wrapped, so that the span stays markup while the name is plain text.
    const name = `<span class="u-medium-font">${escapeText(full_name)}</span>`;
    // This template takes the word first and then the name, whereas the templates below take the
    // names first.
    return buildMessage(localize('core.pleaseTypeYourNameEntry'), escapeText(word), name);
  }
  // An unknown code with this prefix is asked for as a whole password, in line with its
  // `maxLength` of 64.
  const isLastFour = signature.startsWith(LAST_FOUR) && Object.hasOwn(METHODS, signature);
  const template = localize(isLastFour ? 'core.pleaseTypeLast4' : 'core.pleaseTypeYour');
  return buildMessage(template, ...[first_name, last_name, word].map(escapeText));
}

export const SignatureConfigTransformer = new SignatureConfigTransformerClass();
