/*
 * Lists the sources of an answer below a button that expands and collapses them. `AnswerSources`
 * turns each source into a `Source`, which becomes a link if it has an address and plain text if
 * not. `Expander` holds the one piece of state, whether the list is open.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { ExpandButton } from '../../../components/buttons/ExpandButton';
import { List } from '../../../components/layout/List';
import { ExternalLink } from '../../../components/links/ExternalLink';
import type { AnswerSource } from './NavixAIPanelService';
import { NAVIX_AI_PANEL_TRACKING_IDS } from './trackingIds';
import './AnswerSources.css';
import './texts';

const { COPY_SM, TRUNCATED } = ExternalLink.LINK_MODIFIERS;

/** The documents from which an answer comes. */
export const AnswerSources = ({ sources }: { sources: readonly AnswerSource[] }) => (
  <Expander
    expandedLabel={localize('core.source')}
    collapsedLabel={localize('core.source')}
    expandedAriaLabel={localize('navixAI.collapseSource')}
    collapsedAriaLabel={localize('navixAI.expandSource')}
  >
    <List listClass="c-list m-numeric-list m-marker-top-alignment">
      {sources.map((source, index) => (
        <Source key={index} {...source} />
      ))}
    </List>
  </Expander>
);

/**
 * A page that is missing or 0 adds nothing to the label. Without a `url` the text is shown but
 * leads nowhere. A `url` such as '/docs/a.pdf' or 'docs/a.pdf' becomes the page's origin followed
 * by '/docs/a.pdf', since `toAddress` removes leading slashes before it adds its own.
 */
function Source({ label = '', page, url }: AnswerSource) {
  const text = page ? `${label} ${localize('navixAI.pageNumber', { page })}` : label;
  if (!url) return <span className="c-answer-sources">{text}</span>;
  return (
    <ExternalLink
      link={toAddress(url)}
      label={text}
      lineClamp={2}
      modifiers={[COPY_SM, TRUNCATED]}
    />
  );
}

/** Any address without "http" or "https" is a path on this site. */
const toAddress = (url: string) =>
  /^https?:\/\//i.test(url) ? url : `${location.origin}/${url.replace(/^\/+/, '')}`;

/**
 * The visible labels can be the same in both states, as they are for the sources; the two ARIA
 * labels then tell a screen reader what the button will do.
 */
interface ExpanderProps {
  expandedLabel: string;
  collapsedLabel: string;
  expandedAriaLabel: string;
  collapsedAriaLabel: string;
  children: ReactNode;
}

/**
 * `labels` collects the two visible labels, which go to `ExpandButton` unchanged.
 */
function Expander({ expandedAriaLabel, collapsedAriaLabel, children, ...labels }: ExpanderProps) {
  // Starts collapsed. The children are rendered only while it is expanded, so any state inside
  // them is lost on collapsing.
  const [isExpanded, setIsExpanded] = useState(false);
  return (
    <div className="c-expander">
      <ExpandButton
        {...labels}
        isExpanded={isExpanded}
        ariaLabel={isExpanded ? expandedAriaLabel : collapsedAriaLabel}
        trackingId={NAVIX_AI_PANEL_TRACKING_IDS.ANSWER_SOURCES}
        onToggle={setIsExpanded}
      />
      {isExpanded && <div className="c-expander__content">{children}</div>}
    </div>
  );
}
