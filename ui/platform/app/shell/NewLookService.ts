import { PreferencesService } from '../../services/PreferencesService';
import { AppShell } from './AppShell';

interface PreferenceChoice {
  name: string;
}

const preferences = new PreferencesService();

/** Lets the user switch a screen to its new design and back. */
export class NewLookService {
  /** Switches a screen's design. The screen is unmounted meanwhile, so that it is rendered again. */
  async toggleNewLook({ name }: PreferenceChoice) {
    if (!name) return undefined;
    return AppShell.reload(() => preferences.togglePreference({ preferenceName: name }));
  }

  getIsNewLookOn({ name }: PreferenceChoice) {
    return this._getNewLookValue({ name }) === true;
  }

  getIsNewLookOff({ name }: PreferenceChoice) {
    return this._getNewLookValue({ name }) === false;
  }

  /** Whether the user can switch the screen's design. */
  getIsNewLookEnabled({ name }: PreferenceChoice) {
    return this.getIsNewLookOn({ name }) || this.getIsNewLookOff({ name });
  }

  _getNewLookValue({ name }: PreferenceChoice) {
    return preferences.getPreferenceValue({ preferenceName: name });
  }
}
