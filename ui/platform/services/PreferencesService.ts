import { User } from '@tovu/runtime';
import { BaseService } from '../core/http/BaseService';

interface PreferenceChoice {
  preferenceName: string;
}

/** Reads and toggles the preferences of the signed-in user. */
export class PreferencesService {
  private readonly service: BaseService;

  /** By default, a refused request opens no dialog, but rejects with the service's messages. */
  constructor({ isReturnErrors = true }: { isReturnErrors?: boolean } = {}) {
    this.service = new BaseService({ isReturnErrors });
  }

  getPreferenceValue({ preferenceName }: PreferenceChoice) {
    return User.getPreference(preferenceName)?.value;
  }

  /** Inverts a preference, on the page at once and then on the service. */
  togglePreference({ preferenceName }: PreferenceChoice) {
    User.togglePreference(preferenceName);
    return this.service.post(`/ui/accounts/${User.account_id}/preferences`, {
      name: preferenceName,
      value: this.getPreferenceValue({ preferenceName }),
    });
  }
}
