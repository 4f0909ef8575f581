/*
 * Shows one extra piece of information in an employee card: a link, a tag or a text. The three
 * kinds are attached to `RichTextInfo` as properties, and it picks a child by comparing it with
 * the same three components. A new kind therefore has to be added to `KINDS` as well, or it isn't
 * rendered.
 */
import type { ReactNode } from 'react';
import type { ModifiersValue } from '../../../core/react/classNames';
import { listChildren } from '../../../core/react/listChildren';
import { isSlot } from '../../../core/react/slots';
import { Tag } from '../../display/Tag';
import { SimpleLink } from '../../links/SimpleLink';

const RichInfoLink = ({ label, url, text }: { label?: string; url?: string; text?: string }) => (
  <div className="c-user-context__rich-info-link">
    <div className="c-user-context__rich-info-link--title">{label}</div>
    <SimpleLink href={url} classNames="c-user-context__rich-info-link--link">
      {text}
    </SimpleLink>
  </div>
);
RichInfoLink.displayName = 'UserContextRichInfoLink';

interface RichInfoTagProps {
  tagTitle?: string;
  tagLabel?: string;
  tagModifiers?: ModifiersValue;
}

const RichInfoTag = ({ tagTitle, tagLabel, tagModifiers }: RichInfoTagProps) => (
  <div className="c-user-context__rich-info-tag">
    <div className="c-user-context__rich-info-tag--title">{tagTitle}</div>
    <div className="c-user-context__rich-info-tag--label">
      <Tag label={tagLabel} modifiers={tagModifiers} />
    </div>
  </div>
);
RichInfoTag.displayName = 'UserContextRichInfoTag';

const RichInfoText = ({ text }: { text?: string }) => (
  <div className="c-user-context__rich-info-text">{text}</div>
);
RichInfoText.displayName = 'UserContextRichInfoText';

/**
 * The order here has no effect, since the children are searched in their own order: with a text
 * before a tag, the text is shown.
 */
const KINDS = [RichInfoLink, RichInfoTag, RichInfoText];

/** Renders the first `Link`, `Tag` or `Text` among its children, and nothing else. */
export function RichTextInfo({ children }: { children?: ReactNode }) {
  // Without children, the wrapper is left out, too. If there are children but none is of a known
  // kind, an empty wrapper remains.
  if (!children) return null;
  return (
    <div className="c-user-context__rich-text-info">
      {listChildren(children).find((child) => KINDS.some((kind) => isSlot(child, kind)))}
    </div>
  );
}
RichTextInfo.displayName = 'UserContextRichInfo';
RichTextInfo.Link = RichInfoLink;
RichTextInfo.Tag = RichInfoTag;
RichTextInfo.Text = RichInfoText;
