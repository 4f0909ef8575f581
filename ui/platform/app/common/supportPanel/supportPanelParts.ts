import type { ComponentType } from 'react';
import type { ObservableValue } from '../../../core/collections/ObservableValue';
import type {
  PageCallout,
  SupportChatConfig,
} from '../../../services/supportPanel/supportPanelRecords';

/** What `SupportPanelService` needs from other parts of the panel. They set it before the service starts. */
export const supportPanelParts: {
  /** Loads the component that renders the support panel. */
  loadPanel?: () => Promise<ComponentType>;
  topics?: {
    /** Opens a help topic in the support panel's tab for topics. */
    handleOpenHcm(triggerId?: string | number, id?: string | number): void;
    isAllEventsSeen: ObservableValue<boolean>;
  };
  roleChangeToast?: { close(): void };
  callouts?: {
    /** Replaces the callouts of the previous page by the given ones. */
    init(callouts: readonly PageCallout[]): void;
  };
  chat?: {
    setConfig(config: SupportChatConfig): void;
    /** Shows a toast about messages that arrived while no chat was visible. */
    handleNotifyMessageSent(customerId: string): void;
    /** Returns the channel of the chat in which the user has written, if any. */
    getRunningChat(): SupportChatConfig | undefined;
  };
} = {};
