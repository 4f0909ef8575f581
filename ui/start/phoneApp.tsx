/*
 * Starts the phone app: it sets a provisional user, starts the device and connection services, and
 * then renders the app into the page. Importing this module already adds the start-up texts
 * through `./phoneTexts`, so the page's language has to be set before the import.
 */
import '../platform/components/styles/index.css';
import { ThemeProvider, User } from '@tovu/runtime';
import { AppContainer } from '../platform/app/container/AppContainer';
import { keepRingTurning } from '../platform/app/container/landing/keepRingTurning';
import { UniversalLinksService } from '../platform/app/container/links/UniversalLinksService';
import { showConnection } from '../platform/app/container/showConnection';
import { ThemeCssVariables } from '../platform/components/theming/ThemeCssVariables';
import { ConnectionStatusService } from '../platform/core/connection/ConnectionStatusService';
import { DeviceConnectionStatus } from '../platform/core/connection/DeviceConnectionStatus';
import { BiometricsService } from '../platform/core/device/biometrics/BiometricsService';
import { GeolocationService } from '../platform/core/device/GeolocationService';
import { HybridMessenger } from '../platform/core/device/HybridMessenger';
import { stackTraceLogger } from '../platform/core/errors/stackTraceLogger';
import { render } from '../platform/core/react/renderRoots';
import { Device } from '../platform/core/shell/Device';
import './phoneTexts';

/**
 * Nothing is awaited, so the first render doesn't wait for work that a service continues in the
 * background. Rendering comes last, when the provisional user is set and each service has been
 * started.
 */
export function startPhoneApp() {
  // Until the user is known, the app has the modern look.
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  Device.start();
  stackTraceLogger.start(DeviceConnectionStatus);
  DeviceConnectionStatus.start();
  ConnectionStatusService.start();
  HybridMessenger.start();
  GeolocationService.start();
  BiometricsService.start();
  UniversalLinksService.start();
  showConnection();
  renderApp();
}

function renderApp() {
  const app = document.getElementById('_app');
  // Without this element the services keep running, but nothing is rendered.
  if (!app) return;
  // Called before `render`, while the element still has its earlier content.
  keepRingTurning(app);
  render(
    <ThemeProvider>
      <ThemeCssVariables />
      <AppContainer />
    </ThemeProvider>,
    app,
  );
}
