import { User } from '@tovu/runtime';
import { GlobalPanelService } from '../../../components/globalPanel/GlobalPanelService';
import { GlobalMessageService } from '../../../components/messages/GlobalMessageService';
import { OptInEvents } from '../../../components/messages/OptInEvents';
import { newestOnly } from '../../../core/async/newestOnly';
import { ObservableValue } from '../../../core/collections/ObservableValue';
import { type Handler, Observer } from '../../../core/collections/Observer';
import { isMobile } from '../../../core/dom/domUtils';
import { classicHost } from '../../../core/navigation/classicHost';
import { Router } from '../../../core/router/Router';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import {
  type HelpRequest,
  PersonalExperienceSettingsService,
} from '../../../services/supportPanel/PersonalExperienceSettingsService';
import {
  type PageCallout,
  SUPPORT_PANEL_TABS,
  type SupportChatConfig,
  type SupportPanelConfig,
  type SupportPanelTab,
} from '../../../services/supportPanel/supportPanelRecords';
import { CurrentPageTracker } from './CurrentPageTracker';
import { onClassicMessage } from './classicMessages';
import { keepRepeated } from './keepRepeated';
import { describePage } from './pageAddress';
import { SupportPanelOnDemand } from './SupportPanelOnDemand';
import {
  CHAT_OPENED_POINTS,
  DEFAULT_TAB_PREFERENCE,
  EMPTY_PANEL_CLOSE_DELAY,
  LAUNCH_POINTS,
  SUPPORT_PANEL_EVENTS,
  SUPPORT_PANEL_ID,
  SUPPORT_PANEL_TAB_ORDER,
} from './supportPanelConstants';
import { supportPanelParts } from './supportPanelParts';

const ROLE_OPT_IN = 'USER_ROLE_OPT_IN';

const TABS_OF_LAUNCH_POINTS = new Map<string | undefined, SupportPanelTab>([
  [LAUNCH_POINTS.LIVE_CHAT, SUPPORT_PANEL_TABS.CHAT],
  [LAUNCH_POINTS.ONLINE_DOCS, SUPPORT_PANEL_TABS.LINKS],
  [LAUNCH_POINTS.COMMUNITY_HELP, SUPPORT_PANEL_TABS.LINKS],
  [LAUNCH_POINTS.MY_TOPICS, SUPPORT_PANEL_TABS.MULTIPLE_EVENT_LIST],
]);

type Config = SupportPanelConfig | undefined;

/** The state of the support panel: its content for the current page, and whether it is open. */
export class SupportPanelServiceClass {
  /** The support panel's content. `undefined` until the service has responded. */
  readonly config = new ObservableValue<Config>(undefined);
  readonly tabs = new ObservableValue<readonly SupportPanelTab[] | undefined>(undefined);
  readonly activeTab = new ObservableValue<SupportPanelTab | undefined>(undefined);
  readonly launchPoint = new ObservableValue<string | undefined>(undefined);
  readonly chatOpenedPoint = new ObservableValue<keyof typeof CHAT_OPENED_POINTS | undefined>(
    undefined,
  );
  readonly isInitializing = new ObservableValue(false);
  readonly isConfigLoading = new ObservableValue(false);
  /** Why the latest request for the support panel's content has failed. */
  readonly failure = new ObservableValue<unknown>(undefined);
  isInit = false;

  private readonly newest = newestOnly();
  private readonly events = new Observer({ events: Object.values(SUPPORT_PANEL_EVENTS) });
  private lastLoadedPage = '';
  private subModule = '';
  private closing?: ReturnType<typeof setTimeout>;
  /** Whether the user has opened the support panel while its content for the page was loading. */
  private isOpenedMeanwhile = false;
  /** Whether this frame renders the support panel. Only one frame of a classic page does. */
  private isPanelFrame = false;

  get isPanelOpen() {
    return GlobalPanelService.panelId.value === SUPPORT_PANEL_ID;
  }

  isAvailable() {
    return User.show_personal_experience === true;
  }

  /** Starts the support panel once. `supportPanelParts` must be set before. */
  init() {
    if (!this.isAvailable() || this.isInitializing.value || this.isInit) return;
    this.isInitializing.next(true);
    CurrentPageTracker.start();
    if (!this.updateConfig()) this.endStart();
    this.config.subscribe(this.listTabs);
    this.tabs.subscribe(this.checkActiveTab);
    this.activeTab.subscribe(this.checkActiveTab);
    CurrentPageTracker.subscribe((page, previous) => {
      if (page !== this.lastLoadedPage) this.updateConfig();
      if (previous) this.makeWay();
    });
    this.followRoleMessage();
    OptInEvents.subscribe('LEARN_MORE_OPT_IN', this.openPanelWithMyTopicsTab);
    if (!classicHost.isInClassicHost()) return;
    onClassicMessage('MSG_HCM_OPEN_SUPPORT_PANEL', ({ launch_point }) => {
      if (!this.isRenderedHere()) return;
      this.handleLaunchPoint(launch_point);
      this.open();
    });
  }

