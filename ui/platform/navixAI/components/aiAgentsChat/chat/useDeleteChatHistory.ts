/*
 * Asks the user in a modal whether to delete the chat's history, and starts the deletion only on
 * confirmation. The progress flag is read from the chat's own state, so it isn't tied to the
 * component that opened the modal.
 */
import { localize } from '@tovu/i18n';
import { Modal } from '../../../../components/modals/Modal';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { deleteChatHistory } from './history';
import { useAiChat, useChatState } from './useAiChat';
import './texts';

export function useDeleteChatHistory({ selectedAgent }: { selectedAgent: AiAgent }) {
  const chat = useAiChat(selectedAgent);
  const { isDeleting: isDeletingChatHistory } = useChatState(chat);
  /** Deletes the chat's history after the user has confirmed it. */
  const handleDeleteChatHistory = useEvent(() =>
    Modal.delete({
      title: localize('core.deleteValueQuestion', [localize('navixAI.chatHistory')]),
      content: localize('navixAI.clearConversation'),
      // Receives the chat, not a message list, so it works on the conversation of `useAiChat`.
      onOk: () => deleteChatHistory(chat),
    }),
  );
  return { isDeletingChatHistory, handleDeleteChatHistory };
}
