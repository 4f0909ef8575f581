import { localize } from '@tovu/i18n';
import { FormModel } from '../../../../../../forms/FormModel';
import type { FormNode } from '../../../../../../forms/pageModel';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type {
  AiAgentMessage,
  TypedReply,
} from '../../../../../../services/aiAgents/aiAgentRecords';
import type { PayloadEnricher } from '../../messageTypes';
import { listRecords } from '../table/agentTable';
import { getFormContent, type QuickFormValues } from './quickFormFields';
import './texts';

/** Chat agents mark fields for their own use with this value. These fields aren't sent back. */
const NEXT_TOOL = 'nextTool';

/** The user's entries, without those in hidden fields. */
export function collectQuickForm(model: FormNode): QuickFormValues {
  const form = new FormModel(model);
  return Object.fromEntries(
    Object.entries(form.toPayload()).filter(
      ([name, value]) => value !== NEXT_TOOL && form.getField(name)?.getIsVisible(),
    ),
  );
}

/** Returns the entries to send, and the answered reply that shows them. */
export const enrichQuickFormPayload: PayloadEnricher = ({ fluentFormModel, originalMessage }) => {
  const { text } = Object(originalMessage) as Partial<AiAgentMessage>;
  if (!fluentFormModel || !isPlainObject(text)) {
    // Without this error, an empty answer would be sent.
    const message = localize('navixAI.quickForm.notCollected');
    throw Object.assign(new Error(message), { errors: [{ message }] });
  }
  const payload = collectQuickForm(fluentFormModel as FormNode);
  return { payload, newMessageText: putValues(text, payload) };
};

function putValues(text: TypedReply, payload: QuickFormValues): TypedReply {
  const content = getFormContent(text.response);
  const fields = listRecords(content.fields).map((field) => {
    const name = String(field.name);
    return Object.hasOwn(payload, name) ? { ...field, value: payload[name] } : field;
  });
  const filled = { ...content, fields };
  const isNested = content !== text.response;
  return {
    ...text,
    response: isNested ? { ...Object(text.response), response: filled } : filled,
  };
}
