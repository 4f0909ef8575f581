import { createTaskQueue } from '../../../../core/async/createTaskQueue';
import { ObservableValue } from '../../../../core/collections/ObservableValue';
import { classicHost } from '../../../../core/navigation/classicHost';
import {
  PersonalExperienceContentService,
  TopicMapper,
} from '../../../../services/supportPanel/PersonalExperienceContentService';
import type {
  SupportPanelConfig,
  SupportTopic,
} from '../../../../services/supportPanel/supportPanelRecords';
import { TriggerViewService } from '../../../../services/supportPanel/TriggerViewService';
import { onClassicMessage } from '../classicMessages';
import { SupportPanelService } from '../SupportPanelService';
import { OnPageCalloutService } from './OnPageCalloutService';
import { isSameId, isSameTopic, type TopicReference } from './topicReference';

/** Holds which topic of the support panel is open, which topics were read, and which are listed. */
export class PersonalExperienceEventsServiceClass {
  /** The help topic whose page is open in the support panel. */
  readonly activeEventId = new ObservableValue<TopicReference>({});
  readonly seenEvents = new ObservableValue<readonly TopicReference[]>([]);
  /** The ids of the help topics that the user hasn't hidden, of this page and of all pages opened before. */
  readonly shownEvents = new ObservableValue<readonly SupportTopic['id'][]>([]);
  readonly isAllEventsSeen = new ObservableValue(true);
  private isInit = false;
  private hidden: readonly SupportTopic['id'][] = [];
  private readonly inTurn = createTaskQueue();

  /** Starts to list the topics of the support panel. Further calls have no effect. */
  init() {
    if (this.isInit) return;
    this.isInit = true;
    SupportPanelService.config.subscribe(this.addTopics);
    SupportPanelService.config.subscribe(this.checkIsAllEventsSeen);
    this.seenEvents.subscribe(this.checkIsAllEventsSeen);
    if (!classicHost.isInClassicHost()) return;
    onClassicMessage('MSG_HCM_OPEN_SUPPORT_PANEL', ({ trigger_id, id }) => {
      // The classic site sends this message to open the support panel. Without an id, the open help topic
      // stays, such as one that the user has opened from a toast.
      if (id) this.setActiveEventId({ triggerId: trigger_id, id });
    });
  }

  /** Closes the open help topic. */
  destroy() {
    this.activeEventId.next({ triggerId: '', id: '' });
  }

  setActiveEventId({ triggerId, id }: TopicReference) {
    if (!isSameTopic(this.activeEventId.value, { triggerId, id })) {
      this.activeEventId.next({ triggerId, id });
    }
  }

  handleOpenHcm(triggerId?: string | number, id?: string | number) {
    this.setActiveEventId({ triggerId, id });
  }

  findPanelContentById(topics: readonly SupportTopic[], reference: TopicReference) {
    return topics.find((topic) => isSameTopic(topic, reference));
  }

  isSingleEvent(topics: readonly SupportTopic[]) {
    return topics.length === 1;
  }

  isContentChecklistType(type?: string) {
    return type === 'CONTENT_CHECKLIST';
  }

  /** Called when the user has opened a help topic. Marks the topic as read. */
  addSeenEvent({ triggerId, id }: TopicReference & Pick<SupportTopic, 'triggerId' | 'id'>) {
    const seen = this.seenEvents.value;
    if (!seen.some((other) => isSameTopic(other, { triggerId, id }))) {
      this.seenEvents.next([...seen, { triggerId, id }]);
    }
    TriggerViewService.addSeenEvent([{ triggerId, id }]);
    this.dropCallouts(id);
  }

  /** Hides a topic from the list or shows it again. The change is undone if the request fails. */
  async addShowEvent(topic: SupportTopic, isHidden: boolean) {
    this.list(topic.id, isHidden);
    const report = TopicMapper.mapToDTO(topic, isHidden);
    try {
      await this.inTurn(() => PersonalExperienceContentService.showEvent(report));
    } catch (error) {
      this.list(topic.id, !isHidden);
      throw error;
    }
  }

  readonly checkIsAllEventsSeen = () => {
    const config = SupportPanelService.config.value;
    if (!config) return;
    const seen = this.seenEvents.value;
    const isAllSeen =
      !config.roles.length &&
      config.events.every((topic) => seen.some((other) => isSameTopic(other, topic)));
    this.isAllEventsSeen.next(isAllSeen);
    if (isAllSeen) classicHost.allEventsSeen();
  };

  /** Lists the topics of the current page. Topics that the user has hidden stay hidden. */
  private readonly addTopics = (config?: SupportPanelConfig) => {
    const topics = config?.events ?? [];
    const seen = this.seenEvents.value;
    const newlySeen = topics.filter(
      (topic) => topic.isViewed && !seen.some((other) => isSameTopic(other, topic)),
    );
    if (newlySeen.length) {
      const references = newlySeen.map(({ triggerId, id }) => ({ triggerId, id }));
      this.seenEvents.next([...seen, ...references]);
    }
    const known = [...this.shownEvents.value, ...this.hidden];
    const added = topics.map(({ id }) => id).filter((id) => !known.some(isSameId(id)));
    if (added.length) this.shownEvents.next([...this.shownEvents.value, ...added]);
  };

  private list(id: SupportTopic['id'], isHidden: boolean) {
    const isOther = (other: SupportTopic['id']) => !isSameId(id)(other);
    const shown = this.shownEvents.value.filter(isOther);
    this.hidden = this.hidden.filter(isOther);
    if (isHidden) this.hidden = [...this.hidden, id];
    this.shownEvents.next(isHidden ? shown : [...shown, id]);
  }

  /** Closes the toasts that lead to a help topic, since the user has read the topic. */
  private dropCallouts(id: SupportTopic['id']) {
    const config = SupportPanelService.config.value;
    if (!config?.callout_content) return;
    const callout_content = config.callout_content.filter(({ eventId }) => !isSameId(id)(eventId));
    if (callout_content.length === config.callout_content.length) return;
    SupportPanelService.config.next({ ...config, callout_content });
    OnPageCalloutService.removedDeprecatedPageCallout(callout_content);
  }
}

export const PersonalExperienceEventsService = new PersonalExperienceEventsServiceClass();
