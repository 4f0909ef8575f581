import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { ReactNode } from 'react';
import './texts';
import './SentimentPanelHeader.css';

/** The header of an analytics side panel: the name of the analytics, and below it the panel's title. */
export const SentimentPanelHeader = ({ title }: { title: ReactNode }) => (
  <span className="c-global-panel-header">
    <span className="c-global-panel-header__logo-section">
      <span className="c-global-panel-header__text">
        {localize(User.isOrvantisRebrandingEnabled ? 'pallo.quillet' : 'pallo.orvantis')}
      </span>
    </span>
    <span className="c-global-panel-header__title">{title}</span>
  </span>
);
