import { flushSync } from 'react-dom';
import { nextFrame, timeEach } from '../../../components/table/longTable/measureFrames.example';
import type { AiAgentMessage } from '../../../services/aiAgents/aiAgentRecords';
import { AiAgentsChatEmbedded } from './AiAgentsChatEmbedded';
import { getChat } from './chat/chats';
import type { AiAgentEventBus } from './store/AiAgentEventBus';

const CHAT = 'gallery-long';
const AGENT = { remoteId: CHAT, name: 'Hours' };

const ANSWER = `**Jörg Weißmüller** worked longer than planned, as two evenings were for the crane on the north pier.

| Day | Planned | Worked |
|---|--:|--:|
| Monday | 8:00 | 9:15 |
| Tuesday | 8:00 | 11:15 |

See [the team’s hours](#team/hours).`;

const CHART = `\`\`\`qnt-highcharts
{"title":{"text":"Hours"},"series":[{"type":"column","name":"Hours","data":[9.25,11.25,8,8]}]}
\`\`\``;

/** The chart is near the start, to see if it is built again while the rest of the answer arrives. */
const LONG_ANSWER = `${ANSWER}\n\n${CHART}\n\n${Array(40).fill(ANSWER).join('\n\n')}`.slice(
  0,
  10_000,
);

const MESSAGES = Array.from({ length: 200 }, (_, index): AiAgentMessage => {
  const id = new Date(Date.UTC(2027, 2, 1) + index * 3_600_000).toISOString();
  const common = { id, key: `long ${index}`, actions: {}, sources: [] };
  return index % 2
    ? { ...common, sender: 'agent', text: ANSWER, status: 'AGENT_COMPLETED' }
    : { ...common, sender: 'user', text: 'Who worked longer?', status: 'AGENT_ACCEPTED' };
});

/** A chat with 200 messages, to measure how fast it shows the pieces of a new answer. */
export const LongConversation = () => (
  <div style={{ height: 560 }}>
    <AiAgentsChatEmbedded
      messageStoreInstanceId={CHAT}
      initialChatState={{ agent: AGENT }}
      readOnlyConfig={{ isMessageHistoryHidden: true }}
    />
  </div>
);

const chat = getChat(CHAT);
// The chat starts with six messages. All others are added when the measurement starts.
chat.messages = MESSAGES.slice(-6);
/** Publishes pieces of an answer, as the service's socket does. */
let bus: AiAgentEventBus | undefined;
const connect = chat.connect.bind(chat);
chat.connect = (found) => {
  bus = found;
  return connect(found);
};

async function measurePieces() {
  const awaited = chat.createMessage({ key: 'streamed' });
  chat.messages = [...MESSAGES, awaited];
  while (document.querySelectorAll('article').length <= MESSAGES.length) await nextFrame();
  const charts = new Set<string | undefined>();
  const write = (response: string) => () => {
    const message = JSON.stringify({ response });
    flushSync(() =>
      bus?.publish({ status: 'STREAMING_RESPONSE', message_key: awaited.key, message }),
    );
    const rendered = document.querySelector<HTMLElement>('[data-chart-index]');
    if (rendered) charts.add(rendered.dataset.chartIndex);
  };
  const times = await timeEach((LONG_ANSWER.match(/.{1,100}/gsu) ?? []).map(write));
  return `${times}; its chart was built ${charts.size} time(s)`;
}
// `npm run bench` runs these functions and prints their results.
Object.assign(window, {
  measurements: { 'A piece of an answer below 200 messages': measurePieces },
});
