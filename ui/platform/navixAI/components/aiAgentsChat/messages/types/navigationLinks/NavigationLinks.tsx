/*
 * Shows a heading and a button for each page that the agent's reply links to, or nothing if it has
 * no links. The links come from the reply's `response.links`, and a click opens the page in a new
 * window through `SystemBrowser`.
 */
import { localize } from '@tovu/i18n';
import { AiAgentSuggestedActionButton } from '../../../../../../components/chat/AiAgentSuggestedActionButton';
import { SystemBrowser } from '../../../../../../core/navigation/SystemBrowser';
import type { MessageDisplayProps } from '../../messageTypes';
import { readRecords, readResponse, readText } from '../../replyContent';
import './NavigationLinks.css';
import './texts';

/** Links to pages that match the user's question. */
export function NavigationLinks({ message: { text } }: MessageDisplayProps) {
  const links = readRecords(readResponse(text).links);
  if (!links.length) return null;
  // One heading stands for the whole list, so the first link decides: an exact match followed by a
  // similar one gets the exact heading.
  const isSimilar = links[0]?.matchType === 'similar';
  return (
    <div className="c-ai-agents-chat__navigation-links">
      <p>
        {isSimilar
          ? localize('navixAI.navigationLinkSimilar')
          : localize('navixAI.navigationLinkExact')}
      </p>
      <div className="c-ai-agents-chat__navigation-links-buttons">
        {links.map((link, index) => {
          // A link without an address still gets its button, but a click on it does nothing.
          const url = readText(link.url);
          const label = readText(link.label);
          return (
            <AiAgentSuggestedActionButton
              key={index}
              label={label}
              title={label}
              isShowExternalLinkIcon
              trackingId={`navigation-link-${url}`}
              onClick={() => url && SystemBrowser.open(url, '_blank', 'noopener,noreferrer')}
            />
          );
        })}
      </div>
    </div>
  );
}
