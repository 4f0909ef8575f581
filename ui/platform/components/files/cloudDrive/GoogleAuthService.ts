import { DataService } from '../../../services/DataService';
import { type AuthResponse, loadDriveParts } from './driveLibrary';

/** Allows the client to read and change all files in the user's drive. */
const SCOPE = 'https://www.googleapis.com/auth/drive';

/** The user's session in the cloud drive. */
class GoogleAuthServiceClass extends DataService {
  /** The id by which the cloud drive knows the client. */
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

  /** False if the user isn't signed in to the cloud drive. */
  async getGoogleAuthenticationToken(): Promise<AuthResponse | false> {
    const clientId = await this.getGoogleClientId();
    const { client, auth2 } = await loadDriveParts('client:auth2');
    await client.init({ clientId, scope: SCOPE });
    const { isSignedIn, currentUser } = auth2.getAuthInstance();
    return isSignedIn.get() && currentUser.get().getAuthResponse();
  }
}

export const GoogleAuthService = new GoogleAuthServiceClass();
