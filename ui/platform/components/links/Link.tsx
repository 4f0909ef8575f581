import type { ReactNode } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import type { HistoryState } from '../../core/router/Router';
import { LINK_MODIFIERS } from './linkModifiers';
import { type LinkAttributes, SimpleLink } from './SimpleLink';
import { WithNavigation } from './WithNavigation';

interface LinkProps {
  /** The route that the link opens, without "#". */
  to?: string;
  /** Whether the next page's back button leads to that page's own fallback, instead of to this page. */
  isBreakLinking?: boolean;
  nextPageBackButtonLabel?: string;
  nextPageState?: HistoryState;
  title?: string;
  ariaLabel?: string;
  classes?: string;
  modifiers?: ModifiersValue;
  attrs?: LinkAttributes;
  isDisabled?: boolean;
  trackingId?: string;
  /** Opens a page of the client. Set by `WithNavigation`. */
  onNavigate: (target: { url: string; nextPageState: HistoryState }) => void;
  children?: ReactNode;
}

function LinkView({
  to = '',
  isBreakLinking = false,
  nextPageBackButtonLabel: backButtonLabel,
  nextPageState,
  ariaLabel,
  classes,
  onNavigate,
  title,
  modifiers,
  attrs,
  isDisabled,
  trackingId,
  children,
}: LinkProps) {
  const state = { isLinked: !isBreakLinking, backButtonLabel, ...nextPageState };
  return (
    <SimpleLink
      href={`#${encodeURI(to)}`}
      shouldHandleClickWithHref
      onClick={(event) => {
        event.preventDefault();
        onNavigate({ url: to, nextPageState: state });
      }}
      aria-label={ariaLabel}
      classNames={classes}
      title={title}
      modifiers={modifiers}
      attrs={attrs}
      isDisabled={isDisabled}
      trackingId={trackingId}
    >
      {children}
    </SimpleLink>
  );
}
LinkView.displayName = 'Link';
LinkView.LINK_MODIFIERS = LINK_MODIFIERS;

/** Leads to a page of the client. */
export const Link = WithNavigation()(LinkView);
