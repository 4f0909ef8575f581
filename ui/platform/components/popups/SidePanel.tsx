import {
  Children,
  isValidElement,
  type ReactNode,
  type RefObject,
  useEffect,
  useId,
  useRef,
} from 'react';
import { DefaultOn } from '../density/Density';
import { InlineMessages } from '../messages/InlineMessages';
import type { InlineMessageItem } from '../messages/messageKinds';
import { PopupTitleContext } from './PopupTitleContext';
import { SidePanelBody, SidePanelFooter, SidePanelHeader } from './SidePanelParts';
import { useDynamicFooter } from './useDynamicFooter';
import '../buttons/mainActions.css';
import './panelFrame.css';
import './SidePanel.css';

const PARTS = [SidePanelHeader, SidePanelBody, SidePanelFooter];

interface SidePanelProps {
  /** The side panel's header, body and footer, one of each. Other elements aren't rendered. */
  children?: ReactNode;
  inlineMessages?: readonly InlineMessageItem[];
  /** The panel's accessible name, if the title isn't enough. */
  ariaTitle?: string;
  /** False keeps the footer visible, also while the user scrolls down on a phone. */
  isDynamicFooterSupported?: boolean;
}

/** The layout of what is shown in a side panel. */
export function SidePanel({
  children,
  inlineMessages = [],
  ariaTitle,
  isDynamicFooterSupported = true,
}: SidePanelProps) {
  const titleId = useId();
  const panel = useRef<HTMLDivElement>(null);
  useDynamicFooter(panel, {
    container: 'side-panel-body',
    footer: 'side-panel-footer',
    isOn: isDynamicFooterSupported,
  });
  useRoomAboveKeyboard(panel);

  const elements = Children.toArray(children).filter((child) => isValidElement(child));
  const [header, body, footer] = PARTS.map((part) => elements.find(({ type }) => type === part));
  const [hasBody, hasFooter] = [Boolean(body), Boolean(footer)];
  useEffect(() => {
    if (!hasBody) console.warn('SidePanelBody is expected as child of SidePanelLayout!');
    if (!hasFooter) console.warn('SidePanelFooter is expected as child of SidePanelLayout!');
  }, [hasBody, hasFooter]);

  return (
    <DefaultOn>
      <PopupTitleContext value={titleId}>
        <div
          ref={panel}
          className="side-panel"
          role="dialog"
          aria-modal="true"
          aria-label={ariaTitle}
          aria-labelledby={ariaTitle ? undefined : titleId}
        >
          {header}
          {inlineMessages.length > 0 && (
            <div className="side-panel-messages">
              <InlineMessages>
                <InlineMessages.Messages messages={inlineMessages} />
              </InlineMessages>
            </div>
          )}
          {body}
          {footer}
        </div>
      </PopupTitleContext>
    </DefaultOn>
  );
}
SidePanel.Header = SidePanelHeader;
SidePanel.Body = SidePanelBody;
SidePanel.Footer = SidePanelFooter;

/**
 * The on-screen keyboard covers the lower part of the page, so the panel shrinks to the room above the
 * keyboard. The focused field stays visible, too.
 */
function useRoomAboveKeyboard(element: RefObject<HTMLElement | null>) {
  useEffect(() => {
    const viewport = window.visualViewport;
    if (!viewport) return undefined;
    const follow = () => {
      const { current } = element;
      const isCovered = viewport.scale === 1 && viewport.height < window.innerHeight - 1;
      if (!current) return;
      current.style.height = isCovered ? `${viewport.height}px` : '';
      current.style.marginTop = isCovered ? `${viewport.offsetTop}px` : '';
      const { activeElement } = document;
      if (current.contains(activeElement)) activeElement?.scrollIntoView({ block: 'nearest' });
    };
    viewport.addEventListener('resize', follow);
    return () => viewport.removeEventListener('resize', follow);
  }, [element]);
}
