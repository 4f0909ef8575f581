import { type Ref, useLayoutEffect, useRef, useState } from 'react';
import { ChatInput } from '../../../components/chat/ChatInput';
import {
  CHAT_INPUT_NAVIX_THEME,
  type SpeechProps,
} from '../../../components/chat/chatInputConstants';
import { useSharedRef } from '../../../core/react/hooks/useSharedRef';
import {
  AI_ACCEPTED_FILE_TYPES,
  SUPERVISOR_AGENT_ID,
} from '../../../services/aiAgents/aiAgentConstants';
import type { AiAgent } from '../../../services/aiAgents/aiAgentRecords';
import type { useAiAgentMessageSender } from './chat/useAiAgentMessageSender';
import { useComposerDraft } from './chat/useComposerDraft';

const SPEECH: SpeechProps = {
  isVisible: true,
  autoSend: { type: 'on-intent', useCleanMessage: true },
  keybind: ({ key, ctrlKey, metaKey }) => (ctrlKey || metaKey) && key.toLowerCase() === 'm',
};

interface AiAgentsChatComposerProps {
  selectedAgent: AiAgent;
  sender: ReturnType<typeof useAiAgentMessageSender>;
  placeholder?: string;
  isFullPageModeOn: boolean;
  isDisabled: boolean;
  /** Whether the agent is still busy with the last message. */
  isSendDisabled: boolean;
  textareaRef?: Ref<HTMLTextAreaElement>;
  onSend(text: string): void;
  onSendFiles(files: readonly File[]): void;
}

/** The field in which the user writes to an agent. Unsent text is still there the next time. */
export function AiAgentsChatComposer({
  selectedAgent,
  sender,
  placeholder,
  isFullPageModeOn,
  isDisabled,
  isSendDisabled,
  textareaRef,
  onSend,
  onSendFiles,
}: AiAgentsChatComposerProps) {
  const { selectedFiles, fileErrors, getDraft, setDraft } = useComposerDraft(selectedAgent);
  const [area, setArea] = useSharedRef(textareaRef);
  const version = useVersion(selectedAgent.remoteId, area, getDraft);
  return (
    <ChatInput
      key={version}
      theme={CHAT_INPUT_NAVIX_THEME}
      placeholder={placeholder}
      label={placeholder}
      textareaRef={setArea}
      draft={getDraft()}
      onDraftChange={setDraft}
      fileErrors={fileErrors}
      selectedFiles={selectedFiles}
      isFullPageModeOn={isFullPageModeOn}
      isDisabled={isDisabled}
      isSendDisabled={isDisabled || isSendDisabled}
      onDeleteFile={sender.handleDeleteFile}
      attachmentProps={{
        isVisible:
          selectedAgent.remoteId === SUPERVISOR_AGENT_ID ||
          selectedAgent.multiModalEnabled === true,
        fileType: AI_ACCEPTED_FILE_TYPES,
        isAllowMultipleFilesUpload: true,
        onChange: onSendFiles,
        onFileChange: sender.handleAttachFile,
      }}
      speechProps={SPEECH}
      onMessageSend={onSend}
    />
  );
}

/**
 * Changes when the text field has to start again with a new draft: once the agents are loaded, the text
 * stored for this agent is joined with what was typed meanwhile. A focused field stays focused, with the
 * cursor at its end.
 */
function useVersion(
  agentId: string | undefined,
  area: { readonly current: HTMLTextAreaElement | null },
  getDraft: () => string,
) {
  const [version, setVersion] = useState(0);
  const isTyping = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each agent has its own draft.
  useLayoutEffect(() => {
    const field = area.current;
    if (!field || field.value === getDraft()) return;
    isTyping.current = field === document.activeElement;
    setVersion((last) => last + 1);
  }, [agentId]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each version has its own text field.
  useLayoutEffect(() => {
    if (!isTyping.current) return;
    isTyping.current = false;
    area.current?.focus();
    area.current?.setSelectionRange(area.current.value.length, area.current.value.length);
  }, [version]);
  return version;
}
