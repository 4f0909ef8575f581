import { CHAT_CONTENT_TYPES, PLUGIN_ELEMENT_TYPES } from './chatConstants';
import type {
  MessagePayload,
  PluginElement,
  ReplyAction,
  SupportAttachment,
  SupportMessage,
} from './SupportChatClient';

/** The parts of a chat message, in the order in which they are shown. */
export interface ShownMessage {
  image?: { url?: string; fileName?: string };
  texts: readonly string[];
  links: readonly PluginElement[];
  /** A button that belongs to the message itself, and isn't a suggested reply. */
  button?: PluginElement;
  survey?: readonly PluginElement[];
  attachments: readonly SupportAttachment[];
  replies: readonly ReplyAction[];
  /** Whether the suggested replies stand one below the other. */
  isList: boolean;
}

const NOTHING: ShownMessage = { texts: [], links: [], attachments: [], replies: [], isList: false };

/** Reads a message of any type. If it has no known content, the result contains its `fallbackText`. */
export function readMessage({ messageContent, attachments }: SupportMessage): ShownMessage {
  const { type, payload, fallbackText } = messageContent ?? {};
  const read = { ...NOTHING, ...readPayload(type, payload ?? {}) };
  if (type === CHAT_CONTENT_TYPES.TEXT || type === CHAT_CONTENT_TYPES.POSTBACK) {
    read.attachments = toList(attachments);
  }
  const { texts, links, replies, image, button, survey } = read;
  const isEmpty = !(texts.length || links.length || replies.length || read.attachments.length);
  if (!isEmpty || image || button || survey) return read;
  return { ...NOTHING, texts: toTexts(fallbackText) };
}

function readPayload(type: string | undefined, payload: MessagePayload): Partial<ShownMessage> {
  switch (type) {
    case CHAT_CONTENT_TYPES.TEXT:
    case CHAT_CONTENT_TYPES.POSTBACK:
      return { texts: toTexts(payload.text) };
    case CHAT_CONTENT_TYPES.QUICK_REPLIES:
      return { texts: toTexts(payload.text), replies: toElements(payload.actions) };
    case CHAT_CONTENT_TYPES.LIST_PICKER:
      return {
        texts: toTexts(payload.text, payload.title),
        replies: toElements(payload.actions),
        isList: true,
      };
    case CHAT_CONTENT_TYPES.RICH_LINK: {
      const [text] = toTexts(payload.title);
      return {
        image: toElements([payload.media])[0],
        links: text && payload.url ? [{ text, url: String(payload.url) }] : [],
      };
    }
    case CHAT_CONTENT_TYPES.PLUGIN:
      return readPlugin(toList(payload.elements)[0]);
    default:
      return {};
  }
}

function readPlugin(plugin: PluginElement = {}): Partial<ShownMessage> {
  const elements = toElements(plugin.elements);
  const ofType = (wanted: string) => elements.filter(({ type }) => type === wanted);
  const buttons = ofType(PLUGIN_ELEMENT_TYPES.BUTTON);
  const first = (wanted: string) => ofType(wanted)[0];
  switch (plugin.type) {
    case PLUGIN_ELEMENT_TYPES.MENU:
      return {
        image: first(PLUGIN_ELEMENT_TYPES.FILE),
        texts: toTexts(
          first(PLUGIN_ELEMENT_TYPES.TITLE)?.text,
          first(PLUGIN_ELEMENT_TYPES.SUBTITLE)?.text,
        ),
        button: buttons[0],
      };
    case PLUGIN_ELEMENT_TYPES.SATISFACTION_SURVEY:
      return { survey: elements };
    default:
      return {
        texts: toTexts(
          toTexts(...ofType(PLUGIN_ELEMENT_TYPES.TEXT).map(({ text }) => text)).join('\n'),
        ),
        links: buttons.filter(({ url }) => url),
        replies: buttons.filter(({ url }) => !url),
      };
  }
}

/** The chat service may return any value in place of a list. */
const toList = <Item>(value?: readonly Item[] | null): readonly Item[] =>
  Array.isArray(value) ? value.filter(Boolean) : [];

/** Ensures that the texts and addresses of a message's buttons and links are strings or `undefined`. */
const toElements = (items?: readonly (PluginElement | undefined)[] | null) =>
  toList(items).map((item) => ({
    ...item,
    text: toTexts(item?.text)[0],
    url: typeof item?.url === 'string' ? item.url : undefined,
  }));

function toTexts(...values: MessagePayload['text'][]) {
  const texts = values.map((value) => (typeof value === 'object' ? value?.content : value));
  return texts.filter((text) => typeof text === 'string' && text.trim() !== '') as string[];
}
