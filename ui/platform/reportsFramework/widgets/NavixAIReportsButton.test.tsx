/*
 * Checks with which agent the button opens the chat. One button goes through three cases in turn:
 * its agent is in the list, it isn't, and the list can't be loaded. The calls are counted over the
 * whole test, so the order of the steps matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { messagePort } from '../../core/http/messagePort';
import * as chat from '../../navixAI/components/aiAgentsChat/openAiAgentsChat';
import * as service from '../../services/aiAgents/AiAgentsService';
import { NavixAIReportsButton } from './NavixAIReportsButton';

// With spy, the modules keep their real functions until the test replaces one.
vi.mock('../../services/aiAgents/AiAgentsService', { spy: true });
vi.mock('../../navixAI/components/aiAgentsChat/openAiAgentsChat', { spy: true });
afterEach(() => vi.restoreAllMocks());

const agent = { remoteId: '7', display_name: 'Reports' };
const button = page.getByRole('button', { name: 'Ask about this report' });

test('the chat opens with the report’s agent, with any when there is none, and not at all on a failure', async () => {
  const open = vi.mocked(chat.openAiAgentsChat).mockReturnValue();
  const tell = vi.spyOn(messagePort, 'error').mockReturnValue(undefined);
  vi.spyOn(console, 'error').mockReturnValue();
  vi.mocked(service.isAiAgentsChatEnabled).mockResolvedValue(true);
  const agents = vi.mocked(service.getAgents).mockResolvedValue([agent]);
  const screen = await render(<NavixAIReportsButton agentId="7" />);
  await button.click();
  await vi.waitFor(() => expect(open).toHaveBeenLastCalledWith({ agent }));
  await screen.rerender(<NavixAIReportsButton agentId="8" />);
  await button.click();
  // No agent has the id "8", so the chat gets no initial state.
  await vi.waitFor(() => expect(open).toHaveBeenLastCalledWith(undefined));
  agents.mockRejectedValue(new Error('gone'));
  await button.click();
  await vi.waitFor(() => expect(tell).toHaveBeenCalledOnce());
  // The two calls are those of the first two clicks. The error has been told by now, and the third
  // click added none.
  expect(open).toHaveBeenCalledTimes(2);
});