  readonly open = () => {
    this.stopClosing();
    if (this.failure.value) this.updateConfig();
    this.isOpenedMeanwhile = this.isConfigLoading.value;
    GlobalPanelService.open(<SupportPanelOnDemand />, SUPPORT_PANEL_ID);
  };

  readonly close = () => {
    this.stopClosing();
    GlobalPanelService.close(SUPPORT_PANEL_ID);
    if (this.isRenderedHere()) classicHost.closePanel();
  };

  /** Closes the support panel on phones, where it would cover the page that the user has opened. */
  readonly makeWay = () => {
    if (this.isPanelOpen && isMobile() && !classicHost.isInClassicHost()) this.close();
  };

  readonly openChat = () => {
    if (this.askHost(LAUNCH_POINTS.LIVE_CHAT)) return;
    this.open();
    this.handleLaunchPoint(LAUNCH_POINTS.LIVE_CHAT);
  };

  readonly openPanelWithMyTopicsTab = () => {
    if (this.askHost(LAUNCH_POINTS.MY_TOPICS)) return;
    this.activeTab.next(SUPPORT_PANEL_TABS.MULTIPLE_EVENT_LIST);
    this.open();
  };

  readonly openPanelWithHelpfulLinksTab = () => {
    if (this.askHost(LAUNCH_POINTS.ONLINE_DOCS)) return;
    this.activeTab.next(SUPPORT_PANEL_TABS.LINKS);
    this.open();
  };

  /** Called in the one frame of a classic page that renders the support panel and runs the chat. */
  renderHere() {
    this.isPanelFrame = true;
  }

  /** Opens the support panel in a frame of a classic page, with the tab and topic in the route. */
  handleOpenHcm() {
    this.renderHere();
    const { launchPoint, triggerId, id } = Router.getParams();
    this.open();
    this.handleLaunchPoint(launchPoint);
    supportPanelParts.topics?.handleOpenHcm(triggerId, id);
  }

  handleLaunchPoint(launchPoint?: string) {
    this.launchPoint.next(launchPoint);
    if (launchPoint === LAUNCH_POINTS.LIVE_CHAT) {
      this.chatOpenedPoint.next(CHAT_OPENED_POINTS.CHAT_BUTTON);
    }
    const tab = TABS_OF_LAUNCH_POINTS.get(launchPoint);
    if (tab) this.activeTab.next(tab);
  }

  readonly handleTabChange = (tab: SupportPanelTab) => {
    if (tab === SUPPORT_PANEL_TABS.CHAT) this.chatOpenedPoint.next(CHAT_OPENED_POINTS.TAB);
    if (tab === SUPPORT_PANEL_TABS.MULTIPLE_EVENT_LIST) supportPanelParts.roleChangeToast?.close();
    this.activeTab.next(tab);
  };

  isHelpLinksOpen() {
    return this.isPanelOpen && this.activeTab.value === SUPPORT_PANEL_TABS.LINKS;
  }

  isChatAvailable = (config: Config) => Boolean(config?.supportChat);
  isHelpLinksAvailable = (config: Config) => Boolean(config?.searchSettings);
  isMyTopicsAvailable = (config: Config) => Boolean(config?.events.length);
  isMyRolesAvailable = (config: Config) => Boolean(config?.roles.length);

  isTabAvailable(tab: SupportPanelTab, config: Config) {
    if (tab === SUPPORT_PANEL_TABS.CHAT) return this.isChatAvailable(config);
    if (tab === SUPPORT_PANEL_TABS.LINKS) return this.isHelpLinksAvailable(config);
    return this.isMyTopicsAvailable(config) || this.isMyRolesAvailable(config);
  }

  isPanelEmpty(config: Config) {
    return !SUPPORT_PANEL_TAB_ORDER.some((tab) => this.isTabAvailable(tab, config));
  }

  /**
   * Loads the support panel's content for the current page. Returns `undefined` while no page is known.
   * Resolves after loading has succeeded or failed, with `false` if a later request has replaced this one.
   */
  readonly updateConfig = () => {
    const page = CurrentPageTracker.getPage();
    if (!page) return undefined;
    this.lastLoadedPage = page;
    this.isOpenedMeanwhile = false;
    this.isConfigLoading.next(true);
    return this.load({ ...describePage(page), subModule: this.subModule });
  };

