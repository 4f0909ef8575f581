import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import siblingLogo from './siblingLogo.svg';
import './SiblingProductPage.css';
import '../../../components/buttons/texts';

/**
 * Shown if the user selects another product in the list of regions. Its users sign in through its own app,
 * which this page tells them to download.
 */
export function SiblingProductPage({ onNavigate }: { onNavigate: () => void }) {
  return (
    <div className="c-srx-page">
      <header className="c-srx-header">
        <div className="c-back-button-wrapper">
          <IconButton
            iconName="icon-back"
            modifiers="m-cm-dark"
            ariaLabel={localize('core.back')}
            onClick={() => onNavigate()}
          />
        </div>
      </header>
      <main className="c-srx-main">
        <div className="c-srx-logo">
          <img src={siblingLogo} alt={localize('offline.sarnixLogo')} />
        </div>
        <p className="c-srx-text">{localize('offline.sarnixMessage')}</p>
      </main>
    </div>
  );
}
SiblingProductPage.displayName = 'ErrorPage';
