/*
 * Reports viewed topics and callouts to the service in one request, after bringing both kinds of
 * record into the same shape.
 */
import { BaseService } from '../../core/http/BaseService';
import type { PageCallout, SupportTopic } from './supportPanelRecords';

type Viewed = Pick<SupportTopic, 'id' | 'triggerId'> | Pick<PageCallout, 'eventId' | 'triggerId'>;

export const TriggerMapper = {
  mapToDTO: (viewed: readonly Viewed[]) => ({
    triggers: viewed.map((item) => ({
      event_id: 'id' in item ? item.id : item.eventId,
      trigger_id: item.triggerId,
    })),
  }),
};

const client = new BaseService();

export const TriggerViewService = {
  /** Reports which help topics and notes the user has seen. Errors are only logged. */
  addSeenEvent(viewed: readonly Viewed[], isClose = false) {
    // As the error is caught here, the returned promise resolves even if the report fails, so
    // callers can't tell whether it was stored.
    return client
      .post(
        `/ui/personal-experience/triggers/view?is_close=${isClose}`,
        TriggerMapper.mapToDTO(viewed),
        {},
        { isBackground: true },
      )
      .catch(console.error);
  },
};