  /**
   * Called after the user has accepted or declined a role at work, for which the support panel has fitting
   * help. Removes the message above the page that offers such roles.
   */
  readonly handleOptIn = async () => {
    const isNewest = await this.updateConfig();
    if (isNewest !== false) GlobalMessageService.handleDismiss(ROLE_OPT_IN);
  };

  handleDashboardTabChange(subModule: string) {
    this.subModule = subModule;
    if (subModule) this.updateConfig();
  }

  subscribe(event: string, handler: Handler) {
    this.events.subscribe(event, handler);
  }

  unsubscribe(event: string, handler: Handler) {
    this.events.unsubscribe(event, handler);
  }

  publish(event: string, ...values: unknown[]) {
    this.events.publish(event, ...values);
  }

  handleOnPageCallout(callouts: readonly PageCallout[]) {
    supportPanelParts.callouts?.init(callouts);
  }

  private async load(request: HelpRequest) {
    try {
      const found = await this.newest(PersonalExperienceSettingsService.getConfig(request));
      if (!found) return false;
      this.failure.next(undefined);
      this.take(found.answer);
    } catch (error) {
      console.error(error);
      this.failure.next(error);
    }
    this.isConfigLoading.next(false);
    this.endStart();
    return true;
  }

  private take(answer: SupportPanelConfig) {
    // A running chat continues on pages for which the service offers no chat.
    const supportChat = answer.supportChat ?? supportPanelParts.chat?.getRunningChat();
    const next = supportChat ? { ...answer, supportChat } : answer;
    if (deepEqual(next, this.config.value)) return;
    const config = keepRepeated(this.config.value, next);
    this.config.next(config);
    this.stopClosing();
    if (this.isPanelEmpty(config) && !this.isOpenedMeanwhile) {
      this.closing = setTimeout(this.close, EMPTY_PANEL_CLOSE_DELAY);
    }
    if (supportChat && this.isRenderedHere()) this.passToChat(supportChat);
    this.passCallouts(config);
  }

  /** Shows hints about the page as toasts, unless the support panel asks for the user's role at work. */
  private passCallouts({ roles, callout_content = [] }: SupportPanelConfig) {
    if (this.isRenderedHere()) this.handleOnPageCallout(roles.length ? [] : callout_content);
  }

  private passToChat(config: SupportChatConfig) {
    supportPanelParts.chat?.setConfig(config);
    const { customerId } = config;
    if (customerId && sessionStorage.getItem(customerId) !== null) {
      supportPanelParts.chat?.handleNotifyMessageSent(customerId);
    }
  }

  private endStart() {
    this.isInit = true;
    this.isInitializing.next(false);
  }

  private readonly listTabs = (config: Config) => {
    if (!config) return;
    const tabs = SUPPORT_PANEL_TAB_ORDER.filter((tab) => this.isTabAvailable(tab, config));
    if (!deepEqual(tabs, this.tabs.value)) this.tabs.next(tabs);
  };

  private readonly checkActiveTab = () => {
    const tabs = this.tabs.value;
    const active = this.activeTab.value;
    if (!tabs || (active && tabs.includes(active))) return;
    this.activeTab.next(DEFAULT_TAB_PREFERENCE.find((tab) => tabs.includes(tab)) ?? active);
  };

  /**
   * The support panel and a message above the page offer help that fits the user's role at work. When the
   * user closes the message, the panel stops offering it, too.
   */
  private followRoleMessage() {
    if (classicHost.isInClassicHost()) {
      classicHost.onCloseGlobalMessage(({ globalMessage }) => {
        if (globalMessage === ROLE_OPT_IN) this.emptyRoles();
      });
      return;
    }
    GlobalMessageService.isMessageVisible.subscribe(async (isVisible) => {
      const { type } = await GlobalMessageService.getGlobalMessageForCurrentPage();
      if (type === ROLE_OPT_IN && !isVisible[type]) this.emptyRoles();
    });
  }

  private emptyRoles() {
    const config = this.config.value;
    if (!config?.roles.length) return;
    const next = { ...config, roles: [] };
    this.config.next(next);
    this.passCallouts(next);
  }

  private stopClosing() {
    clearTimeout(this.closing);
  }

  isRenderedHere() {
    return this.isPanelFrame || !classicHost.isInClassicHost();
  }

  /** If the client runs in a classic page, opens the support panel there. Returns whether it does. */
  private askHost(launchPoint: string) {
    const isInHost = classicHost.isInClassicHost();
    if (isInHost) classicHost.showPanel(launchPoint);
    return isInHost;
  }
}

export const SupportPanelService = new SupportPanelServiceClass();
