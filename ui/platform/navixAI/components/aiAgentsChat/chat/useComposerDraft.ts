import { useStore } from '@nanostores/react';
import { useMemo } from 'react';
import type { InlineMessageItem } from '../../../../components/messages/messageKinds';
import type { AiAgent } from '../../../../services/aiAgents/aiAgentRecords';
import { NO_FILES } from './UnsentEntries';
import { useAiChat } from './useAiChat';

/** What is being written to an agent. It is still there when the composer comes back. */
export function useComposerDraft(selectedAgent: AiAgent) {
  const { unsent } = useAiChat(selectedAgent);
  const { remoteId } = selectedAgent;
  const { files: selectedFiles, fileErrors } =
    useStore(unsent.$composers).get(remoteId ?? '') ?? NO_FILES;
  const operations = useMemo(
    () => ({
      /** What the field begins with. */
      getDraft: () => unsent.getText(remoteId),
      /** Redraws nothing. */
      setDraft: (text: string) => unsent.setText(remoteId, text),
      setSelectedFiles: (files: readonly File[]) => unsent.setFiles(remoteId, { files }),
      setFileErrors: (errors: readonly InlineMessageItem[]) =>
        unsent.setFiles(remoteId, { fileErrors: errors }),
    }),
    [unsent, remoteId],
  );
  return { selectedFiles, fileErrors, ...operations };
}
