import { ToastMessages } from '../../../../components/messages/ToastMessages';
import { SystemBrowser } from '../../../../core/navigation/SystemBrowser';
import type { PageCallout } from '../../../../services/supportPanel/supportPanelRecords';
import { TriggerViewService } from '../../../../services/supportPanel/TriggerViewService';
import { SupportPanelService } from '../SupportPanelService';
import { supportPanelParts } from '../supportPanelParts';
import { isSameTopic } from './topicReference';

interface ShownCallout {
  callout: PageCallout;
  toastId?: Promise<number | undefined>;
  /** Whether the user has seen the toast with this hint, but the service hasn't been notified yet. */
  isViewed: boolean;
}

const isSame = (one: PageCallout, other: PageCallout) =>
  isSameTopic({ ...one, id: one.eventId }, { ...other, id: other.eventId });

/** Shows a page's callouts as toasts: short hints that can open a page or a help topic. */
export class OnPageCalloutServiceClass {
  /** The hints about the current page whose toasts haven't been closed yet. */
  private shown: readonly ShownCallout[] = [];

  /** Shows the given callouts, which are hints about the current page, instead of the previous page's. */
  init(callouts: readonly PageCallout[]) {
    this.removedDeprecatedPageCallout(callouts);
    for (const callout of callouts) {
      if (!this.shown.some((other) => isSame(other.callout, callout))) this.show(callout);
    }
  }

  /**
   * Closes the toasts of all callouts, which are hints about a page, except the given ones. The service isn't
   * notified that the user has seen them.
   */
  removedDeprecatedPageCallout(callouts: readonly PageCallout[]) {
    for (const entry of this.shown) {
      if (callouts.some((callout) => isSame(callout, entry.callout))) continue;
      this.settle(entry);
      // Deferred, since the callback of the closing toast may have called this method.
      setTimeout(async () => {
        const id = await entry.toastId;
        if (id !== undefined) ToastMessages.removeToastMessageById(id);
      });
    }
  }

  private show(callout: PageCallout) {
    const { icon, title, description, urlTitle, url, urlType } = callout;
    const leadsOn = Boolean(url) || urlType === 'MY_TOPICS';
    const entry: ShownCallout = { callout, isViewed: false };
    this.shown = [...this.shown, entry];
    entry.toastId = ToastMessages.addToastMessage({
      type: ToastMessages.TYPE.GENERIC,
      params: {
        getter: () => ({
          icon: `icon-${icon}`,
          title,
          description,
          action: urlTitle && leadsOn ? { label: urlTitle, actionId: 'open' } : undefined,
        }),
      },
      onAction: () => {
        this.settle(entry);
        follow(callout);
      },
      onView: () => {
        entry.isViewed = true;
      },
      onRemove: () => this.reportViewed(entry),
    }).catch((error) => {
      console.error(error);
      this.settle(entry);
      return undefined;
    });
  }

  /** When the user closes a toast, notifies the service of all hints about the page that were visible. */
  private reportViewed(closed: ShownCallout) {
    if (!this.shown.includes(closed)) return;
    const viewed = this.shown.filter(({ isViewed }) => isViewed);
    this.settle(closed);
    if (!viewed.length) return;
    for (const entry of viewed) entry.isViewed = false;
    TriggerViewService.addSeenEvent(
      viewed.map(({ callout }) => callout),
      true,
    );
  }

  private settle(entry: ShownCallout) {
    this.shown = this.shown.filter((other) => other !== entry);
  }
}

function follow(callout: PageCallout) {
  const { triggerId, eventId, url, urlType } = callout;
  if (urlType === 'MY_TOPICS') {
    SupportPanelService.openPanelWithMyTopicsTab();
    supportPanelParts.topics?.handleOpenHcm(triggerId, eventId);
    return;
  }
  if (url) SystemBrowser.open(url, '_blank');
  TriggerViewService.addSeenEvent([callout], true);
}

export const OnPageCalloutService = new OnPageCalloutServiceClass();
