/*
 * Offers switches for who uses the simulated app and what the phone has stored of them. The list
 * of users comes from the service, while the signed-in user and the biometrics come from the
 * phone's storage through hooks. Changes that the app reads at its start are followed by a
 * restart.
 */
import { useEffect, useState } from 'react';
import { Choice, Group, Switch } from './controls';
import { restartApp } from './phonePage';
import { chooseUser, getUsers, type SandboxUser } from './serviceCalls';
import { store } from './simulator/store';
import { forgetBiometrics, forgetUser, storeBiometrics, storeUser } from './storedUser';
import { useHasBiometrics, useSignedInUser } from './usePhoneSettings';

export function AppSwitches() {
  const [users, setUsers] = useState<SandboxUser[]>([]);
  const signedInUser = useSignedInUser();
  // Compares with undefined, so that an id of 0 would still count as signed in.
  const isSignedIn = signedInUser !== undefined;
  const hasBiometrics = useHasBiometrics();
  useEffect(() => {
    getUsers().then(setUsers);
  }, []);

  const switchSignedIn = async (isOn: boolean) => {
    // The storage must be up to date before the app restarts and reads it.
    await (isOn ? storeUser() : forgetUser());
    restartApp();
  };
  const switchUser = async (id: string) => {
    await chooseUser(id);
    // Loads the list again, since it says which user is selected. If someone is signed in, the
    // phone then stores the new user in their place and restarts the app.
    setUsers(await getUsers());
    if (isSignedIn) await switchSignedIn(true);
  };
  const clearStore = () => {
    store.clear();
    restartApp();
  };
  return (
    <Group title="App">
      <Choice
        label="User"
        value={String(signedInUser ?? users.find(({ selected }) => selected)?.id)}
        options={users.map(({ id, name }) => [String(id), name])}
        onChange={switchUser}
      />
      <Switch label="Signed in on this phone" isOn={isSignedIn} onChange={switchSignedIn} />
      <Switch
        label="Sign in with face or fingerprint"
        isOn={hasBiometrics}
        isDisabled={!isSignedIn}
        onChange={(isOn) => (isOn ? storeBiometrics() : forgetBiometrics())}
      />
      <div className="switchboard__buttons">
        <button type="button" onClick={restartApp}>
          Restart the app
        </button>
        <button type="button" onClick={clearStore}>
          Clear its storage
        </button>
      </div>
    </Group>
  );
}
