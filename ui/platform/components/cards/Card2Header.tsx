/*
 * Renders the header that Card2Frame accepts as a card part: icon, title, second title, tags,
 * tooltip and content at the end. The title is always present, while each other part appears only
 * if its prop has content. The heading's id arrives through a context that the frame fills, not
 * through a prop, so the frame's `aria-labelledby` and the title agree without the caller's help.
 */
import { localize } from '@tovu/i18n';
import { createContext, type ReactNode, useContext } from 'react';
import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { IconButton } from '../buttons/IconButton';
import { Tag } from '../display/Tag';
import { Icon } from '../icons/Icon';
import { Tooltip, type TooltipProps } from '../popovers/tooltips/Tooltip';
import '../popovers/texts';

/** The id for the title that names the card. Empty for further titles. */
export const Card2IdContext = createContext('');

/**
 * `isTabbable` is left out because CardTooltip fixes it, and `children` because the question mark
 * button takes that place.
 */
interface CardTooltipProps extends Omit<TooltipProps, 'children' | 'isTabbable'> {
  tooltipTrackingId?: string;
}

interface Card2HeaderProps {
  title?: ReactNode;
  headingLevel?: number;
  secondaryTitle?: string;
  iconProps?: { icon?: string; title?: string };
  /**
   * `key` identifies the tag for React, so it has to be unique within the list.
   */
  tagsProps?: readonly { key: string; label?: string; modifiers?: ModifiersValue }[];
  /** The tooltip that explains the card. Its button is a question mark. */
  tooltipProps?: CardTooltipProps;
  /** Content at the end of the header, such as a link to the complete list. */
  children?: ReactNode;
}

/**
 * Level 3 gives an h3, while levels without an entry, such as 1, 2 or 7, fall back to h2.
 */
const HEADINGS: Record<number, 'h3' | 'h4' | 'h5' | 'h6'> = { 3: 'h3', 4: 'h4', 5: 'h5', 6: 'h6' };

export function Card2Header({
  title,
  headingLevel = 2,
  secondaryTitle,
  iconProps,
  tagsProps = [],
  tooltipProps,
  children,
}: Card2HeaderProps) {
  // Empty for a second header in a card or a header outside a frame; the heading then gets no id
  // attribute at all.
  const titleId = useContext(Card2IdContext);
  const Heading = HEADINGS[headingLevel] ?? 'h2';
  return (
    <div className="c-card__header" data-role="card-header">
      {iconProps?.icon && (
        <div className="c-card__title-icon">
          <Icon icon={iconProps.icon} title={iconProps.title} />
        </div>
      )}
      <div className="c-card__title-block">
        <Heading id={titleId || undefined} className="c-card__title-primary">
          {title}
        </Heading>
        {secondaryTitle && (
          <div className="c-card__title-secondary" title={secondaryTitle}>
            {secondaryTitle}
          </div>
        )}
        {tagsProps.length > 0 && (
          <div className="c-card__header-tags">
            {tagsProps.map(({ key, label, modifiers }) => (
              <Tag key={key} label={label} modifiers={joinClassNames(modifiers, 'm-small')} />
            ))}
          </div>
        )}
      </div>
      {tooltipProps && <CardTooltip {...tooltipProps} />}
      {children && <div className="c-card__header-end">{children}</div>}
    </div>
  );
}

/**
 * `isTabbable` follows the spread, so no passed property can override it.
 */
const CardTooltip = ({ tooltipTrackingId, ...tooltip }: CardTooltipProps) => (
  <div className="c-card__tooltip">
    <Tooltip {...tooltip} isTabbable={false}>
      <IconButton
        iconName="icon-question"
        modifiers="m-small-icon"
        ariaLabel={localize('core.additionalInformation')}
        trackingId={tooltipTrackingId}
      />
    </Tooltip>
  </div>
);
