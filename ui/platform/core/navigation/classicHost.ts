import { LegacyPageEvents } from '../events/LegacyPageEvents';

/** What the classic site's pages offer to the client that they show in a frame. */
export interface ClassicHost {
  isInClassicHost(): boolean;
  /** The id of the classic site's window, which goes into the headers of requests. */
  getWindowId(): string | undefined;
  /** Whether the classic page around the client shows nothing but the client. */
  isHeadless(): boolean;

  goBack(): void;
  /** Notifies the handler whenever the classic site's history gets or loses an entry to go back to. */
  onBackState(handler: (state: { enabled: boolean }) => void): void;
  /** Opens another classic page in place of the one that contains the client. */
  changeClassicLocation(address: string, isSkipDirtyChecking: boolean): void;
  openLinkInCurrentWindow(address: string): void;
  /** The address under which the classic site shows one of the client's pages. */
  getBlendedLink(page: BlendedPage): string;
  /** The address of a screen that only the classic site has. */
  getUiControlLink(control: UiControl): string;
  /** Runs a script that came with classic content, and gives its result. */
  runClassicJS(script: string): unknown;
  /** A value stored with the classic site's current screen; `isCleared` removes it after reading. */
  getScreenParam(name: string, fallback?: string, isCleared?: boolean): string | undefined;
  setScreenParam(name: string, value: unknown): void;
  /** Notifies the handler of `LEGACY_PAGE_EVENTS` on the classic pages. */
  onPageEvent(handler: (event: string, ...values: unknown[]) => void): void;

  /** Notifies the handler when the classic site's menu has changed. */
  onLoadNavigation(handler: () => unknown): void;
  /** The handler is called before the classic page removes the client; a rejection prevents that. */
  addOnBeforeUnload(handler: (options: HostUnloadOptions) => Promise<unknown>): void;
  closeGlobalMessage(type: string): void;
  onCloseGlobalMessage(handler: (closed: { globalMessage: string }) => void): void;
  /** Notifies the classic site that the signed-in user has a new photo. */
  updateEmployeePhoto(): void;

  /** Removes the messages that the classic page shows above a report. */
  cleanAdminMessages(): void;
  /** Sets the function that returns a report's selected rows, for the actions of the classic page. */
  onGetSelectedReportRows(getRows: () => unknown): void;
  offGetSelectedReportRows(): void;
  /** Notifies the handler when an action of the classic page has changed the report's data. */
  onRefreshReport(refresh: () => unknown): void;
  offRefreshReport(): void;

  /** Opens the classic site's support panel, at a launch point such as "LIVE_CHAT". */
  showPanel(launchPoint?: string): void;
  closePanel(): void;
  /** Notifies the classic site that the support panel has no unread topic. */
  allEventsSeen(): void;
}

export interface BlendedPage {
  /** The route of the client's page, without its query. */
  targetUrl: string;
  params: Record<string, unknown>;
  pageTitle?: string;
  screenId?: string;
  domainTitle?: string;
  /** The kind of page around the client, such as "headless". */
  classicContainer?: string;
}

export interface UiControl {
  /** The screen's name on the classic site. */
  impl: string;
  params?: Record<string, unknown>;
}

export interface HostUnloadOptions {
  isSkipDirtyCheck?: boolean;
  /** The name of the classic site's frame that contains the client, and now opens another page. */
  parentFrameName?: string;
}

declare global {
  interface Window {
    /** Set by a classic page before it opens the client in a frame. Some functions may be missing. */
    classicHost?: Partial<ClassicHost>;
  }
}

/** The functions of the classic page around the client; without such a page they do nothing. */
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

/** Fills `classicHost` with the surrounding classic page's functions. Has to run before their first use. */
export function connectClassicHost() {
  if (window.parent === window) return;
  try {
    Object.assign(classicHost, window.parent.classicHost);
  } catch {
    // Ignores the error: the page around the client belongs to another site, and can't be accessed.
  }
  classicHost.onPageEvent((event, ...values) => LegacyPageEvents.publish(event, ...values));
}
