import { localize } from '@tovu/i18n';
import { isValidElement, type ReactElement, type ReactNode, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { listChildren } from '../../core/react/listChildren';
import { randomString } from '../../core/text/stringUtils';
import { hasNewLook } from '../../core/user/companyLook';
import { useCompactModifiers } from '../density/useDensity';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import { Card2Body } from './Card2Body';
import { Card2Footer } from './Card2Footer';
import { Card2Header, Card2IdContext } from './Card2Header';
import type { ShapeColor, SurfaceColor } from './cardColors';
import './Card2Frame.css';
import './texts';

export interface CardModifications {
  surface?: { bgColor?: SurfaceColor };
  shape?: { bgColor?: ShapeColor };
  /** Whether the card has a border. The default depends on the company's look. */
  hasBorder?: boolean;
  /** Whether the footer directly follows the content, instead of being at the bottom of the card. */
  isDynamicContent?: boolean;
  isSummaryCard?: boolean;
}

interface Card2Props {
  modifications?: CardModifications;
  isSelected?: boolean;
  /** `Card2.Header`, `Card2.Body` and `Card2.Footer` elements. */
  children?: ReactNode;
}

/**
 * A tile for content that belongs together, light on every background. `Card2` is this component with the
 * header, body and other parts attached. The app's first screens import only the parts that they need.
 */
export function Card2Frame({ modifications = {}, isSelected, children }: Card2Props) {
  const [titleId] = useState(() => `card2-${randomString(10)}`);
  const isOnDark = useBackgroundModifiers().length > 0;
  const { surface, shape, isSummaryCard, hasBorder = hasNewLook() } = modifications;
  const parts = listChildren(children).map(checkPart);
  const title = parts.find(isHeader);
  const isDynamic = Boolean(modifications.isDynamicContent) && hasOneBodyAndFooter(parts);
  const renderPart = (part: ReactElement) =>
    // Only the first header gets the id that names the card, since ids have to be unique.
    isHeader(part) && part !== title ? (
      <Card2IdContext key={part.key} value="">
        {part}
      </Card2IdContext>
    ) : (
      part
    );
  return (
    <LightBackgroundThemingComp>
      <section
        className={classNames(
          useVisualRefreshModifier(),
          'c-card',
          {
            'm-border': hasBorder,
            'm-selected': isSelected,
            'm-dynamic-content': isDynamic,
            'm-summary': isSummaryCard,
            'm-on-dark': isOnDark,
          },
          surface?.bgColor,
          shape?.bgColor && ['m-shape', shape.bgColor],
          useCompactModifiers(),
        )}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: the arrow keys move the focus from card to card.
        tabIndex={0}
        data-card
        aria-labelledby={titleId}
      >
        {!title && (
          <span id={titleId} className="u-visually-hidden">
            {localize('core.informationTile')}
          </span>
        )}
        <Card2IdContext value={titleId}>
          <div className="c-card__box" data-test="card-content">
            {isDynamic ? (
              <>
                {parts.filter(isHeader).map(renderPart)}
                <div className="c-card__dynamic-container">
                  <div className="c-card__dynamic-wrapper">
                    {parts.filter(isBody)}
                    {parts.filter(isFooter)}
                  </div>
                </div>
              </>
            ) : (
              parts.map(renderPart)
            )}
          </div>
        </Card2IdContext>
      </section>
    </LightBackgroundThemingComp>
  );
}
Card2Frame.displayName = 'Card2';

const isHeader = ({ type }: ReactElement) => type === Card2Header;
const isBody = ({ type }: ReactElement) => type === Card2Body;
const isFooter = ({ type }: ReactElement) => type === Card2Footer;

const hasOneBodyAndFooter = (parts: readonly ReactElement[]) =>
  parts.filter(isBody).length === 1 && parts.filter(isFooter).length === 1;

function checkPart(part: ReactNode): ReactElement {
  if (isValidElement(part) && (isHeader(part) || isBody(part) || isFooter(part))) return part;
  throw new Error('Card2 contains unexpected children');
}
