import { loadScript, removeScript } from '../../../../core/dom/scriptLoader';
import { getSiteSettings } from '../../../../core/shell/siteSettings';
import { getByPath } from '../../../../runtime/objects/objectUtils';
import type { SupportChatConfig } from '../../../../services/supportPanel/supportPanelRecords';
import type { SupportChatLibrary } from './SupportChatClient';

/** Loads the script of the chat service, and makes its client for a channel. */
export async function openSupportChatClient(channel: SupportChatConfig) {
  const { supportChat } = getSiteSettings();
  if (!supportChat) throw new Error('The site names no chat service.');
  await loadScript(supportChat.address);
  const library = getByPath<SupportChatLibrary>(globalThis, supportChat.library);
  if (!library) {
    // Removes a file that isn't the chat service's script, so that the next attempt loads it again.
    removeScript(supportChat.address);
    throw new Error(`"${supportChat.address}" brings no "${supportChat.library}".`);
  }
  const { brandId = 0, channelId = '', customerId = '', environment } = channel;
  return library.createClient({ brandId, channelId, customerId, environment });
}
