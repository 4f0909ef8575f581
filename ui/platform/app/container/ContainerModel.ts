import { atom } from 'nanostores';
import {
  type ConnectionStatus,
  ConnectionStatusService,
} from '../../core/connection/ConnectionStatusService';
import { HealthMonitor } from '../../core/connection/HealthMonitor';
import { OnlineOfflineService } from '../../core/device/OnlineOfflineService';
import { type ShellBridge, whenShellReady } from '../../core/shell/ShellBridge';
import type { UserConfig } from '../../core/user/UserConfig';
import { UserConfigService } from '../../core/user/UserConfigService';
import type { ContainerState } from './chooseScreen';
import { askToGoOnline, askToRetry, explainRisk, showRedirecting } from './containerDialogs';
import { DeepLinkHandler } from './links/DeepLinkHandler';
import { PunchExportService } from './punches/PunchExportService';
import { reportFailure } from './reportFailure';
import { SIBLING_PRODUCT } from './sibling/siblingProduct';
import { runStartTasks } from './startTasks';

/** Controls the phone app from its start until the company's site opens. */
export class ContainerModel {
  readonly $state = atom<ContainerState>({
    starting: true,
    siblingChosen: false,
    integrityRisk: false,
  });
  private startTasks?: Promise<boolean>;
  private isSafe = false;
  /** Closes the question whether to go online, if the connection is lost again. */
  private question?: AbortController;
  private isLeaving = false;

  async start() {
    ConnectionStatusService.statusChange(this.handleStatus);
    const shell = await whenShellReady();
    await this.prepare(shell);
  }

  /**
   * Opens an address. With `SIBLING_PRODUCT.value`, shows a page that leads users of another product to its
   * own app. Without an address, hides this page.
   */
  navigate = async (address?: string) => {
    if (address && address !== SIBLING_PRODUCT.value) await this.goWhenOnline(address);
    else this.update({ siblingChosen: Boolean(address) });
  };

  private async prepare(shell: ShellBridge) {
    try {
      const userConfig = await UserConfigService.loadConfig();
      this.update({ userConfig });
      this.startTasks ??= runStartTasks();
      const [isLinkSeen] = await Promise.all([
        this.startTasks,
        ConnectionStatusService.retrieveStatus().then((status) => this.update({ status })),
        this.checkIntegrity(shell),
      ]);
      const target = isLinkSeen ? undefined : userConfig?.webUrl;
      this.update({ target, starting: false });
    } catch (failure) {
      reportFailure(failure);
      askToRetry(() => this.prepare(shell));
    } finally {
      shell.splashScreen.hide();
    }
  }

  /** Checks whether the phone is safe. Only then are links followed, since they pass on the user's ticket. */
  private async checkIntegrity({ integrity, splashScreen }: ShellBridge) {
    if (this.isSafe) return;
    const risk = await integrity.findRisk();
    if (!risk) {
      this.isSafe = true;
      DeepLinkHandler.init({ onBeforeNavigate: () => splashScreen.hide() });
      return;
    }
    this.update({ integrityRisk: true });
    reportFailure(new Error(`The device is not safe: ${risk}`));
    explainRisk();
  }

  private handleStatus = async (status: ConnectionStatus) => {
    if (status !== 'online' && this.question) {
      this.question.abort();
      this.setQuestion();
    }
    const { status: current, userConfig, starting, integrityRisk } = this.$state.get();
    if (status === current) return;
    const wasCutOff = current === 'offline' || (current === 'pending' && userConfig);
    if (status !== 'online' || !wasCutOff || starting || integrityRisk) {
      this.takeOver(status);
      return;
    }
    if (this.question) return;
    const question = new AbortController();
    this.setQuestion(question);
    await askToGoOnline(question.signal);
    if (question.signal.aborted) return;
    this.setQuestion();
    if (userConfig?.webUrl) await this.goWhenOnline(userConfig.webUrl);
    else this.takeOver(await lookAgain());
  };

  private setQuestion(question?: AbortController) {
    this.question = question;
    this.update({ isBack: Boolean(question) });
  }

  private takeOver(status: ContainerState['status']) {
    const { status: previous, userConfig } = this.$state.get();
    if (status === previous) return;
    const changes: Partial<ContainerState> = { status, target: userConfig?.webUrl };
    // If the connection is lost before the site has opened, shows the app's own page again.
    if (status !== 'online' && this.isLeaving) {
      this.isLeaving = false;
      changes.starting = false;
    }
    this.update(changes);
    if (status === 'online' && userConfig?.webUrl && PunchExportService.hasReceiver()) {
      PunchExportService.exportPunches().catch(reportFailure);
    }
  }

  /** Opens the address if a new check finds the phone online. Otherwise the previous page is shown again. */
  private async goWhenOnline(address: string) {
    this.update({ starting: true });
    const hideRedirecting = showRedirecting();
    const { userConfig } = this.$state.get();
    const status = await lookAgain(userConfig?.webUrl ? undefined : address);
    hideRedirecting();
    this.takeOver(status);
    if (status === 'online') await this.leave(address);
    this.update({ starting: this.isLeaving });
  }

  private update(changes: Partial<ContainerState>) {
    const state = { ...this.$state.get(), ...changes };
    this.$state.set(state);
    const { status, target, starting } = state;
    if (status === 'online' && target && !starting) this.leave(target);
  }

  /**
   * Opens the link that the user has followed, or else the stored company's home page. If no company is
   * stored, opens the given address.
   */
  private async leave(address: string) {
    const { userConfig, integrityRisk } = this.$state.get();
    if (this.isLeaving || integrityRisk) return;
    this.isLeaving = true;
    const destination = userConfig?.webUrl
      ? ((await DeepLinkHandler.takeAddress()) ?? (await getHome(userConfig)))
      : address;
    // Checks the connection again: it may be lost since the user was asked for a fingerprint or face.
    if (this.$state.get().status === 'online') OnlineOfflineService.goOnline(destination);
    else this.isLeaving = false;
  }
}

/** Loads the code for the home page only when it is needed, to keep the first screen small. */
async function getHome(userConfig: UserConfig) {
  const { prepareHome } = await import('./prepareHome');
  return prepareHome(userConfig);
}

/**
 * Checks again whether the phone can reach the service. `ConnectionStatusService` only checks the stored
 * company's site, so the site of a newly entered company is checked here. If the status can't be requested,
 * the service counts as unreachable.
 */
async function lookAgain(newSite?: string) {
  try {
    const status = await ConnectionStatusService.retrieveStatus();
    if (status !== 'online' || !newSite) return status;
    const isHealthy = await HealthMonitor.check(newSite).then(Boolean, () => false);
    return isHealthy ? status : 'pending';
  } catch (failure) {
    reportFailure(failure);
    return 'pending';
  }
}
