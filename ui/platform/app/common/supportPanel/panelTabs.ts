/*
 * Wraps the tabs' loaders in `loadedPart`. `tabLoaders` is read inside the callbacks, so loaders
 * may be registered later; without one, loading rejects.
 */
import { loadedPart } from './loadedPart';
import { type LinksTabProps, type TopicsTabProps, tabLoaders } from './tabParts';

const missing = (name: string) => Promise.reject(new Error(`The panel has no ${name}.`));

export const TopicsTab = loadedPart<TopicsTabProps>(
  () => tabLoaders.topics?.() ?? missing('topics'),
);
export const ChatTab = loadedPart(() => tabLoaders.chat?.() ?? missing('chat'));
export const LinksTab = loadedPart<LinksTabProps>(() => tabLoaders.links?.() ?? missing('links'));
