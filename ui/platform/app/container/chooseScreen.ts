import type { ConnectionStatus } from '../../core/connection/ConnectionStatusService';
import type { UserConfig } from '../../core/user/UserConfig';

export interface ContainerState {
  /** The phone's latest connection status that the app has handled. */
  status?: ConnectionStatus | 'unknown';
  /** Whether the connection is back, and the user is asked to go online. */
  isBack?: boolean;
  /** `undefined` if nobody has signed in on this phone. */
  userConfig?: UserConfig;
  /** The address that the app opens by itself once the phone is online. */
  target?: string;
  /** Whether the app is starting, or going online because the user wants to. */
  starting: boolean;
  /** Whether the user has selected another product, which has its own app, in the list of regions. */
  siblingChosen: boolean;
  /** Whether the phone isn't safe to work on, so that the app doesn't start. */
  integrityRisk: boolean;
}

export type Screen = 'loading' | 'sibling' | 'clock' | 'regions';

export function chooseScreen(state: ContainerState): Screen {
  const { status, userConfig, target, starting, siblingChosen, integrityRisk } = state;
  if (integrityRisk) return 'loading';
  if (siblingChosen) return 'sibling';
  if (starting) return 'loading';
  if (userConfig && (status === 'pending' || status === 'offline')) return 'clock';
  return target ? 'loading' : 'regions';
}
