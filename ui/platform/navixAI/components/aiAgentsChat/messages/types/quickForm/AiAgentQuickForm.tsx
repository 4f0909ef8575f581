import { Markdown } from '../../../../../../components/markdown/Markdown';
import { FluentForm } from '../../../../../../fluentForms/form/FluentForm';
import { isPlainObject } from '../../../../../../runtime/objects/objectUtils';
import type { MessageDisplayProps, MessageView } from '../../messageTypes';
import { toCellText } from '../table/agentTable';
import { enrichQuickFormPayload } from './enrichQuickFormPayload';
import { findFormGap } from './findFormGap';
import { ClosePanelContext } from './QuickFormNavLink';
import { getFormContent } from './quickFormFields';
import { useAiAgentQuickForm } from './useAiAgentQuickForm';
import './AiAgentQuickForm.css';

/** A small form that an agent needs filled in. */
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
