import { AppSwitches } from './AppSwitches';
import { ConnectionSwitches } from './ConnectionSwitches';
import { EventSwitches } from './EventSwitches';
import { PhoneSwitches } from './PhoneSwitches';

/** Switches for the simulated phone and its surroundings, such as the network, while the app runs. */
export const Switchboard = () => (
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
    {/* Also shown after the sign-in, so that the switches below keep their place. */}
    <p>
      The app first asks where you work. Choose any region, and enter <strong>acme</strong> as the
      company’s short name.
    </p>
    <ConnectionSwitches />
    <AppSwitches />
    <PhoneSwitches />
    <EventSwitches />
  </div>
);
