import type { ComponentType } from 'react';
import type { ObservableValue } from '../../../core/collections/ObservableValue';
import type {
  PageCallout,
  SupportChatConfig,
} from '../../../services/supportPanel/supportPanelRecords';

/** What the panel's service asks of the parts that build on it. Each sets its own before the service starts. */
export const supportPanelParts: {
  /** Brings what draws the panel. */
  loadPanel?: () => Promise<ComponentType>;
  topics?: {
    /** Opens the topic's page in its tab. */
    handleOpenHcm(triggerId?: string | number, id?: string | number): void;
    isAllEventsSeen: ObservableValue<boolean>;
  };
  roleChangeToast?: { close(): void };
  callouts?: {
    /** Shows a page's callouts in place of the last one's. */
    init(callouts: readonly PageCallout[]): void;
  };
  chat?: {
    setConfig(config: SupportChatConfig): void;
    /** Tells of what has come while no chat was in sight. */
    handleNotifyMessageSent(customerId: string): void;
    /** The channel of the chat that is under way: the user has written in it. */
    getRunningChat(): SupportChatConfig | undefined;
  };
} = {};
