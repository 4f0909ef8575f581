import { localize } from '@tovu/i18n';
import { useCallback, useEffect, useState } from 'react';
import { Markdown } from '../../../../../../components/markdown/Markdown';
import { useEvent } from '../../../../../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../../../../../core/react/hooks/useSameWhileEqual';
import { FluentForm } from '../../../../../../fluentForms/form/FluentForm';
import { useFluentForm } from '../../../../../../fluentForms/saving/useFluentForm';
import { FormModel } from '../../../../../../forms/FormModel';
import type { FormNode } from '../../../../../../forms/pageModel';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { toCellText } from '../table/agentTable';
import { adjustQuickForm, buildQuickForm } from './buildQuickForm';
import { collectQuickForm, enrichQuickFormPayload } from './enrichQuickFormPayload';
import { findFormGap, lacksRequiredField } from './findFormGap';
import { ClosePanelContext } from './QuickFormNavLink';
import { getFormContent } from './quickFormFields';
import './AiAgentQuickForm.css';
import '../../texts';
import './texts';

/** A small form that an agent wants the user to fill in. */
export function AiAgentQuickForm(props: MessageDisplayProps) {
  const { text } = props.message;
  const { fluentFormModel, handleFieldChange } = useAiAgentQuickForm(props);
  const response = isPlainObject(text) ? text.response : undefined;
  const said = toCellText(Object(response).message ?? getFormContent(response).message);
  return (
    <ClosePanelContext value={props.onClosePanel}>
      <div className="c-ai-agents__quick-form">
        {said && <Markdown>{said}</Markdown>}
        {fluentFormModel && (
          <FluentForm
            fluentFormModel={fluentFormModel}
            onChangeFluentFormModel={handleFieldChange}
            isAllowedOwnScroll={false}
          />
        )}
      </div>
    </ClosePanelContext>
  );
}

export const quickFormReply: MessageView = {
  Display: AiAgentQuickForm,
  enrichPayload: enrichQuickFormPayload,
  findGap: findFormGap,
};

/**
 * Holds the form that an agent has sent. It is built again only if the text or the sent values change, and
 * when the user can no longer answer.
 */
function useAiAgentQuickForm({
  message,
  isReadOnly,
  displayState,
  onStateChange,
}: MessageDisplayProps) {
  const { text, inputData } = message;
  const response = useSameWhileEqual(isPlainObject(text) ? text.response : undefined);
  const sent = useSameWhileEqual(isPlainObject(inputData?.data) ? inputData.data : undefined);
  /** The form with the user's entries, if the chat has shown the reply before. */
  const [entered] = useState(() => displayState?.fluentFormModel as FormNode | undefined);
  const buildForm = useCallback(
    () => (!isReadOnly && entered) || buildQuickForm({ response, inputData: sent, isReadOnly }),
    [entered, response, sent, isReadOnly],
  );
  const { fluentFormModel, changeFluentFormModel, ...form } = useFluentForm({
    fluentFormModelBuilderFn: buildForm,
  });

  const validate = useEvent(() => {
    if (!fluentFormModel || !form.validate()) return false;
    if (lacksRequiredField(response, new FormModel(fluentFormModel).toValues())) {
      form.showErrors([{ message: localize('navixAI.blockFailed'), type: 'error' }]);
      return false;
    }
    try {
      collectQuickForm(fluentFormModel);
      return true;
    } catch (error) {
      console.error('Error enriching quickForm payload', error);
      form.showErrors([{ message: localize('navixAI.quickForm.notCollected'), type: 'error' }]);
      return false;
    }
  });
  const handOver = useEvent(() =>
    onStateChange({ fluentFormModel, originalMessage: message, validate }),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: reports each change of the form.
  useEffect(() => {
    if (fluentFormModel && !isReadOnly) handOver();
  }, [handOver, fluentFormModel, message, isReadOnly]);

  return {
    fluentFormModel,
    handleFieldChange(model: FormNode) {
      if (isReadOnly) return;
      // Stores the entry first, so that it stays even if the other fields can't be updated.
      changeFluentFormModel(model);
      changeFluentFormModel(adjustQuickForm(model, response));
    },
  };
}
