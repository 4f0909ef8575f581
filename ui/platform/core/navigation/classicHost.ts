import { LegacyPageEvents } from '../events/LegacyPageEvents';

/** A page of the service's older site that shows the client in a frame, as the client sees it. */
export interface ClassicHost {
  isInClassicHost(): boolean;
  /** Names the host's window in the headers of our requests. */
  getWindowId(): string | undefined;
  /** The host shows nothing but the client. */
  isHeadless(): boolean;

  goBack(): void;
  /** Tells whether the host's history has somewhere to go back to, whenever that changes. */
  onBackState(handler: (state: { enabled: boolean }) => void): void;
  /** Moves the host to another classic page. */
  changeClassicLocation(address: string, isSkipDirtyChecking: boolean): void;
  openLinkInCurrentWindow(address: string): void;
  /** The address under which the host shows one of the client's pages. */
  getBlendedLink(page: BlendedPage): string;
  /** The address of a screen that only the older site has. */
  getUiControlLink(control: UiControl): string;
  /** Runs a script that came with classic content, and gives its result. */
  runClassicJS(script: string): unknown;
  /** A value kept with the screen on top; `isCleared` removes it as it is read. */
  getScreenParam(name: string, fallback?: string, isCleared?: boolean): string | undefined;
  setScreenParam(name: string, value: unknown): void;
  /** One of `LEGACY_PAGE_EVENTS` has happened in the host or in one of its pages. */
  onPageEvent(handler: (event: string, ...values: unknown[]) => void): void;

  /** The host's menu has changed. */
  onLoadNavigation(handler: () => unknown): void;
  /** Asked before the host takes the client away; a rejection keeps it. */
  addOnBeforeUnload(handler: (options: HostUnloadOptions) => Promise<unknown>): void;
  closeGlobalMessage(type: string): void;
  onCloseGlobalMessage(handler: (closed: { globalMessage: string }) => void): void;
  /** The signed-in person has a new photo. */
  updateEmployeePhoto(): void;

  /** Takes away the messages that the host shows above a report. */
  cleanAdminMessages(): void;
  /** What the host's own actions work on; one report at a time answers. */
  onGetSelectedReportRows(getRows: () => unknown): void;
  offGetSelectedReportRows(): void;
  /** An action of the host has changed what the report shows. */
  onRefreshReport(refresh: () => unknown): void;
  offRefreshReport(): void;

  /** Opens the host's support panel, at a launch point such as "LIVE_CHAT". */
  showPanel(launchPoint?: string): void;
  closePanel(): void;
  /** No topic of the support panel is left unread. */
  allEventsSeen(): void;
}

export interface BlendedPage {
  /** A route without its query. */
  targetUrl: string;
  params: Record<string, unknown>;
  pageTitle?: string;
  screenId?: string;
  domainTitle?: string;
  /** The kind of page around the client, such as "headless". */
  classicContainer?: string;
}

export interface UiControl {
  /** The screen's name on the older site. */
  impl: string;
  params?: Record<string, unknown>;
}

export interface HostUnloadOptions {
  isSkipDirtyCheck?: boolean;
  /** The frame that the client goes away from. */
  parentFrameName?: string;
}

declare global {
  interface Window {
    /** Set by a classic page, before it opens the client in a frame. An older one may lack some. */
    classicHost?: Partial<ClassicHost>;
  }
}

/** The host around the client; outside one, a stand-in that does nothing. */
export const classicHost: ClassicHost = {
  isInClassicHost: () => false,
  getWindowId: () => undefined,
  isHeadless: () => false,
  goBack: () => {},
  onBackState: () => {},
  changeClassicLocation: () => {},
  openLinkInCurrentWindow: () => {},
  getBlendedLink: () => '',
  getUiControlLink: () => '',
  runClassicJS: () => undefined,
  getScreenParam: (_name, fallback) => fallback,
  setScreenParam: () => {},
  onPageEvent: () => {},
  onLoadNavigation: () => {},
  addOnBeforeUnload: () => {},
  closeGlobalMessage: () => {},
  onCloseGlobalMessage: () => {},
  updateEmployeePhoto: () => {},
  cleanAdminMessages: () => {},
  onGetSelectedReportRows: () => {},
  offGetSelectedReportRows: () => {},
  onRefreshReport: () => {},
  offRefreshReport: () => {},
  showPanel: () => {},
  closePanel: () => {},
  allEventsSeen: () => {},
};

/** Takes over the operations of the page around the client. Comes before all that asks the host. */
export function connectClassicHost() {
  if (window.parent === window) return;
  try {
    Object.assign(classicHost, window.parent.classicHost);
  } catch {
    // A page of another site, which is no host of ours.
  }
  classicHost.onPageEvent((event, ...values) => LegacyPageEvents.publish(event, ...values));
}
