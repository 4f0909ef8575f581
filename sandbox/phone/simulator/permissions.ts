/*
 * Answers permission requests from the simulated phone's settings. A request opens a dialog only
 * while the status is 'notRequested' or 'deniedOnce', and stores the outcome for later checks.
 */
import type { ShellPermissions } from '../../../ui/platform/core/shell/ShellBridge';
import { askUser } from './nativeDialog';
import { changeSettings, getSettings, type ShellSettings } from './settings';

type Permission = keyof ShellSettings['permissions'];

const QUESTIONS: Record<Permission, string> = {
  location: 'Allow Worvio to use your location?',
  camera: 'Allow Worvio to use the camera?',
  notifications: 'Allow Worvio to send you notifications?',
};

export const permissions = {
  getStatus: async (of: Permission) => getSettings().permissions[of],
  async request(of: Permission) {
    const { permissions: current, platform } = getSettings();
    if (current[of] !== 'notRequested' && current[of] !== 'deniedOnce') return current[of];
    // After a refusal, only Android lets an app ask a second time.
    const refusal =
      platform === 'ios' || current[of] === 'deniedOnce' ? 'deniedAlways' : 'deniedOnce';
    const consent = of === 'location' ? 'grantedWhenInUse' : 'granted';
    const answer = await askUser({
      title: QUESTIONS[of],
      answers: { allowed: 'Allow', denied: 'Don’t allow' },
    });
    // On Android, a first refusal gives 'deniedOnce' and a second one 'deniedAlways'; on iOS, the
    // first is already final.
    const status = answer === 'allowed' ? consent : refusal;
    // Reads the settings again, since another permission may have changed while the dialog was
    // open.
    changeSettings({ permissions: { ...getSettings().permissions, [of]: status } });
    return status;
  },
} satisfies ShellPermissions;
