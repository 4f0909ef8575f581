import { AppSwitches } from './AppSwitches';
import { ConnectionSwitches } from './ConnectionSwitches';
import { EventSwitches } from './EventSwitches';
import { PhoneSwitches } from './PhoneSwitches';

/** What happens around the app, to be switched while it runs. */
export function Switchboard() {
  return (
    <div className="switchboard">
      <header className="switchboard__header">
        <i className="switchboard__logo" />
        <h1>Worvio</h1>
        <nav aria-label="Other pages">
          <a href="/gallery/">Components</a>
          <a href="/ta/acme.home">Company site</a>
        </nav>
      </header>
      <ConnectionSwitches />
      <AppSwitches />
      <PhoneSwitches />
      <EventSwitches />
    </div>
  );
}
