import { createElement } from 'react';
import { loadPart } from '../../../../runtime/loaders/loadPart';
import { SupportPanelService } from '../SupportPanelService';
import { supportPanelParts } from '../supportPanelParts';
import { tabLoaders } from '../tabParts';
import { getChatMemory } from './ChatMemory';
import { SupportChatNotifier } from './notifier/SupportChatNotifier';
import type { SupportChatService } from './SupportChatService';

/**
 * Adds the chat to the support panel. Its code loads when a chat is first opened. If the user has written in
 * a chat already, the code loads at once, since new messages are announced on any page.
 */
export function startSupportChat() {
  let service: Promise<SupportChatService> | undefined;
  const open = async () => {
    service ??= createService().catch((error) => {
      service = undefined;
      throw error;
    });
    const opened = await service;
    opened.setConfig(SupportPanelService.config.value?.supportChat ?? {});
    return opened;
  };
  const getRunningChat = () => getChatMemory().get('runningChat');
  supportPanelParts.chat = {
    getRunningChat,
    handleNotifyMessageSent: SupportChatNotifier.handleNotifyMessageSent,
    setConfig({ threadId }) {
      if (service || getRunningChat()?.threadId === threadId) open().catch(console.error);
    },
  };
  tabLoaders.chat = async () => {
    const opened = await open();
    const { SupportChatContainer } = await loadPart(import('./SupportChatContainer'));
    return () => createElement(SupportChatContainer, { service: opened });
  };
}

async function createService() {
  const part = await loadPart(import('./SupportChatService'));
  return new part.SupportChatService(getChatMemory());
}
