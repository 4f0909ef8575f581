/*
 * Shows a banner whose content and icon depend on the type of message. `GlobalMessage` looks the
 * type up in `MESSAGES` and passes the parameters to the component it finds, which sets a link
 * into a localized text. That link either publishes an event for whoever has subscribed to
 * `OptInEvents`, or opens the content editor. Dismissing is separate: `onDismiss` goes to the
 * surrounding frame, and the links don't call it.
 */
import { localize } from '@tovu/i18n';
import type { ComponentType } from 'react';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { Template } from '../display/Template';
import { IconLink } from '../links/IconLink';
import { InlineMessages } from './InlineMessages';
import { OptInEvents, OptInEventsClass } from './OptInEvents';
import './texts';

export const GLOBAL_MESSAGE_TYPES = {
  USER_ROLE_OPT_IN: 'USER_ROLE_OPT_IN',
  SHARED_CONTENT: 'SHARED_CONTENT',
} as const;
export type GlobalMessageType = keyof typeof GLOBAL_MESSAGE_TYPES;

/** The ids of the content that was shared with the user, if the message is about shared content. */
type Params = readonly (number | string)[];

interface GlobalMessageProps {
  messageType: GlobalMessageType;
  messageParams?: Params;
  onDismiss?: () => void;
}

/** The banner above a page for a message that isn't about the page itself. */
export function GlobalMessage({ messageType, messageParams, onDismiss }: GlobalMessageProps) {
  const { Component, icon } = MESSAGES[messageType];
  return (
    <InlineMessages>
      <InlineMessages.Global icon={icon} onDismiss={onDismiss}>
        <Component params={messageParams} />
      </InlineMessages.Global>
    </InlineMessages>
  );
}

interface MessageProps {
  params?: Params;
}

/**
 * A new type doesn't compile until it has an entry here. The components can be named before their
 * definitions because function declarations are hoisted.
 */
const MESSAGES: Record<
  GlobalMessageType,
  { Component: ComponentType<MessageProps>; icon: string }
> = {
  USER_ROLE_OPT_IN: { Component: UserRoleOptInMessage, icon: 'icon-account-info' },
  SHARED_CONTENT: { Component: SharedContentMessage, icon: 'icon-copy' },
};

function UserRoleOptInMessage() {
  const learnMore = () => OptInEvents.publish(OptInEventsClass.EVENTS.LEARN_MORE_OPT_IN);
  return (
    <MessageWithLink
      template={localize('core.userRoleOptInGlobalMessage')}
      link={localize('actions.learnMore')}
      onClick={learnMore}
    />
  );
}

const CONTENT_EDITOR =
  'settings/maintenance/configuration/personalExperience/contentManagement/editContent';

/**
 * Without parameters, the editor is opened with an empty list of ids.
 */
function SharedContentMessage({ params = [] }: MessageProps) {
  const openEditor = () => {
    const address = { baseUrl: CONTENT_EDITOR };
    // The editor has the same address in both variants. All ids are handed over, not just the
    // first, so that the user can reach each shared item.
    new BlendedUrl({ spa: address, classic: address }).routeToSelectedObjectsWithSavedState({
      selectedObjectIds: params,
    });
  };
  return (
    <MessageWithLink
      template={localize('core.sharedContentMessage')}
      link={localize('core.viewContent')}
      onClick={openEditor}
    />
  );
}

interface MessageWithLinkProps {
  /** The message's text, in which the link replaces "{more}". */
  template: string;
  link: string;
  onClick: () => void;
}

/**
 * Both templates need the placeholder "{more}", since the link is supplied under that name.
 */
const MessageWithLink = ({ template, link, onClick }: MessageWithLinkProps) => (
  <Template template={template}>
    <Template.Parameter name="more">
      <IconLink iconClasses="icon-forth m-small" isIconRightAlignment onClick={onClick}>
        {link}
      </IconLink>
    </Template.Parameter>
  </Template>
);
