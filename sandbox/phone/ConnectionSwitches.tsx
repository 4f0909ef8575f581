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
    isServiceHealthy().then(setHealthy, () => setHealthy(false));
  }, []);
  const switchService = async (isOn: boolean) => {
    await setServiceHealthy(isOn);
    setHealthy(isOn);
  };
  return (
    <Group title="Connection">
      <ConnectionState />
      <Switch
        label="Network"
        isOn={isConnected}
        onChange={(isOn) => changeSettings({ isConnected: isOn })}
      />
      <Switch label="Service is healthy" isOn={isHealthy} onChange={switchService} />
    </Group>
  );
}

/** The state of the connection, as the app itself sees it. */
function ConnectionState() {
  const state = usePhonePage(readConnection) ?? 'unknown';
  return (
    <p className={`switchboard__state switchboard__state--${state}`} role="status">
      <strong>{state}</strong>
      {STATES[state] ?? 'This page doesn’t watch its connection.'}
    </p>
  );
}
