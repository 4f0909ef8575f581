/*
 * Turns the service's description of the help on a page into the configuration that the support
 * panel reads. `mapToUI` takes the settings apart, hands the chat, topics and callouts to the
 * helpers below, and assembles the result. The mapping keeps no state and sends nothing. Optional
 * sections are left out as whole keys when the service doesn't send them, whereas topics and roles
 * are always lists.
 */
import { readRecords } from '../../core/collections/readRecords';
import {
  type ChatTypeConfig,
  EMPTY_TRIGGER_ID,
  type SupportPanelConfig,
  type SupportTopic,
} from './supportPanelRecords';

interface ServerChatType {
  base_url?: string;
  button_id?: string;
  org_id?: string;
  deployment_id?: string;
  chat_type_id?: string;
}

interface ServerTopic {
  id: string | number;
  trigger_id?: string | number;
  name?: string;
  icon_name?: string;
  is_viewed?: boolean;
  is_show_until_user_confirms?: boolean;
  content?: { id?: string | number; type?: string; _links?: { content?: string } };
}

interface ServerCallout {
  event_id?: string | number;
  event_name?: string;
  trigger_id?: string | number;
  title?: string;
  description?: string;
  icon?: string;
  url?: string;
  url_title?: string;
  url_type?: string;
}

/** What the service offers as help on a page. */
export interface PersonalExperienceSettings {
  panel_name?: string;
  chat_type?: ServerChatType & { salesforce_account_id?: string };
  module_chat_type?: ServerChatType;
  /** The channel of the external chat service. */
  chat_channel?: {
    name?: string;
    brand_id?: string | number;
    channel_id?: string;
    environment_id?: string;
    thread_id?: string;
    customer_id?: string;
  };
  /**
   * Passed on unread as `checklistsId`, hence the type `unknown`.
   */
  check_lists?: unknown;
  search_settings?: { search_enabled?: boolean; uid?: string; url?: string };
  topics?: ServerTopic[];
  callouts?: ServerCallout[];
  role_optin_data?: { role: string | number; profile_name?: string; description?: string }[];
  direct_links?: { groupType?: string; groupTitle?: string; groupURL?: string }[];
}

export const SupportPanelConfigMapper = {
  /** A page without help gives an empty configuration. */
  mapToUI(settings?: PersonalExperienceSettings | null): SupportPanelConfig {
    // With null settings, the empty object makes every name here undefined, so the conditional
    // spreads below add no keys. `rest` still holds the two chat types, the topics, the roles and
    // the panel name.
    const { chat_channel, search_settings, callouts, direct_links, ...rest } = settings ?? {};
    const chat = mapChatType(rest);
    return {
      ...(chat && { chat }),
      ...(chat_channel && {
        supportChat: {
          name: chat_channel.name,
          brandId: chat_channel.brand_id,
          channelId: chat_channel.channel_id,
          environment: chat_channel.environment_id,
          threadId: chat_channel.thread_id,
          customerId: chat_channel.customer_id,
        },
      }),
      panelName: rest.panel_name,
      checklistsId: rest.check_lists,
      ...(search_settings && {
        searchSettings: {
          searchEnabled: search_settings.search_enabled,
          uid: search_settings.uid,
          url: search_settings.url,
        },
      }),
      events: readRecords(rest.topics).map(mapTopic),
      ...(callouts && { callout_content: readRecords(callouts).map(mapCallout) }),
      roles: readRecords(rest.role_optin_data).map(({ role, profile_name, description }) => ({
        id: role,
        name: profile_name,
        description,
      })),
      ...(direct_links && {
        directLinks: readRecords(direct_links).map(({ groupType, groupTitle, groupURL }) => ({
          groupType,
          groupTitle,
          groupURL,
        })),
      }),
    };
  },
};

function mapChatType({
  chat_type,
  module_chat_type,
}: PersonalExperienceSettings): ChatTypeConfig | undefined {
  // Undefined makes `mapToUI` leave out the `chat` key. One of the two types is enough for a chat.
  if (!chat_type && !module_chat_type) return undefined;
  // The general type's address wins over the module's: if only `module_chat_type` has a
  // `base_url`, that one becomes the hostname. The account id comes from the general type alone,
  // so it is undefined for a chat that has just a module type.
  return {
    hostname: chat_type?.base_url ?? module_chat_type?.base_url,
    ...(module_chat_type && { module: mapDeployment(module_chat_type) }),
    ...(chat_type && { backup: mapDeployment(chat_type) }),
    accountSfdc18DigitId: chat_type?.salesforce_account_id,
  };
}

const mapDeployment = ({ button_id, org_id, deployment_id, chat_type_id }: ServerChatType) => ({
  buttonId: button_id,
  organizationId: org_id,
  deploymentId: deployment_id,
  chatTypeId: chat_type_id,
});

function mapTopic({ id, trigger_id, content, ...topic }: ServerTopic): SupportTopic {
  // The trigger id is compared with each empty value instead of being tested for truthiness, so
  // that a numeric 0 remains a real id. Undefined, null and '' all become `EMPTY_TRIGGER_ID`, so a
  // topic always has a trigger id.
  return {
    id,
    triggerId:
      trigger_id === undefined || trigger_id === null || trigger_id === ''
        ? EMPTY_TRIGGER_ID
        : trigger_id,
    ...(content && {
      content: { id: content.id, type: content.type, url: content._links?.content },
    }),
    title: topic.name,
    icon: topic.icon_name,
    isViewed: topic.is_viewed,
    isShowCheckbox: topic.is_show_until_user_confirms,
  };
}

/**
 * The result must have `eventId` and no `id` key, because `TriggerMapper` tells callouts from
 * topics by the presence of `id`. Unlike in `mapTopic`, a missing trigger id stays undefined here.
 */
const mapCallout = ({
  event_id,
  event_name,
  trigger_id,
  url_title,
  url_type,
  ...callout
}: ServerCallout) => ({
  eventId: event_id,
  eventName: event_name,
  triggerId: trigger_id,
  title: callout.title,
  description: callout.description,
  icon: callout.icon,
  url: callout.url,
  urlTitle: url_title,
  urlType: url_type,
});
