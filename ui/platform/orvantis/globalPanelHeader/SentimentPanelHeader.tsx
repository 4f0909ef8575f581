import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import type { ReactNode } from 'react';
import './texts';
import './SentimentPanelHeader.css';

/** The title of a side panel of the analytics, below the name that these have in the company. */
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
