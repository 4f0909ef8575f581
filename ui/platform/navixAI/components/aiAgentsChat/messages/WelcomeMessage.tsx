import { User } from '@tovu/runtime';
import { Markdown } from '../../../../components/markdown/Markdown';
import { getWelcomeText } from './getWelcomeText';
import './AgentMessage.css';

/** What an empty conversation begins with. */
export const WelcomeMessage = ({ welcomeMessage }: { welcomeMessage?: string }) => (
  <div className="c-ai-agents-chat__agent-message">
    <div className="c-ai-agents-chat__agent-message-content">
      <Markdown>
        {welcomeMessage || getWelcomeText(asText(User.first_name), asText(User.last_name))}
      </Markdown>
    </div>
  </div>
);

/** A name isn't markdown, whatever it is made of. */
const asText = (name = '') => name.replace(/[!-/:-@[-`{-~]/g, '\\$&');
