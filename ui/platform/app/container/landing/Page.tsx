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
 * The frame of the app's first pages. While it loads it looks like the screen that "phone.html"
 * begins with, so that nobody sees where one ends and the other begins.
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
