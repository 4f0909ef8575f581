import { AppSwitches } from './AppSwitches';
import { ConnectionSwitches } from './ConnectionSwitches';
import { EventSwitches } from './EventSwitches';
import { PhoneSwitches } from './PhoneSwitches';
import { useIsSignedIn } from './usePhoneSettings';

/** Switches for the simulated phone and its surroundings, such as the network, while the app runs. */
export function Switchboard() {
  const isSignedIn = useIsSignedIn();
  return (
    <div className="switchboard">
      <header className="switchboard__header">
        <i className="switchboard__logo" />
        <h1>Worvio</h1>
        <nav aria-label="Other pages">
          <a href="/gallery/">Components</a>
          <a href="/ta/acme.home">Company site</a>
          <a href="/sandbox/outbox">Outbox</a>
        </nav>
      </header>
      {!isSignedIn && (
        <p>
          The app first asks where you work. Choose any region, and enter <strong>acme</strong> as
          the company’s short name.
        </p>
      )}
      <ConnectionSwitches />
      <AppSwitches />
      <PhoneSwitches />
      <EventSwitches />
    </div>
  );
}
