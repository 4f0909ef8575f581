import { PreferencesService } from '../../services/PreferencesService';
import { AppShell } from './AppShell';

interface PreferenceChoice {
  name: string;
}

const preferences = new PreferencesService();

/** Lets people move a screen to its new design, and back. */
export class NewLookService {
  /** Turns the preference over while the page is away, so that it is drawn anew. */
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

  /** Whether the user has the choice at all. */
  getIsNewLookEnabled({ name }: PreferenceChoice) {
    return this.getIsNewLookOn({ name }) || this.getIsNewLookOff({ name });
  }

  _getNewLookValue({ name }: PreferenceChoice) {
    return preferences.getPreferenceValue({ preferenceName: name });
  }
}
