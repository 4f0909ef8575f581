import { User } from '@tovu/runtime';
import { BaseService } from '../core/http/BaseService';

interface PreferenceChoice {
  preferenceName: string;
}

/** The signed-in user's switches. */
export class PreferencesService {
  private readonly service: BaseService;

  /** Unless told otherwise, a failure shows nothing: it rejects with the service's messages. */
  constructor({ isReturnErrors = true }: { isReturnErrors?: boolean } = {}) {
    this.service = new BaseService({ isReturnErrors });
  }

  getPreferenceValue({ preferenceName }: PreferenceChoice) {
    return User.getPreference(preferenceName)?.value;
  }

  /** Turns the switch over, here at once. */
  togglePreference({ preferenceName }: PreferenceChoice) {
    User.togglePreference(preferenceName);
    return this.service.post(`/ui/accounts/${User.account_id}/preferences`, {
      name: preferenceName,
      value: this.getPreferenceValue({ preferenceName }),
    });
  }
}
