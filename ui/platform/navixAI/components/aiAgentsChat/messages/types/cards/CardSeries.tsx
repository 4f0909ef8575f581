import { localize } from '@tovu/i18n';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { IconButton } from '../../../../../../components/buttons/IconButton';
import { Card2Body } from '../../../../../../components/cards/Card2Body';
import { Card2Footer } from '../../../../../../components/cards/Card2Footer';
import { Card2Frame } from '../../../../../../components/cards/Card2Frame';
import { Card2Header } from '../../../../../../components/cards/Card2Header';
import './CardSeries.css';
import './texts';

interface CardSeriesProps {
  index: number;
  count: number;
  title: string;
  /** Whether the user's answers to the questions on an AI agent's cards are being sent. */
  isDisabled: boolean;
  /** The beginning and the end of the page buttons' tracking ids. The direction stands between them. */
  trackingIds?: [prefix: string, suffix?: string];
  onTurn(step: 1 | -1): void;
  children: ReactNode;
}

/** Shows the cards of an AI agent's reply one at a time, with buttons that lead to the others. */
export function CardSeries({
  index,
  count,
  title,
  isDisabled,
  trackingIds: [prefix, suffix = ''] = ['card-carousel-nav'],
  onTurn,
  children,
}: CardSeriesProps) {
  const card = useRef<HTMLDivElement>(null);
  const shown = useRef(index);
  // Focuses the new card, since the clicked button may have disappeared.
  useLayoutEffect(() => {
    if (shown.current === index) return;
    shown.current = index;
    card.current?.querySelector<HTMLElement>('[data-card]')?.focus();
  }, [index]);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for the fields of one question.
    <div
      className="c-ai-agent-card-carousel"
      role="group"
      aria-label={localize('core.cardCarousel.groupLabel')}
    >
      <div ref={card} className="c-ai-agent-card-carousel__card" data-card-index={index}>
        <Card2Frame modifications={{ hasBorder: true }}>
          <Card2Header title={title} />
          <Card2Body>
            <div key={index} className="c-ai-agent-card-carousel__content">
              {children}
            </div>
          </Card2Body>
          {count > 0 && (
            <Card2Footer>
              <div className="c-ai-agent-card-carousel__pages">
                {index > 0 && (
                  <CardCarouselNavButton
                    direction="prev"
                    label={localize('core.back')}
                    trackingId={`${prefix}-prev${suffix}`}
                    isDisabled={isDisabled}
                    onClick={() => onTurn(-1)}
                  />
                )}
                {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for form fields. */}
                <span role="group" aria-label={localize('core.pagination')}>
                  {index + 1} {localize('core.of')} {count}
                </span>
                {index < count - 1 && (
                  <CardCarouselNavButton
                    direction="next"
                    label={localize('core.icons.next')}
                    trackingId={`${prefix}-next${suffix}`}
                    isDisabled={isDisabled}
                    onClick={() => onTurn(1)}
                  />
                )}
              </div>
            </Card2Footer>
          )}
        </Card2Frame>
      </div>
    </div>
  );
}

interface NavButtonProps {
  direction: 'prev' | 'next';
  label: string;
  trackingId: string;
  isDisabled: boolean;
  onClick(): void;
}

const CardCarouselNavButton = ({ direction, label, ...props }: NavButtonProps) => (
  <IconButton
    {...props}
    {...(direction === 'prev' ? { iconName: 'icon-back' } : { rightIcon: 'icon-forth' })}
    buttonClasses={`c-ai-agent-card-carousel__${direction}`}
  >
    {label}
  </IconButton>
);
