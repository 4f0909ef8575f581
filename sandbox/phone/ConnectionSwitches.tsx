/*
 * Switches the phone's network and the service's health, and shows the connection that results.
 * The network is a setting of the simulator, whereas the health belongs to the service and is
 * copied into state here. The line of text prefers what the app's page itself reports.
 */
import { useEffect, useState } from 'react';
import { Group, Switch } from './controls';
import { readConnection, usePhonePage } from './phonePage';
import { isServiceHealthy, setServiceHealthy } from './serviceCalls';
import { changeSettings } from './simulator/settings';
import { usePhoneSettings } from './usePhoneSettings';

const STATES: Record<string, string> = {
  online: 'The app can reach the company’s site.',
  pending: 'There is a network, but no answer yet.',
  offline: 'The phone has no network.',
};

export function ConnectionSwitches() {
  const { isConnected } = usePhoneSettings();
  const [isHealthy, setHealthy] = useState(true);
  useEffect(() => {
    // A service that can't even be asked counts as unhealthy.
    isServiceHealthy().then(setHealthy, () => setHealthy(false));
  }, []);
  const switchService = async (isOn: boolean) => {
    // Waits for the service, so the switch keeps its position if the call fails.
    await setServiceHealthy(isOn);
    setHealthy(isOn);
  };
  return (
    <Group title="Connection">
      <ConnectionState isHealthy={isHealthy} />
      <Switch
        label="Network"
        isOn={isConnected}
        onChange={(isOn) => changeSettings({ isConnected: isOn })}
      />
      <Switch label="Service is healthy" isOn={isHealthy} onChange={switchService} />
    </Group>
  );
}

/** The state of the connection: on the app's own pages as the app sees it, else as the switches say. */
function ConnectionState({ isHealthy }: { isHealthy: boolean }) {
  const { isConnected } = usePhoneSettings();
  const seen = usePhonePage(readConnection) ?? '';
  const reachable = isHealthy ? 'online' : 'pending';
  const set = isConnected ? reachable : 'offline';
  // What the page reports counts if it is one of the three states. Otherwise the switches decide:
  // no network gives "offline", whatever the service's health, and a network with an unhealthy
  // service gives "pending".
  const state = seen in STATES ? seen : set;
  return (
    <p className={`switchboard__state switchboard__state--${state}`} role="status">
      <strong>{state}</strong>
      {STATES[state]}
    </p>
  );
}
