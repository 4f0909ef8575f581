/*
 * Shows the switches for the simulated phone itself and writes each choice to the shared settings.
 * The settings from usePhoneSettings supply the values shown, so a choice becomes visible by way
 * of the settings rather than of local state. A new system or language also restarts the app,
 * while position and biometrics take effect in the app as it runs.
 */
import { LOCALES } from '../../ui/platform/runtime/stores/pageLocale';
import { Choice, Group } from './controls';
import { restartApp } from './phonePage';
import { changeSettings, type ShellSettings } from './simulator/settings';
import { usePhoneSettings } from './usePhoneSettings';

const PSEUDO_LOCALES = ['ps-PS', 'll-LL'];

/**
 * Built once, when the module loads. The names, not the codes, decide the order.
 */
const LANGUAGES = LOCALES.filter((code) => !PSEUDO_LOCALES.includes(code))
  .map((code) => [code, nameOf(code)] as const)
  .sort(([, a], [, b]) => a.localeCompare(b));

/**
 * Gives the language's name in that language itself, with a capital because some languages write
 * such names in lower case: "fr" gives "français" and then "Français".
 */
function nameOf(code: string) {
  const name = new Intl.DisplayNames([code], { type: 'language' }).of(code) ?? code;
  return name.charAt(0).toLocaleUpperCase(code) + name.slice(1);
}

type Place = Pick<ShellSettings, 'position'> & { name: string; isAllowed: boolean };

/**
 * The other places vary this position by one value, and findPlace relies on that to tell them
 * apart.
 */
const atWork = { latitude: 52.37403, longitude: 4.88969, accuracy: 12 };

/**
 * Two allowed places must differ in latitude or accuracy, since findPlace compares nothing else of
 * a position. The latitude of "home" is 0.07193 degrees higher, and at about 111 km per degree
 * that makes 8 km.
 */
const PLACES: Record<string, Place> = {
  work: { name: 'At work', isAllowed: true, position: atWork },
  home: { name: '8 km from work', isAllowed: true, position: { ...atWork, latitude: 52.44596 } },
  vague: { name: 'Accurate to 400 m', isAllowed: true, position: { ...atWork, accuracy: 400 } },
  none: { name: 'No signal', isAllowed: true, position: null },
  refused: { name: 'Not allowed', isAllowed: false, position: atWork },
};

export function PhoneSwitches() {
  const settings = usePhoneSettings();
  // Changes the settings before the restart, so that the app starts with the new ones. The bridge,
  // for one, picks its device by platform only when it is created.
  const restartWith = (changes: Partial<ShellSettings>) => {
    changeSettings(changes);
    restartApp();
  };
  return (
    <Group title="Phone">
      <Choice
        label="System"
        value={settings.platform}
        options={[
          ['ios', 'iOS'],
          ['android', 'Android'],
        ]}
        onChange={(platform) => restartWith({ platform })}
      />
      <Choice
        label="Language"
        value={settings.language}
        options={LANGUAGES}
        onChange={(language) => restartWith({ language })}
      />
      <Choice
        label="Position"
        value={findPlace(settings)}
        options={Object.entries(PLACES).map(([key, { name }]) => [key, name])}
        onChange={(key) => goTo(settings, PLACES[key])}
      />
      <Choice
        label="Biometrics"
        value={settings.biometrics}
        options={[
          ['face', 'Face'],
          ['fingerprint', 'Fingerprint'],
          ['none', 'None'],
        ]}
        onChange={(biometrics) => changeSettings({ biometrics })}
      />
      <Choice
        label="Next check"
        value={settings.biometricsOutcome}
        options={[
          ['recognized', 'Recognizes the user'],
          ['refused', 'Refuses the user'],
          ['changed', 'Finds changed fingerprints'],
        ]}
        onChange={(biometricsOutcome) => changeSettings({ biometricsOutcome })}
      />
    </Group>
  );
}

/**
 * Derives the chosen place from the settings, as its key isn't stored. A null position has neither
 * latitude nor accuracy, so it matches "none" if the permission is granted. Without a match, as
 * for a null position with a denied permission, the result is "refused".
 */
function findPlace({ position, permissions }: ShellSettings) {
  const isAllowed = permissions.location.startsWith('granted');
  const place = Object.entries(PLACES).find(
    ([, candidate]) =>
      candidate.isAllowed === isAllowed &&
      candidate.position?.latitude === position?.latitude &&
      candidate.position?.accuracy === position?.accuracy,
  );
  return place?.[0] ?? 'refused';
}

/**
 * Passes on the other permissions along with the new one for the location. Needs no restart, since
 * a running watch reads the settings every 500 ms.
 */
function goTo({ permissions }: ShellSettings, place?: Place) {
  if (!place) return;
  const location = place.isAllowed ? 'granted' : 'deniedAlways';
  changeSettings({ position: place.position, permissions: { ...permissions, location } });
}
