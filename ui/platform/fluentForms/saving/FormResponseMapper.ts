import type { UserMessage } from '../../core/http/serverMessages';
import { FLUENT_FORM_MESSAGE_TYPE, type FormMessage } from '../../forms/pageModel';
import { SERVER_MESSAGE_SEVERITY } from '../form/VALIDATION_RULES';
import { readAnswerMessages } from '../listPages/readAnswerMessages';

/** The part of a response that a form needs. */
export interface MappedFormResponse {
  messages?: FormMessage[];
}

const { ERROR, SUCCESS, WARNING } = FLUENT_FORM_MESSAGE_TYPE;
const TYPE_OF_SEVERITY: Partial<Record<string, FormMessage['type']>> = {
  [SERVER_MESSAGE_SEVERITY.ERROR]: ERROR,
  [SERVER_MESSAGE_SEVERITY.WARNING]: WARNING,
  [SERVER_MESSAGE_SEVERITY.SUCCESS]: SUCCESS,
};

/** Converts responses of the service to a form's messages, and values of records to those of fields. */
export const FormResponseMapper = {
  /** Converts the body of a response, or the error of a failed request, to messages for a form. */
  mapResponse<Body>(body: Body) {
    return body
      ? { messages: FormResponseMapper.mapResponseToFormMessages(body) }
      : (body as Body & (null | undefined));
  },

  mapResponseToFormMessages(body: unknown): FormMessage[] {
    const { user_messages, errors = [], warnings = [] } = readAnswerMessages(body);
    if (user_messages) return FormResponseMapper.mapUserMessagesToForm(user_messages);
    return [
      ...errors.map(({ message }) => ({ isServerError: true, type: ERROR, message })),
      ...warnings.map(({ message }) => ({ isServerError: true, type: WARNING, message })),
    ];
  },

  mapUserMessagesToForm: (messages: readonly UserMessage[]): FormMessage[] =>
    messages.map(({ severity, text }) => ({
      isServerError: severity === SERVER_MESSAGE_SEVERITY.ERROR,
      type: FormResponseMapper.mapMessageSeverityToType(severity),
      message: text,
    })),

  mapMessageSeverityToType(severity: string) {
    const type = TYPE_OF_SEVERITY[severity];
    if (!type) console.error(`Unknown severity - ${severity}`);
    return type;
  },

  mapStringField: (value: unknown) => String(value ?? ''),

  mapNumberField: (value: unknown) => toNumber(value) ?? null,

  mapDecimalField: (value: unknown) => toNumber(value),

  mapAccountField(id: unknown, name: unknown) {
    const account_id = toNumber(id);
    if (!account_id) return null;
    return { account_id, display_name: FormResponseMapper.mapStringField(name) };
  },

  mapLookupField: <Value>(value: Value) => value ?? undefined,

  mapBulkTimeField: (value: unknown) => toNumber(value) || 0,

  mapCheckboxField: (value: unknown) => Boolean(value),

  mapMultiSelectLookupField: <Id>(items?: readonly { id: Id }[] | null) =>
    items?.length ? items.map(({ id }) => id) : undefined,
};

/** Numbers stay as they are. Other values that are empty or `false` become `undefined`. */
function toNumber(value: unknown) {
  if (typeof value === 'number') return value;
  return value ? Number(value) : undefined;
}
