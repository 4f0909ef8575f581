import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { NO_FILES } from './UnsentEntries';
import { useAiChat } from './useAiChat';

/** The unsent text and files for an agent. They are still there when the composer mounts again. */
export function useComposerDraft(selectedAgent: AiAgent) {
  const { unsent } = useAiChat(selectedAgent);
  const { remoteId } = selectedAgent;
  const { files: selectedFiles, fileErrors } =
    useStore(unsent.$composers).get(remoteId ?? '') ?? NO_FILES;
  const operations = useMemo(
    () => ({
      /** The unsent text, with which the text field starts when it is mounted. */
      getDraft: () => unsent.getText(remoteId),
      /** Stores the unsent text without a new rendering. */
      setDraft: (text: string) => unsent.setText(remoteId, text),
      setSelectedFiles: (files: readonly File[]) => unsent.setFiles(remoteId, { files }),
      setFileErrors: (errors: readonly InlineMessageItem[]) =>
        unsent.setFiles(remoteId, { fileErrors: errors }),
    }),
    [unsent, remoteId],
  );
  return { selectedFiles, fileErrors, ...operations };
}
