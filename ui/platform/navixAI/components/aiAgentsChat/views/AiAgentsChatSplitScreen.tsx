/*
 * Shows the newest completed reply of the agent beside the conversation and can save its text as a
 * Markdown file. The reply is looked up in `messages` at every render, so a newer one replaces it
 * without an effect or a copy in state. Whether the area is open is up to the parent; the
 * full-screen flag is the one piece of state held here. Saving takes the text from the same
 * message that the body renders, so the file and the screen can't refer to different replies.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { IconButton } from '../../../../components/buttons/IconButton';
import { classNames } from '../../../../core/dom/domUtils';
import type { AiAgent, AiAgentMessage } from '../../../../services/aiAgents/aiAgentRecords';
import { MessageTypeRenderer } from '../messages/MessageTypeRenderer';
import './AiAgentsChatSplitScreen.css';
import './texts';

interface AiAgentsChatSplitScreenProps {
  agentTitle: string;
  messages: readonly AiAgentMessage[];
  selectedAgent?: AiAgent;
  /**
   * Just switches the `m-open` class. The section is rendered in both cases, so it keeps its state
   * while the panel is closed.
   */
  isPanelOpen: boolean;
  onClosePanel(): void;
}

/** The latest reply, in an area beside the conversation where it has more room. */
export function AiAgentsChatSplitScreen({
  agentTitle,
  messages,
  selectedAgent,
  isPanelOpen,
  onClosePanel,
}: AiAgentsChatSplitScreenProps) {
  const [isFullScreen, setIsFullScreen] = useState(false);
  // Searches from the end and skips what isn't an answer. After a completed reply, a question from
  // the user and a reply with another status, the completed reply is still the one shown. Without
  // a match this is `undefined`, and the body shows a hint instead.
  const answer = messages.findLast(isAnswer);
  // `undefined` without an answer and '' for an answer without plain text; both disable the save
  // button.
  const text = answer && readText(answer);
  const fullScreenTitle = localize(
    isFullScreen ? 'navixAI.leaveFullScreen' : 'navixAI.fullScreenNavixAI',
  );
  return (
    <section
      className={classNames('c-agents-chat-split-screen', {
        'm-fullscreen': isFullScreen,
        'm-open': isPanelOpen,
      })}
      aria-label={agentTitle || localize('navixAI.newestAnswer')}
    >
      <div className="c-agents-chat-split-screen__header">
        <h3 className="c-agents-chat-split-screen__header-title">{agentTitle}</h3>
        <div className="c-agents-chat-split-screen__header-button-container">
          <IconButton
            iconName="icon-download"
            modifiers="m-large m-large-font m-monochrome"
            isDisabled={!text}
            trackingId="85148b5f-f0e8-4cc6-8dcb-dacb3c6f0d8f"
            onClick={() => saveAsFile(`${agentTitle || 'answer'}.md`, text ?? '')}
          >
            {localize('actions.save')}
          </IconButton>
          <span className="c-agents-chat-split-screen__header-button-separator">
            <span className="c-collapsible-group__group-separator m-compact-spacing" />
          </span>
          <div className="c-agents-chat-split-screen__header-icon-buttons">
            <IconButton
              iconName={isFullScreen ? 'icon-minimize' : 'icon-full-screen'}
              title={fullScreenTitle}
              ariaLabel={fullScreenTitle}
              trackingId="732301b5-4b9c-4e89-a936-3aa2f90ca9e9"
              onClick={() => setIsFullScreen(!isFullScreen)}
            />
            <IconButton
              iconName="icon-waived"
              modifiers="m-large-font"
              title={localize('navixAI.closeSplitScreen')}
              ariaLabel={localize('navixAI.closeSplitScreen')}
              trackingId="76d44990-7b71-4e7a-b9bb-ca06d95193df"
              onClick={onClosePanel}
            />
          </div>
        </div>
      </div>
      <div className="c-agents-chat-split-screen__body">
        {answer ? (
          <MessageTypeRenderer
            message={answer}
            isReadOnly
            isFullPageModeOn
            selectedAgent={selectedAgent}
          />
        ) : (
          <p className="u-second">{localize('navixAI.noAnswerYet')}</p>
        )}
      </div>
    </section>
  );
}

/** Suggestions for further questions don't count as an answer. */
const isAnswer = ({ sender, status, text }: AiAgentMessage) =>
  sender === 'agent' &&
  status === 'AGENT_COMPLETED' &&
  (typeof text === 'string' || text.type !== 'clickable_suggestions');

/**
 * A message holds either a plain string or an object whose `response` may be a string. Anything
 * else gives '', so there is nothing to save, although `MessageTypeRenderer` still gets the whole
 * message.
 */
function readText({ text }: AiAgentMessage) {
  const words = typeof text === 'string' ? text : text.response;
  return typeof words === 'string' ? words : '';
}

/**
 * Starts a download by clicking a link that is never added to the page. The text goes into a blob,
 * so no request to a server is needed.
 */
function saveAsFile(name: string, text: string) {
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([text], { type: 'text/markdown' }));
  link.download = name;
  link.click();
  // Releases the file's URL later, since the browser reads the file only after the click.
  setTimeout(() => URL.revokeObjectURL(link.href), 10_000);
}
