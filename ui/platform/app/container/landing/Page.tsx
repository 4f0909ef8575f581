import type { ReactNode } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { DarkBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { classNames } from '../../../core/dom/domUtils';
import './Page.css';

interface PageProps {
  isLoading?: boolean;
  message?: string;
  children?: ReactNode;
}

/**
 * The layout of the app's first pages. While loading, it looks like the first screen of "phone.html", so that
 * users don't notice that one replaces the other.
 */
export const Page = ({ isLoading = false, message, children }: PageProps) => (
  <div className={classNames('context offline-landing hcm', { 'm-loading': isLoading })}>
    <div id="_layout" className="layout">
      <header id="_head" className="head">
        <div className="c-header m-hybrid">
          <div className="tagline">
            <div className="app-logo" data-fix-image="" />
            {message && !isLoading && (
              <h1 className="msg" id="welcome-msg">
                {message}
              </h1>
            )}
          </div>
        </div>
      </header>
      <main id="_feature" aria-labelledby="feature-title">
        {isLoading ? (
          <DarkBackgroundThemingComp>
            <Spinner size={5} ariaLabel="Worvio" />
          </DarkBackgroundThemingComp>
        ) : (
          children
        )}
      </main>
    </div>
  </div>
);
