import type { ConnectionStatus } from '../../core/connection/ConnectionStatusService';
import type { UserConfig } from '../../core/user/UserConfig';

export interface ContainerState {
  /** The last one that was taken over. */
  status?: ConnectionStatus | 'unknown';
  /** Absent when nobody has signed in on this phone. */
  userConfig?: UserConfig;
  /** Where the web view goes by itself as soon as it can. */
  target?: string;
  /** The start, or a way online that somebody asked for, is under way. */
  starting: boolean;
  /** The region picker chose the sibling product. */
  siblingChosen: boolean;
  /** The phone isn't safe to work on, which ends the start. */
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
