import '../platform/components/styles/index.css';
import { ThemeProvider, User } from '@tovu/runtime';
import { AppContainer } from '../platform/app/container/AppContainer';
import { UniversalLinksService } from '../platform/app/container/services/UniversalLinksService';
import { BiometricsService } from '../platform/app/shell/device/biometrics/BiometricsService';
import { GeolocationService } from '../platform/app/shell/device/GeolocationService';
import { HybridMessenger } from '../platform/app/shell/device/HybridMessenger';
import { ThemeCssVariables } from '../platform/components/theming/ThemeCssVariables';
import { ConnectionStatusService } from '../platform/core/connection/ConnectionStatusService';
import { DeviceConnectionStatus } from '../platform/core/connection/DeviceConnectionStatus';
import { stackTraceLogger } from '../platform/core/errors/stackTraceLogger';
import { render } from '../platform/core/page/renderRoots';
import { Device } from '../platform/core/shell/Device';
import { whenShellReady } from '../platform/core/shell/ShellBridge';

export function startPhoneApp() {
  // Until it is known whose phone it is, the app has today's look.
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  Device.start();
  stackTraceLogger.start(DeviceConnectionStatus);
  DeviceConnectionStatus.start();
  ConnectionStatusService.start();
  HybridMessenger.start();
  GeolocationService.start();
  BiometricsService.start();
  UniversalLinksService.start();
  tellStatus();
  drawPage();
}

/** The root element tells the connection's state to styles and to whoever looks in from outside. */
function tellStatus() {
  const showStatus = (status: string) => {
    document.documentElement.dataset.connection = status;
  };
  ConnectionStatusService.statusChange(showStatus);
  // A failure is the container's to report, which asks too.
  const retrieve = () => ConnectionStatusService.retrieveStatus().then(showStatus, () => {});
  whenShellReady().then(retrieve);
}

function drawPage() {
  const app = document.getElementById('_app');
  if (!app) return;
  // The ring of the first page goes on where that of "phone.html" stands.
  const turning = app.querySelector('.start-screen__ring')?.getAnimations()[0]?.currentTime;
  app.style.setProperty('--loading-since', `-${turning ?? 0}ms`);
  render(
    <ThemeProvider>
      <ThemeCssVariables />
      <AppContainer />
    </ThemeProvider>,
    app,
  );
}
