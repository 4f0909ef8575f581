/*
 * Shows a chat with a fake desk of 1,000 messages and registers three measurements of it in
 * `window.measurements`. Desk, memory and conversation exist once for the whole module, so every
 * chat that is mounted here shows the same state, and mounting one doesn't load anything itself.
 * Typing is measured only after that single load has finished.
 */
import { useStore } from '@nanostores/react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { measureTyping } from '../../../../components/formControls/measureTyping.example';
import { timeEach } from '../../../../components/table/longTable/measureFrames.example';
import { ChatMemory } from './ChatMemory';
import { ExampleChatPanel } from './ExampleChatPanel';
import { FakeDesk } from './fakeDesk';
import { SupportChatView } from './SupportChatView';
import { SupportConversation } from './SupportConversation';

const AMOUNT = 1000;
const desk = new FakeDesk(AMOUNT, AMOUNT);
const memory = new ChatMemory();
const conversation = new SupportConversation('long', async () => desk.createClient(), memory);
const loaded = conversation.load();

export function OfThousandMessages() {
  return (
    <ExampleChatPanel>
      <SupportChatView
        conversation={useStore(conversation.$state)}
        onDraftChange={(draft) => memory.set({ draft })}
        handleSendTextMessage={(text) => conversation.send({ type: 'TEXT', payload: { text } })}
        handleSendMessage={(content) => conversation.send(content)}
        handleFileUpload={() => false}
        handleLoadMoreMessages={conversation.loadMoreMessages}
        onSendAgain={conversation.sendAgain}
        onDiscard={conversation.discard}
        onRetry={conversation.load}
      />
    </ExampleChatPanel>
  );
}

/**
 * Without an exposed `gc` the number includes garbage. Browsers without `performance.memory` give
 * 0, and the result is then "0 MB left behind".
 */
function measureMemory() {
  globalThis.gc?.();
  return performance.memory?.usedJSHeapSize ?? 0;
}

async function openChats(count: number) {
  const place = document.createElement('div');
  document.body.append(place);
  for (let index = 0; index < count; index++) {
    const root = createRoot(place);
    // `flushSync` finishes the rendering before the next line unmounts it. The wait for a frame
    // then gives the browser time to clean up between rounds.
    flushSync(() => root.render(<OfThousandMessages />));
    root.unmount();
    await new Promise(requestAnimationFrame);
  }
  place.remove();
}

async function measureOpening() {
  // Opens some chats before the first reading, so that what is created once and kept doesn't count
  // as left behind.
  await openChats(10);
  const before = measureMemory();
  await openChats(100);
  return `${Math.round((measureMemory() - before) / 1_000_000)} MB left behind`;
}

// Measurements that `npm run bench` runs, and whose results it prints.
Object.assign(window, {
  measurements: {
    'Typing in a chat of 1,000 messages': async () => {
      await loaded;
      return measureTyping('agent-chat-input', 'Where is my pay slip?');
    },
    'A new message there': () =>
      timeEach(Array.from({ length: 20 }, (_, index) => () => desk.write(`New ${index}`))),
    'The chat opened and closed 100 times': measureOpening,
  },
});
