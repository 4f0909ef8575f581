/*
 * Wraps the given content in a shared frame: a header with an optional tag, a row with title and
 * actions, then the filters, and the body below. It holds no state and passes each slot through as
 * it gets it, so its callers decide what is shown. The mode flags only switch classes on the
 * header and body.
 */
import type { ReactNode } from 'react';
import {
  modifiersToClassNames,
  useNewBrandingModifiers,
} from '../../components/theming/themeModifiers';
import { LightBackgroundThemingComp } from '../../components/theming/themeSurfaces';
import { classNames } from '../../core/dom/domUtils';
import { joinClassNames } from '../../core/react/classNames';
import './CardLayout.css';

interface CardLayoutProps {
  cardTitle?: ReactNode;
  /** Shown above the card's title. */
  tag?: ReactNode;
  /**
   * Their box is rendered even when there are no actions, unlike the tag's.
   */
  actions?: ReactNode;
  filters?: ReactNode;
  children?: ReactNode;
  /**
   * Added after the frame's own class, so that a caller such as the pivot card can style or hide
   * the whole frame.
   */
  className?: string;
  isSingleChartMode?: boolean;
  /** Whether the card's body has no padding. */
  isBodyFullSize?: boolean;
}

/** The frame of a chart or pivot table, also white on dark backgrounds. Printing finds charts by its class. */
export const CardLayout = ({
  cardTitle,
  tag,
  actions,
  filters,
  children,
  className,
  isSingleChartMode,
  isBodyFullSize,
}: CardLayoutProps) => (
  <LightBackgroundThemingComp>
    <div
      className={joinClassNames(
        'c-chart-card',
        className,
        modifiersToClassNames(useNewBrandingModifiers()),
      )}
    >
      <div
        className={classNames('c-chart-card__header', isSingleChartMode && 'm-dashboard-header')}
      >
        {tag && <div className="c-chart-card__tag">{tag}</div>}
        <div className="c-chart-card__header-first-row">
          {cardTitle}
          <div className="c-chart-card__actions u-block">{actions}</div>
        </div>
        {filters}
      </div>
      <div
        className={classNames(
          'c-chart-card__body',
          isSingleChartMode && 'm-with-dashboard-height',
          isBodyFullSize && 'm-full-size',
        )}
      >
        {children}
      </div>
    </div>
  </LightBackgroundThemingComp>
);
