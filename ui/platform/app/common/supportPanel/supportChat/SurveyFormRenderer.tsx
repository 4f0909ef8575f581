/*
 * Shows a survey's text and, below it, the way to its form. What `readFrame` makes of the button's
 * address decides the way: a `file` becomes an external link, an `address` becomes a button that
 * swaps places with the frame. Without a usable button, only the text is left.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Iframe } from '../../../../components/display/Iframe';
import { ExternalLink } from '../../../../components/links/ExternalLink';

import { readFrame } from '../../../../core/dom/frameAddress';
import { PLUGIN_ELEMENT_TYPES } from './chatConstants';
import type { PluginElement } from './SupportChatClient';
import './texts';

/** A survey about the chat. Its form opens in a frame when the user clicks a button. */
export function SurveyFormRenderer({ items }: { items: readonly PluginElement[] }) {
  // Closing unmounts the frame, so opening it again loads the form anew.
  const [isOpen, setIsOpen] = useState(false);
  const text = items.find(({ type }) => type === PLUGIN_ELEMENT_TYPES.TEXT)?.text;
  const button = items.find(({ type }) => type === PLUGIN_ELEMENT_TYPES.IFRAME_BUTTON);
  // A button without a text has no label to show, so its address isn't even read. The frame's
  // `sandbox` comes from the same result as its address, and both must reach the `Iframe`
  // together.
  const frame = button?.text
    ? readFrame(button.url, undefined, { canBePlainHttp: true })
    : undefined;
  return (
    <>
      {text && <div className="c-messages-board__msg">{text}</div>}
      {frame && 'file' in frame && <ExternalLink link={frame.file} label={button?.text} />}
      {frame && 'address' in frame && !isOpen && (
        <StyledButton
          label={button?.text}
          trackingId="97caeadd-977e-435f-b6f6-dd166fa2dce8"
          onClick={() => setIsOpen(true)}
        />
      )}
      {frame && 'address' in frame && isOpen && (
        <div className="c-messages-board__survey">
          <Iframe
            className="u-full-area-iframe"
            src={frame.address}
            sandbox={frame.sandbox}
            name="survey_iframe"
            title={button?.text}
          />
          <StyledButton
            label={localize('settings.supportChat.closeSurveyButton')}
            trackingId="7d980498-9665-45dc-8622-7b55ff8bb793"
            onClick={() => setIsOpen(false)}
          />
        </div>
      )}
    </>
  );
}
