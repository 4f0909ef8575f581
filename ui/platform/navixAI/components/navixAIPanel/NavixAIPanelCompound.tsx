/*
 * Provides the shared frame of the assistant's panels: a `GlobalPanel` with fixed styling, and a
 * content area with messages above a scrollable part. Panels put their children into the frame and
 * use `Content` and `Progress`, which hang on the component as properties. One import is therefore
 * enough to build a panel.
 */
import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { GlobalPanel } from '../../../components/globalPanel/GlobalPanel';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import type { InlineMessageItem } from '../../../components/messages/messageKinds';
import { Progress } from '../feedback/Progress';
import './NavixAIPanelCompound.css';
import './texts';

/**
 * Apart from `title` and `children`, these props go to `GlobalPanel` unchanged.
 */
interface NavixAIPanelCompoundProps {
  title?: string;
  collapseTrackingId?: string;
  closeTrackingId?: string;
  expandTrackingId?: string;
  onClose?(): void;
  children: ReactNode;
}

/** The frame of the assistant's panels beside the page. The chat has a frame of its own. */
export const NavixAIPanelCompound = ({
  title = localize('navixAI.panelTitle'),
  children,
  ...props
}: NavixAIPanelCompoundProps) => (
  <GlobalPanel
    {...props}
    title={title}
    ariaTitle={title}
    className="c-navix-ai-panel"
    modifier={GlobalPanel.MODIFIERS.NAVIX_AI}
    isExpandPanelBtnAvailable
  >
    <div className="c-navix-ai-panel-compound">{children}</div>
  </GlobalPanel>
);

interface ContentProps {
  messages: readonly InlineMessageItem[];
  children: ReactNode;
}

/**
 * The messages are outside the scrollable area, so they don't move away with a long answer. Their
 * container is left out when there are none, so it takes up no space.
 */
const Content = ({ messages, children }: ContentProps) => (
  <div className="c-navix-ai-content">
    {messages.length > 0 && (
      <div className="c-navix-ai-content__messages">
        <InlineMessages>
          <InlineMessages.Messages messages={messages} />
        </InlineMessages>
      </div>
    )}
    <div className="c-navix-ai-content__scrollable-area">{children}</div>
  </div>
);
// Assigned after `Content` is defined, since a `const` can't be read before its own line has run.
NavixAIPanelCompound.Content = Content;
NavixAIPanelCompound.Progress = Progress;
