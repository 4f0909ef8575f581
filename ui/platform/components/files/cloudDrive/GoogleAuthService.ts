import { DataService } from '../../../services/DataService';
import { type AuthResponse, loadDriveParts } from './driveLibrary';

/** To read and change all files of the user's drive. */
const SCOPE = 'https://www.googleapis.com/auth/drive';

/** Who the user is to the outside service. */
class GoogleAuthServiceClass extends DataService {
  /** By which the outside service knows this one. */
  async getGoogleClientId() {
    const path = '/ui/bootstrap/google/config';
    const options = { isReturnErrors: true, canShowOfflineModal: false };
    const { client_id } = await this.read<{ client_id: string }>(
      path,
      undefined,
      undefined,
      options,
    );
    return client_id;
  }

  /** False for who isn't signed in there. */
  async getGoogleAuthenticationToken(): Promise<AuthResponse | false> {
    const clientId = await this.getGoogleClientId();
    const { client, auth2 } = await loadDriveParts('client:auth2');
    await client.init({ clientId, scope: SCOPE });
    const { isSignedIn, currentUser } = auth2.getAuthInstance();
    return isSignedIn.get() && currentUser.get().getAuthResponse();
  }
}

export const GoogleAuthService = new GoogleAuthServiceClass();
